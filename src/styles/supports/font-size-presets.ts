import type { FontSizePreset } from '@/document';

type Sizes = readonly FontSizePreset[] | undefined;
type Size = FontSizePreset['size'] | undefined;
export type FontSize = Partial<FontSizePreset>;

/** The preset of a slug, else a record of the custom size alone. */
export const getFontSize = (
  fontSizes: Sizes,
  slug: string | undefined,
  customSize?: Size,
): FontSize => (slug && fontSizes?.find((preset) => preset.slug === slug)) || { size: customSize };

/** The preset of exactly this size: a number isn't its text. */
export const getFontSizeObjectByValue = (fontSizes: Sizes, value: Size): FontSize =>
  fontSizes?.find(({ size }) => size === value) ?? { size: value };
