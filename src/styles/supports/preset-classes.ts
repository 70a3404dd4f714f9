import { kebabCase } from '../theme/kebab-case';

/** `context` is the last word of the class: "color", "background-color" or "border-color". */
export const getColorClassName = (
  context: string | undefined,
  slug: string | undefined,
): string | undefined => (context && slug ? `has-${kebabCase(slug)}-${context}` : undefined);

/** Alone among the preset classes this one takes the slug as it is. */
export const __experimentalGetGradientClass = (slug: string | undefined): string | undefined =>
  slug ? `has-${slug}-gradient-background` : undefined;

export const getFontSizeClass = (slug: string | undefined): string | undefined =>
  slug ? `has-${kebabCase(slug)}-font-size` : undefined;

export const getFontFamilyClass = (slug: string | undefined): string | undefined =>
  slug ? `has-${kebabCase(slug)}-font-family` : undefined;
