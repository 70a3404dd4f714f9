// How a post with fifty embeds scrolls on the phone's screen.
import { block, post } from '@/testing';
import { onPhone, open, reportScrolling } from './on-phone';

const classes = 'qz-embed-aspect-16-9 qz-has-aspect-ratio';
const embed = (_: unknown, index: number) => {
  const url = `https://vimeo.com/${index}`;
  return block(
    'embed',
    `<figure class="qz-block-embed is-type-video is-provider-vimeo qz-block-embed-vimeo ${classes}"><div class="qz-block-embed__wrapper">\n${url}\n</div></figure>`,
    { url, type: 'video', providerNameSlug: 'vimeo', className: classes },
  );
};

await onPhone('android', (page) =>
  reportScrolling(page, 'embeds', async () => {
    await open(page, post(...Array.from({ length: 50 }, embed)));
    await page.locator('iframe').first().waitFor();
  }),
);
