import type { Locator, Page } from 'playwright-core';

declare global {
  interface Window {
    /** When something was touched last, by the clock of the page. */
    touchedAt?: number;
  }
}

/** Milliseconds in which another tap is the second one of a double tap: the editor's `doubleTapTime`. */
export const pause = 500;

/**
 * Settles when the control rests, nothing slides any more, and the last touch is over. What makes room for
 * the keyboard begins to move some frames after the touch that has moved the focus: no finger is as quick as
 * that.
 */
async function waitForRest(page: Page, control: Locator) {
  const element = await control.elementHandle();
  await page.waitForFunction(
    (known) => {
      const place = JSON.stringify(known.element?.getBoundingClientRect());
      const isMoving =
        place !== known.place ||
        document.getAnimations().some((animation) => animation instanceof CSSTransition);
      known.frames = isMoving ? 0 : known.frames + 1;
      known.place = place;
      return known.frames > 3 && performance.now() - (window.touchedAt ?? 0) > known.pause;
    },
    { element, place: '', frames: 0, pause },
  );
}

/** The button of a block's row lies behind what the row shows, where only its edge can be touched. */
const edgeOfRow = { position: { x: 4, y: 4 } };

/** A button, by its whole name or a pattern. */
export type Name = string | RegExp;

/** Touches one button after another. */
export async function press(page: Page, ...buttons: readonly (Name | Locator)[]): Promise<void> {
  for (const name of buttons) {
    const isName = typeof name === 'string' || name instanceof RegExp;
    const button = isName ? page.getByRole('button', { name, exact: true }) : name;
    await waitForRest(page, button);
    const isRow = await button.evaluate(({ className }) => className === 'press-area-button');
    await button.tap(isRow ? edgeOfRow : {});
  }
}
