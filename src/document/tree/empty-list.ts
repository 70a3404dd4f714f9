/** The one empty list: what has nothing to give gives this, so that nobody renders for it. */
export const emptyList: readonly never[] = [];
