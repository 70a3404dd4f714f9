import { decodeEntities } from '@/platform';

export interface ShortcodeAttributes {
  /** By name in lower case. */
  readonly named: Readonly<Record<string, string>>;
  /** The values without a name, in order. */
  readonly numeric: readonly string[];
}

export interface Shortcode {
  readonly tag: string;
  readonly attrs: ShortcodeAttributes;
  /** The HTML between the opening and the closing tag; absent without a closing tag. */
  readonly content?: string;
}

export interface ShortcodeMatch {
  readonly shortcode: Shortcode;
  /** The whole shortcode as it stands in the text. */
  readonly content: string;
  readonly index: number;
}

const nameCharacter = '[^\\s[\\]<>&/="\']';
const attributeText = '[^[\\]]*';

/**
 * Finds the opening tags of the shortcodes whose whole name a pattern matches; its dots stand for
 * characters of a name. A doubled bracket makes a shortcode an example. No part of the expression
 * runs past the next bracket, so even the pattern ".*" takes a time in proportion to the text.
 */
export function shortcodePattern(tagPattern: string, flags = ''): RegExp {
  const name = tagPattern.replace(/\\.|\./g, (part) => (part === '.' ? nameCharacter : part));
  return new RegExp(
    `(?<!\\[)\\[(?=${nameCharacter})(${name})(?!${nameCharacter})(${attributeText})\\]`,
    flags,
  );
}

// Writing aids turn the quotation marks of a shortcode into typographic ones.
const attributePattern =
  /(?:([\w-]+)\s*=\s*)?(?:["\u201c-\u201f\u2033]([^"\u201c-\u201f\u2033]*)["\u201c-\u201f\u2033]|['\u2018-\u201b\u2032]([^'\u2018-\u201b\u2032]*)['\u2018-\u201b\u2032]|([^\s"']+))/g;

export function parseShortcodeAttributes(text: string): ShortcodeAttributes {
  const named: Record<string, string> = {};
  const numeric: string[] = [];
  for (const [, name, ...values] of text
    .replace(/[\u00a0\u200b]/g, ' ')
    .matchAll(attributePattern)) {
    const value = values.find((candidate) => candidate !== undefined) ?? '';
    if (name) named[name.toLowerCase()] = value;
    else numeric.push(value);
  }
  return { named, numeric };
}

/**
 * The shortcode that begins at a place of an HTML text, with its closing tag when one follows
 * before the next opening tag of the same name.
 */
export function readShortcode(
  tagPattern: string,
  html: string,
  index: number,
): ShortcodeMatch | undefined {
  const opening = shortcodePattern(tagPattern, 'y');
  opening.lastIndex = index;
  const found = opening.exec(html);
  if (!found) return undefined;
  const [openingTag, tag, attributes] = found;
  const isClosed = attributes.endsWith('/');
  const attrs = parseShortcodeAttributes(
    decodeEntities(isClosed ? attributes.slice(0, -1) : attributes),
  );
  const match = { shortcode: { tag, attrs }, content: openingTag, index };
  if (isClosed) return match;

  const start = index + openingTag.length;
  const next = new RegExp(`\\[(/?)${tag.replace(/\W/g, '\\$&')}(?!${nameCharacter})`, 'g');
  next.lastIndex = start;
  const end = next.exec(html);
  if (!end?.[1]) return match;
  const content = html.slice(start, end.index);
  const length = html.indexOf(']', end.index) + 1;
  if (!length) return match;
  return {
    shortcode: { tag, attrs, content },
    content: html.slice(index, length),
    index,
  };
}
