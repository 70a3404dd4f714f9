/**
 * An address that can stand in `url(…)`, which posts write without quotes: a bracket, quote or
 * blank would end it. For addresses on their way into an attribute; stored ones stay as they are.
 */
export const toCssAddress = (url: string): string =>
  url
    .replace(/["\\\s]/g, encodeURIComponent)
    .replace(/['()]/g, (character) => `%${character.charCodeAt(0).toString(16)}`);
