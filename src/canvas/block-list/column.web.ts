/** After each letter, a browser looks at all rows of a flexible box again; those of a block it leaves. */
export const column = { display: 'block' } as object;
