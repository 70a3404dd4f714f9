import { type RichTextFormat, type RichTextValue, richText } from '@/content';
import { isNewTab, openIn } from '@/platform';
import { findEdit } from '../../native-text/orbik-view/text-edit';

const type = 'core/link';

/** The part of a text that is a link, or becomes one. */
export interface LinkedText {
  /** With the person's own selection. */
  readonly value: RichTextValue;
  readonly start: number;
  readonly end: number;
  /** The link that is there already. */
  readonly format?: RichTextFormat;
}

/** A link as a person sets it. */
export interface Link {
  /** Empty: there is no link. */
  readonly url: string;
  readonly text: string;
  readonly opensInNewTab: boolean;
}

const leadsTo = (url: string | undefined, { formats }: RichTextValue, index: number): boolean =>
  formats[index]?.some((format) => format.type === type && format.attributes?.url === url) ?? false;

/** The selected part; at a caret in a link or behind it, all of the link. */
export function findLinkedText(value: RichTextValue): LinkedText {
  let { start = value.text.length, end = start } = value;
  const format = richText.getActiveFormat(value, type);
  if (format && start === end) {
    const url = format.attributes?.url;
    while (leadsTo(url, value, start - 1)) start--;
    while (leadsTo(url, value, end)) end++;
  }
  return { value, start, end, format: start < end ? format : undefined };
}

const getText = ({ value, start, end }: LinkedText): string =>
  richText.getTextContent(richText.slice(value, start, end));

export const getLink = (linked: LinkedText): Link => ({
  url: linked.format?.attributes?.url ?? '',
  text: getText(linked),
  opensInNewTab: isNewTab(linked.format?.attributes?.target),
});

interface LinkFormatOptions {
  readonly url: string;
  readonly opensInNewWindow: boolean;
}

/** The format of a link, with what a former link to the same address has besides. */
export function createLinkFormat(
  { url, opensInNewWindow }: LinkFormatOptions,
  former?: RichTextFormat,
): RichTextFormat {
  const { rel: formerRel, ...others } = former?.unregisteredAttributes ?? {};
  const { linkTarget: target, rel } = openIn(opensInNewWindow, formerRel);
  return {
    type,
    attributes: { url, ...(target && { target }), ...(rel && { rel }) },
    ...(former && { unregisteredAttributes: others }),
  };
}

function toFormat(linked: LinkedText, { url, opensInNewTab }: Link): RichTextFormat {
  const { format } = linked;
  const present = getLink(linked);
  if (!format || present.url !== url)
    return createLinkFormat({ url, opensInNewWindow: opensInNewTab });
  if (present.opensInNewTab === opensInNewTab) return format;
  return createLinkFormat({ url, opensInNewWindow: opensInNewTab }, format);
}

/**
 * Words as somebody has written them anew, who has seen no formats and no pictures: both stay, but for
 * the formats of letters that go.
 */
function rewrite(words: RichTextValue, text: string): RichTextValue {
  const edit = findEdit(richText.getTextContent(words), text);
  if (!edit) return words;
  const letters = [...words.text.matchAll(/[^\uFFFC]/g)].map(({ index }) => index);
  const isInsertion = edit.start === edit.end;
  const start = isInsertion ? (letters[edit.start - 1] ?? -1) + 1 : letters[edit.start];
  const end = isInsertion ? start : letters[edit.end - 1] + 1;
  const formats = words.formats[isInsertion && start > 0 ? start - 1 : start] ?? [];
  const written = richText.create({ text: edit.text });
  const pictures = richText.replace(richText.slice(words, start, end), /[^\uFFFC]+/g, '');
  const piece = richText.concat(
    richText.changeFormats(written, 0, written.text.length, () => formats),
    pictures,
  );
  return richText.insert(words, piece, start, end);
}

/** The text with the link as it is set now; a link whose words are cleared goes with them. */
export function changeLink(linked: LinkedText, link: Link): RichTextValue {
  const { value, start, end } = linked;
  if (!link.url) return richText.removeFormat(value, type, start, end);
  const text = link.text || (start === end ? link.url : '');
  const words = rewrite(richText.slice(value, start, end), text);
  const piece = richText.applyFormat(words, toFormat(linked, link), 0, words.text.length);
  return { ...richText.insert(value, piece, start, end), activeFormats: [] };
}
