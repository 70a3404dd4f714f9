/** Phones move the focus by themselves. */
export const keepTabInside = {};
