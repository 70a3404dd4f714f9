/** The source texts of the editor's own domain. */
export const keys: readonly string[] = ['text direction\u0004ltr'];
