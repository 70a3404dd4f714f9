const markup = /[<>]|&(?!#\d+;|#x[\da-f]+;|[a-z][a-z\d]*;)/gi;
const references: Readonly<Record<string, string>> = { '<': '&lt;', '>': '&gt;', '&': '&amp;' };

/**
 * The name of a file as rich text. Names come from the host and from addresses, and nothing in them
 * is markup; a character reference may stand in one already.
 */
export const toNameHtml = (name: string): string =>
  name.replace(markup, (character) => references[character]!);
