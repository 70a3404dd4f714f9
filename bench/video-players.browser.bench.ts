// How a post with ten hosted videos scrolls on the phone's screen.
import { p, post } from '@/testing';
import { median, report } from './measure';
import { createMeter, onPhone, open, scroll } from './on-phone';

const video = '<!-- qz:reelcaster/video {"guid":"Kq7zWp3x"} /-->';

await onPhone('ios', async (page) => {
  const { readWork } = await createMeter(page);
  await open(page, post(...Array.from({ length: 10 }, () => [video, p('More'), p('More')]).flat()));
  await page.locator('iframe').first().waitFor();
  const before = await readWork();
  // As fast as a flung list runs, there and back, twice.
  const frames: number[] = [];
  for (const step of [60, -60, 60, -60]) frames.push(...(await scroll(page, step)));
  report('a frame of scrolling past players, in ms', median(frames), 17);
  report('work for it, in ms', ((await readWork()) - before) / frames.length, 8);
});
