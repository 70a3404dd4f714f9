// How a post with fifty embeds scrolls on the phone's screen.
import { block, post } from '@/testing';
import { median, report } from './measure';
import { createMeter, onPhone, open, scroll } from './on-phone';

const classes = 'qz-embed-aspect-16-9 qz-has-aspect-ratio';
const embed = (_: unknown, index: number) => {
  const url = `https://vimeo.com/${index}`;
  return block(
    'embed',
    `<figure class="qz-block-embed is-type-video is-provider-vimeo qz-block-embed-vimeo ${classes}"><div class="qz-block-embed__wrapper">\n${url}\n</div></figure>`,
    { url, type: 'video', providerNameSlug: 'vimeo', className: classes },
  );
};

await onPhone('android', async (page) => {
  const { readWork } = await createMeter(page);
  await open(page, post(...Array.from({ length: 50 }, embed)));
  await page.locator('iframe').first().waitFor();
  const before = await readWork();
  // As fast as a flung list runs, there and back.
  const frames = [...(await scroll(page, 60)), ...(await scroll(page, -60))];
  report('a frame of scrolling past embeds, in ms', median(frames), 17);
  report('work for it, in ms', ((await readWork()) - before) / frames.length, 8);
});
