import type { BlockStyleSettings } from '@/styles';
import { getOfferedPresets } from '../style-members';

/** The members of `typography` that have a control each, in its order. */
export const textMembers = [
  'lineHeight',
  'letterSpacing',
  'textColumns',
  'textDecoration',
  'textTransform',
] as const;
export type TextMember = (typeof textMembers)[number];

/** What a person can set of the look of texts. */
export function getOfferedTypography({ typography = {} }: BlockStyleSettings) {
  const fontFamilies = getOfferedPresets(typography.fontFamilies);
  const fontSizes = getOfferedPresets(typography.fontSizes);
  return {
    fontFamilies,
    fontSizes,
    hasSizes: fontSizes.length > 0 || Boolean(typography.customFontSize),
    hasAppearance: Boolean(typography.fontStyle || typography.fontWeight),
    members: textMembers.filter((name) => typography[name]),
  };
}

export function useHasTypographyPanel(settings: BlockStyleSettings): boolean {
  const { fontFamilies, hasSizes, hasAppearance, members } = getOfferedTypography(settings);
  return fontFamilies.length > 0 || hasSizes || hasAppearance || members.length > 0;
}
