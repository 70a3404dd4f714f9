import type { Page } from 'playwright-core';

export type Point = readonly [x: number, y: number];

interface Drag {
  readonly from: Point;
  readonly to: Point;
  /** Milliseconds that the finger rests before it moves. */
  readonly hold?: number;
  /** Milliseconds between two of its twelve steps. */
  readonly pace?: number;
  /** Milliseconds that it rests again before it leaves: after a flick, the next tap only stops what rolls on. */
  readonly rest?: number;
}

/** Moves a finger over the screen: it scrolls, swipes and drags as a person's does. */
export async function drag(
  page: Page,
  { from, to, hold = 0, pace = 16, rest = 100 }: Drag,
): Promise<void> {
  const debuggerOf = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', point?: Point) =>
    debuggerOf.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: point ? [{ x: point[0], y: point[1] }] : [],
    });
  await touch('touchStart', from);
  await page.waitForTimeout(hold);
  const steps = 12;
  for (let step = 1; step <= steps; step++) {
    const at = (axis: 0 | 1) => from[axis] + ((to[axis] - from[axis]) * step) / steps;
    await touch('touchMove', [at(0), at(1)]);
    await page.waitForTimeout(pace);
  }
  await page.waitForTimeout(rest);
  await touch('touchEnd');
  await debuggerOf.detach();
}
