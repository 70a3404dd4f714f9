import type { MergedGlobalStyles } from '@/styles/phone';

/** With the theme's colours where the block has none of its own. */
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
