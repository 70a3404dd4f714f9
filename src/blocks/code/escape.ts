const loneAddress = /^(\s*https?:)\/\/([^\s<>"]+\s*)$/m;

/** Keeps the site from taking a shortcode or the address of a page for something to show. */
// biome-ignore lint/suspicious/noShadowRestrictedNames: the browser's own one is out of use
export const escape = (content = ''): string =>
  content.replace(/\[/g, '&#91;').replace(loneAddress, '$1&#47;&#47;$2');
