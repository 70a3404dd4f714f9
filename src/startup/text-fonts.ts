/** Only Android's text views need help with their fonts. */
export function patchTextFonts(): void {}
