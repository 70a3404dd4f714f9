/** For touchables beside a text: on a phone, a touch leaves the keyboard and the caret alone. */
export const keepFocus = {};

/** For the ground on which texts stand. */
export const keepFocusBesideTexts = {};

/** Whether the target of a mouse event lies in something that is written in. */
export const isInText = (_target: unknown): boolean => false;
