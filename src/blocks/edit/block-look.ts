import { colord } from 'colord';
import { pick } from 'es-toolkit';
import type { MergedGlobalStyles } from '@/styles/phone';
import { getFontSize, getLineHeight } from '@/text';

/** The part of the look that a container gives the box around its blocks. */
export const getBoxStyle = (style: MergedGlobalStyles) =>
  pick(style, ['backgroundColor', 'padding']);

/** How wide the blocks in the box of `getBoxStyle` can be. */
export const getInnerWidth = (
  blockWidth: number,
  { padding = 0 }: Pick<MergedGlobalStyles, 'padding'>,
): number => blockWidth - 2 * padding;

/** The look of a text: the theme's colours where the block has none of its own. */
export function getTextStyle(style: MergedGlobalStyles): MergedGlobalStyles {
  const { baseColors } = style;
  if (!baseColors) return style;
  const color = baseColors.color?.text;
  return {
    color,
    placeholderColor: style.color ?? color,
    linkColor: baseColors.elements?.link?.color?.text,
    ...style,
  };
}

/** The size of a text in points, and the height of its lines where that isn't the phone's own. */
export function getTextSize(style: MergedGlobalStyles) {
  const text = { tagName: 'p', style, baseGlobalStyles: style.baseColors };
  const fontSize = getFontSize(text)!;
  const lineHeight = getLineHeight(text);
  return { fontSize, lineHeight: lineHeight && lineHeight * fontSize };
}

/** A paler form of a text's colour, for its placeholder. */
export function fade(color: string): string {
  const text = colord(color);
  return text.isValid() ? text.alpha(0.62).toHex() : color;
}
