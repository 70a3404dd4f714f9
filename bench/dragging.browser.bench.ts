// How the screen keeps up while a block is dragged over five hundred others.

import { p, post } from '@/testing';
import { drag } from '../host/testing/finger';
import { median, report } from './measure';
import { onPhone, open } from './on-phone';

const texts = Array.from({ length: 500 }, (_, index) =>
  p(`Text ${index} ${'with some words '.repeat(index % 7)}`),
);

await onPhone('android', async (page) => {
  const session = await page.context().newCDPSession(page);

  /** Milliseconds of each frame in which the list moved under the finger. */
  async function measure() {
    await open(page, post(...texts));
    const frames = await page.getByLabel('block-list').evaluateHandle((list) => {
      const times: number[] = [];
      let last = performance.now();
      let top = 0;
      requestAnimationFrame(function follow(now) {
        if (list.scrollTop !== top) times.push(now - last);
        top = list.scrollTop;
        last = now;
        requestAnimationFrame(follow);
      });
      return times;
    });
    await drag(page, { from: [100, 300], to: [120, 800], hold: 2000, rest: 10_000 });
    return median(await frames.jsonValue());
  }

  report('a frame while dragging, in ms', await measure(), 17);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // Whatever else the machine does only adds to it.
  const slowed = [await measure(), await measure(), await measure()];
  report('the same on a machine slowed four times', Math.min(...slowed), 34);
});
