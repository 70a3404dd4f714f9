import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import { drag, type Point } from './finger';
import { pause } from './press';

/**
 * The middle of a control that has come to rest, and takes touches: much moves when the keyboard comes
 * or goes.
 */
export async function findResting(control: Locator): Promise<Point> {
  let middle: Point = [0, 0];
  async function isResting() {
    const last = middle;
    const { x, y, width, height } = (await control.boundingBox())!;
    middle = [x + width / 2, y + height / 2];
    // A sheet that is about to slide in rests below the screen.
    const isInSight = middle[1] < control.page().viewportSize()!.height;
    return isInSight && middle.every((value, axis) => value === last[axis]);
  }
  await expect.poll(isResting, { interval: pause }).toBe(true);
  return middle;
}

/** Presses a control for so long that it does something else than at a touch. */
export async function hold(page: Page, control: Locator): Promise<void> {
  const at = await findResting(control);
  await drag(page, { from: at, to: at, hold: 700 });
}
