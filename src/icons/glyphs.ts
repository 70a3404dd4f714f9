import { actionGlyphs } from './action-glyphs';
import { blockGlyphs } from './block-glyphs';
import { columnLayouts } from './column-layouts';
import { embedLogos } from './embed-logos';
import { layoutGlyphs } from './layout-glyphs';
import { pluginGlyphs } from './plugin-glyphs';
import { socialLogos } from './social-logos';
import { textGlyphs } from './text-glyphs';

/** All pictures by name. Views take the element itself: `icon={glyphs.undo}`. */
export const glyphs = {
  ...textGlyphs,
  ...blockGlyphs,
  ...actionGlyphs,
  ...layoutGlyphs,
  ...columnLayouts,
  ...embedLogos,
  ...socialLogos,
  ...pluginGlyphs,
} as const;

export type GlyphName = keyof typeof glyphs;

/** Logos of networks, which other software names by a plain text. */
export const logos = {
  facebook: socialLogos.FacebookIcon,
  instagram: socialLogos.InstagramIcon,
} as const;
