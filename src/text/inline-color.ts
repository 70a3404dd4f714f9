import { type FormatList, type RichTextFormat, type RichTextValue, richText } from '@/content';
import type { ColorObject } from '@/document';
import { findBySlug, getColorClassName, getColorObjectByColorValue } from '@/styles';

/**
 * The colour of words in a text. A post keeps it in a `mark` element: a colour of the palette by its
 * class and its value, any other by its value alone.
 */
export const textColorName = 'core/text-color';

/** Stands where a coloured text has no ground: a browser would give its element a yellow one. */
export const transparentValue = 'rgba(0, 0, 0, 0)';

const withoutBlanks = (color: string) => color.replace(/\s/g, '');

const isTransparent = (color: string) => withoutBlanks(color) === withoutBlanks(transparentValue);

export interface InlineColors {
  readonly color?: string;
  readonly backgroundColor?: string;
}

type Palette = readonly ColorObject[];

/** Blanks inside a value ("1px solid") belong to it. */
const tighten = (style = '') => style.trim().replace(/\s*([:;])\s*/g, '$1');

/** Sees to it that a coloured text always has a ground. */
export function filterAttribute(key: string, value: string | undefined): string | undefined {
  if (key !== 'style') return value;
  const style = tighten(value);
  if (style.includes('background-color')) return style;
  return `background-color:${transparentValue}${style && ';'}${style}`;
}

function parseStyle(style?: string): InlineColors {
  const colors: { color?: string; backgroundColor?: string } = {};
  for (const declaration of tighten(style).split(';')) {
    const [, property, value] = declaration.match(/^([^:]+):(.*)$/) ?? [];
    if (property === 'color') colors.color = value;
    if (property === 'background-color' && !isTransparent(value)) colors.backgroundColor = value;
  }
  return colors;
}

/** The last of the palette's colours that the classes name. */
export function parseClassName(className = '', palette: Palette = []): InlineColors {
  const name = className.match(/(?<!\S)has-\S+-color(?!\S)/g)?.at(-1);
  if (!name) return {};
  return { color: findBySlug(palette, name.slice('has-'.length, -'-color'.length))?.color };
}

/** The colours of the selected text. A class comes before the style. */
export function getActiveColors(
  value: RichTextValue,
  name: string,
  palette: Palette,
): InlineColors {
  const { style, class: className } = richText.getActiveFormat(value, name)?.attributes ?? {};
  return { ...parseStyle(style), ...parseClassName(className, palette) };
}

/** The colours of a text of which only a part may be coloured: those of the first such part. */
export function findColors(value: RichTextValue, palette: Palette): InlineColors {
  const { formats, start = 0, end = start } = value;
  const isColored = (list?: FormatList) => list?.some(({ type }) => type === textColorName);
  const part = formats.findIndex((list, index) => index >= start && index < end && isColored(list));
  const shown = part < 0 ? value : { ...value, start: part, end: part + 1 };
  return getActiveColors(shown, textColorName, palette);
}

function toFormat({ color, backgroundColor }: InlineColors, palette: Palette): RichTextFormat {
  const declarations = [`background-color:${backgroundColor ?? transparentValue}`];
  if (color) declarations.push(`color:${color}`);
  const preset = getColorObjectByColorValue(palette, color);
  const className = preset && getColorClassName('color', preset.slug);
  return {
    type: textColorName,
    attributes: { style: declarations.join(';'), ...(className && { class: className }) },
  };
}

/**
 * Gives the selection another colour or, without one, takes colour and ground off. At a caret it is
 * for what is typed next, together with the blank before it.
 */
export function setColor(
  value: RichTextValue,
  color: string | undefined,
  palette: Palette,
): RichTextValue {
  const { text, start = 0, end = start } = value;
  const isBehindBlank = start === end && text[end - 1] === ' ';
  if (!color)
    return richText.removeFormat(value, textColorName, isBehindBlank ? end - 1 : start, end);
  const { backgroundColor } = getActiveColors(value, textColorName, palette);
  const from = isBehindBlank && end === text.length ? end - 1 : start;
  return richText.applyFormat(value, toFormat({ color, backgroundColor }, palette), from, end);
}

function withPaletteColor(format: RichTextFormat, palette: Palette): RichTextFormat {
  if (format.type !== textColorName) return format;
  const { style, class: className } = format.attributes ?? {};
  const { color } = parseClassName(className, palette);
  const added = color && color !== parseStyle(style).color ? `color: ${color};` : '';
  const tight = tighten(style).replace(/\s*([,()])\s*/g, '$1');
  return { ...format, attributes: { ...format.attributes, style: added + tight } };
}

/**
 * Formats as the phone's text view gets them. It knows no palette, so the palette's colours go into
 * the styles, and no blanks within a colour.
 */
export const toNativeColors = (formats: FormatList, palette: Palette = []): FormatList =>
  formats.some(({ type }) => type === textColorName)
    ? formats.map((format) => withPaletteColor(format, palette))
    : formats;

const tightTransparent = /\bbackground-color:rgba\(0,0,0,0\)/;

/**
 * HTML of the phone's text view with colours as posts have them: a transparent ground in its usual
 * form, and without the values that only the view needs. What has a colour of the theme follows it.
 */
export const fromNativeColors = (html: string, palette?: Palette): string =>
  html.replace(/<mark\b[^>]*>/g, (tag) => {
    const { color } = parseClassName(tag.match(/\bclass="([^"]*)"/)?.[1], palette);
    return tag
      .replace(tightTransparent, `background-color:${transparentValue}`)
      .replace(/(\bstyle=")color: ?([^;"]+);/, (style, start, value) =>
        value === color ? start : style,
      );
  });
