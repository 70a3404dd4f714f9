import { pick } from 'es-toolkit';
import type { MergedGlobalStyles } from '@/styles/phone';

/** The part of the look that a container gives the box around its blocks. */
export const getBoxStyle = (style: MergedGlobalStyles) =>
  pick(style, ['backgroundColor', 'padding']);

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
