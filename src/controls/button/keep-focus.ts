/** For touchables beside a text: on a phone, a touch leaves the keyboard and the caret alone. */
export const keepFocus = {};
