// How the screen keeps up while a block is dragged over five hundred others.

import { p, post } from '@/testing';
import { drag } from '../host/testing/finger';
import { compareFigures, median, report } from './measure';
import { createMeter, onPhone, open, scroll } from './on-phone';

const texts = Array.from({ length: 500 }, (_, index) =>
  p(`Text ${index} ${'with some words '.repeat(index % 7)}`),
);

await onPhone('android', async (page) => {
  const { readWork } = await createMeter(page);
  const list = page.getByLabel('block-list');
  const dragOn = () => drag(page, { from: [100, 300], to: [120, 800], hold: 2000, rest: 10_000 });

  await open(page, post(...texts));
  const frames = await list.evaluateHandle((list) => {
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
  await dragOn();
  report('a frame while dragging, in ms', median(await frames.jsonValue()), 17);

  /** Milliseconds of work for each point by which the list moves. */
  async function measure(move: () => Promise<unknown>) {
    await open(page, post(...texts));
    const before = await readWork();
    await move();
    return ((await readWork()) - before) / (await list.evaluate(({ scrollTop }) => scrollTop));
  }
  // A slow phone keeps up with a finger that drags if it does with one that scrolls.
  await compareFigures(
    {
      'work of dragging': () => measure(dragOn),
      'of scrolling as far': () => measure(() => scroll(page, 15, 600)),
    },
    { atMost: 1.6, rounds: 3 },
  );
});
