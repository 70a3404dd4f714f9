const all = { color: true, radius: true, style: true, width: true } as const;

/** For the `__experimentalBorder` support of types that take every kind of it. */
export const allBorder = { ...all, __experimentalDefaultControls: all } as const;
