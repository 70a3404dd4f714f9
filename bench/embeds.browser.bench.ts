// How a post with fifty embeds scrolls on the phone's screen.
import { median, report } from './measure';
import { createMeter, onPhone, open, scroll } from './on-phone';

const classes = 'qz-embed-aspect-16-9 qz-has-aspect-ratio';
const embed = (_: unknown, index: number) => `
<!-- qz:embed {"url":"https://vimeo.com/${index}","type":"video","providerNameSlug":"vimeo","className":"${classes}"} -->
<figure class="qz-block-embed is-type-video is-provider-vimeo qz-block-embed-vimeo ${classes}"><div class="qz-block-embed__wrapper">
https://vimeo.com/${index}
</div></figure>
<!-- /qz:embed -->`;

await onPhone('android', async (page) => {
  const { readWork } = await createMeter(page);
  await open(page, Array.from({ length: 50 }, embed).join('\n'));
  await page.locator('iframe').first().waitFor();
  const before = await readWork();
  // As fast as a flung list runs, there and back.
  const frames = [...(await scroll(page, 60)), ...(await scroll(page, -60))];
  report('a frame of scrolling past embeds, in ms', median(frames), 17);
  report('work for it, in ms', ((await readWork()) - before) / frames.length, 8);
});
