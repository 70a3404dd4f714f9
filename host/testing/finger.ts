import type { Page } from 'playwright-core';

export type Point = readonly [x: number, y: number];

/** In how many steps a drag comes to its end. */
export const dragSteps = 12;

interface Drag {
  readonly from: Point;
  readonly to: Point;
  /** Milliseconds that the finger rests before it moves. */
  readonly hold?: number;
  /** Milliseconds between two of its steps. */
  readonly pace?: number;
  /** Milliseconds that it rests again before it leaves: after a flick, the next tap only stops what rolls on. */
  readonly rest?: number | (() => Promise<unknown>);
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
  for (let step = 1; step <= dragSteps; step++) {
    const at = (axis: 0 | 1) => from[axis] + ((to[axis] - from[axis]) * step) / dragSteps;
    await touch('touchMove', [at(0), at(1)]);
    await page.waitForTimeout(pace);
  }
  await (typeof rest === 'number' ? page.waitForTimeout(rest) : rest());
  await touch('touchEnd');
  await debuggerOf.detach();
}

/**
 * Taps a place twice, the second time as soon as what the selector finds has come there, or so many milliseconds
 * later.
 */
export async function tapTwice(page: Page, at: Point, newcomer: string, delay = 0): Promise<void> {
  await page.evaluate(
    async ([x, y, newcomer, delay]) => {
      const event = { bubbles: true, cancelable: true, clientX: x, clientY: y, detail: 1 };
      function touch(...types: string[]) {
        const touched = document.elementFromPoint(x, y)!;
        for (const type of types) touched.dispatchEvent(new PointerEvent(type, event));
      }
      function isThere() {
        const box = document.querySelector(newcomer)?.getBoundingClientRect();
        return box && x > box.left && x < box.right && y > box.top && y < box.bottom;
      }
      const nextFrame = () => new Promise(requestAnimationFrame);
      async function tap() {
        touch('pointerdown', 'mousedown');
        await nextFrame();
        touch('pointerup', 'mouseup', 'click');
      }
      await tap();
      // The finger waits there: however slow the machine, it has never been away for long.
      touch('pointerdown');
      while (!isThere()) await nextFrame();
      await new Promise((resolve) => setTimeout(resolve, delay));
      await tap();
    },
    [...at, newcomer, delay] as const,
  );
}
