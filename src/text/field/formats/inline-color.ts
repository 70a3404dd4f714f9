import { type RichTextFormat, type RichTextValue, richText } from '@/content';
import type { ColorPreset } from '@/document';
import {
  getColorClassName,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
} from '@/styles';

export const textColorName = 'core/text-color';

/** Stands where a coloured text has no ground: a browser would give its element a yellow one. */
export const transparentValue = 'rgba(0, 0, 0, 0)';

const isTransparent = (color: string) => color.replace(/\s/g, '') === 'rgba(0,0,0,0)';

interface InlineColors {
  readonly color?: string;
  readonly backgroundColor?: string;
}

type Palette = readonly ColorPreset[];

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
  const slugs = className.split(' ').flatMap((name) => name.match(/^has-(.+)-color$/)?.[1] ?? []);
  if (!slugs.length) return {};
  return { color: getColorObjectByAttributeValues(palette, slugs.at(-1)).color };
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
 * Gives the selection another colour or, without one, takes it off. At a caret it is for what is
 * typed next, together with the blank before it.
 */
export function setColor(
  value: RichTextValue,
  color: string | undefined,
  palette: Palette,
): RichTextValue {
  const { text, start = 0, end = start } = value;
  const isBehindBlank = start === end && text[end - 1] === ' ';
  const { backgroundColor } = getActiveColors(value, textColorName, palette);
  if (!color && !backgroundColor)
    return richText.removeFormat(value, textColorName, isBehindBlank ? end - 1 : start, end);
  const from = isBehindBlank && end === text.length ? end - 1 : start;
  return richText.applyFormat(value, toFormat({ color, backgroundColor }, palette), from, end);
}
