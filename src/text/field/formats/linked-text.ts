import { type RichTextFormat, type RichTextValue, richText } from '@/content';
import { isNewTab, openIn } from '@/platform';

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

const isLinked = ({ formats }: RichTextValue, index: number): boolean =>
  formats[index]?.some((format) => format.type === type) ?? false;

/** The selected part; at a caret in a link or behind it, all of the link. */
export function findLinkedText(value: RichTextValue): LinkedText {
  let { start = value.text.length, end = start } = value;
  const format = richText.getActiveFormat(value, type);
  if (format && start === end) {
    while (isLinked(value, start - 1)) start--;
    while (isLinked(value, end)) end++;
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

/** The text with the link as it is set now; a link whose words are cleared goes with them. */
export function changeLink(linked: LinkedText, link: Link): RichTextValue {
  const { value, start, end } = linked;
  if (!link.url) return richText.removeFormat(value, type, start, end);
  const format = toFormat(linked, link);
  if (start < end && link.text === getText(linked)) {
    const changed = richText.applyFormat(value, format, start, end);
    return { ...changed, start: end, end, activeFormats: [] };
  }
  const text = link.text || (start === end ? link.url : '');
  const words = richText.applyFormat(richText.create({ text }), format, 0, text.length);
  return { ...richText.insert(value, words, start, end), activeFormats: [] };
}
