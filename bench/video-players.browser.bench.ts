// How a post with ten hosted videos scrolls on the phone's screen.
import { p, post } from '@/testing';
import { onPhone, open, reportScrolling } from './on-phone';

const video = '<!-- qz:reelcaster/video {"guid":"Kq7zWp3x"} /-->';

await onPhone('ios', (page) =>
  reportScrolling(page, 'players', async () => {
    await open(
      page,
      post(...Array.from({ length: 10 }, () => [video, p('More'), p('More')]).flat()),
    );
    await page.locator('iframe').first().waitFor();
  }),
);
