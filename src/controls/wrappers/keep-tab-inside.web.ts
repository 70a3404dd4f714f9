/*
 * Makes Tab wrap from the last focusable element of a container to the first, and Shift+Tab the
 * other way.
 */
import type { KeyboardEvent } from 'react';

const focusable =
  ':is(a[href], button, input, select, textarea, [tabindex]):not([tabindex="-1"], :disabled)';

export const keepTabInside = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    if (event.key !== 'Tab') return;
    const stops = [...event.currentTarget.querySelectorAll<HTMLElement>(focusable)];
    const [edge, next] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]];
    // Between the two edges the browser moves the focus itself.
    if (event.target !== edge) return;
    event.preventDefault();
    next?.focus();
  },
};
