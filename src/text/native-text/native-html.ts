import {
  childrenToHTML,
  type FormatList,
  type RichTextFormat,
  type RichTextValue,
  richText,
} from '@/content';
import type { ColorPreset } from '@/document';
import { isAndroid } from '@/platform/device';
import { getColorObjectByAttributeValues } from '@/styles';

/**
 * A text as the caller has it. The text view writes the same text otherwise: in its root element,
 * with spaces and tags of its own. Both ways between the two are here.
 */
export interface TextProps {
  /** HTML without the root element; older content has lists of children. */
  readonly value?: string | readonly unknown[];
  /** The root element, "div" when absent. */
  readonly tagName?: string;
  /** Of an ordered list. */
  readonly reversed?: boolean;
  readonly start?: number;
  /** Tags that the text view adds and the caller doesn't want. */
  readonly tagsToEliminate?: readonly string[];
  /** The element of each line in a text of several lines; true stands for "p". */
  readonly __unstableMultilineTag?: boolean | string;
  readonly preserveWhiteSpace?: boolean;
  readonly colorPalette?: readonly ColorPreset[];
}

export type MultilineTag = 'p' | 'li';

/** Nothing for a text of one line. */
export function getMultilineTag(multiline: boolean | string | undefined): MultilineTag | undefined {
  if (multiline === true) return 'p';
  return multiline === 'p' || multiline === 'li' ? multiline : undefined;
}

export const toHTML = (value: TextProps['value'] = ''): string =>
  typeof value === 'string' ? value : childrenToHTML(value);

export function readText(html: string, props: TextProps): RichTextValue {
  const multilineTag = getMultilineTag(props.__unstableMultilineTag);
  return richText.create({
    html,
    multilineTag,
    multilineWrapperTags: multilineTag === 'li' ? ['ul', 'ol'] : undefined,
    preserveWhiteSpace: props.preserveWhiteSpace,
  });
}

export function writeText(value: RichTextValue, props: TextProps): string {
  const multilineTag = getMultilineTag(props.__unstableMultilineTag);
  return removeRootTags(richText.toHTMLString({ value, multilineTag }), props);
}

const rootTags = new Map<string, RegExp>();

function removeRootTags(html: string, { tagName = 'div', tagsToEliminate = [] }: TextProps) {
  let pattern = rootTags.get(tagName);
  if (!pattern) {
    pattern = new RegExp(`^<${tagName}(?:\\s[^>]*)?>|</${tagName}>$`, 'gim');
    rootTags.set(tagName, pattern);
  }
  const bare = html.replace(pattern, '');
  return tagsToEliminate.length > 0
    ? bare.replace(new RegExp(`</?(?:${tagsToEliminate.join('|')})>`, 'gi'), '')
    : bare;
}

/** The text view is sent colours without blanks, and posts have them with. */
const tightTransparent = /(<mark\b[^>]*\bbackground-color:)rgba\(0,0,0,0\)/g;

/** What the text view says, as the caller writes it. */
export function fromNativeHTML(text: string, props: TextProps): string {
  const written = text
    .replace(/&nbsp;|&#160;/gi, ' ')
    .replace(tightTransparent, '$1rgba(0, 0, 0, 0)');
  const html = removeRootTags(written, props);
  // Android's text view leaves out the paragraph of a text that has only one.
  const hasLostParagraph =
    isAndroid() && getMultilineTag(props.__unstableMultilineTag) === 'p' && !html.startsWith('<p>');
  return hasLostParagraph ? `<p>${html}</p>` : html;
}

/** What the text view is sent. */
export function toNativeHTML(html: string, { tagName = 'div', reversed, start }: TextProps) {
  if (isAndroid() && (html === '' || html === '<p></p>')) return '';
  const numbering =
    tagName === 'ol' ? `${reversed ? ' reversed' : ''}${start ? ` start=${start}` : ''}` : '';
  return `<${tagName}${numbering}>${html}</${tagName}>`;
}

/** Blanks inside a value ("1px solid") belong to it. */
const tighten = (style: string) => style.trim().replace(/\s*([:;,()])\s*/g, '$1');

function withPaletteColor(format: RichTextFormat, palette: readonly ColorPreset[]) {
  if (format.type !== 'core/text-color') return format;
  const { attributes = {} } = format;
  let style = tighten(attributes.style ?? '');
  for (const [, slug] of (attributes.class ?? '').matchAll(/(?<!\S)has-(\S+)-color(?!\S)/g)) {
    const { color } = getColorObjectByAttributeValues(palette, slug) ?? {};
    if (color && !style.includes(color)) style = `color: ${color};${style}`;
  }
  return style === attributes.style ? format : { ...format, attributes: { ...attributes, style } };
}

const hasColor = (formats: FormatList) => formats.some(({ type }) => type === 'core/text-color');

/** Formats as the text view gets them: it knows no palette, so its colours go into the styles. */
export const toNativeFormats = (
  formats: FormatList,
  palette: readonly ColorPreset[] = [],
): FormatList =>
  hasColor(formats) ? formats.map((format) => withPaletteColor(format, palette)) : formats;

export function readColoredText(props: TextProps): RichTextValue {
  const html = toHTML(props.value);
  const value = readText(html, props);
  if (!html.includes('<mark')) return value;
  return richText.changeFormats(value, 0, value.text.length, (formats) =>
    toNativeFormats(formats, props.colorPalette),
  );
}
