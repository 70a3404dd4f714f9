/** A browser has no such handles. */
export const getNativeHandle = (): undefined => undefined;
