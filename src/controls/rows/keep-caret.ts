/** A phone leaves the caret where it is. */
export const keepCaret = (_field: unknown): void => {};
