import { actionGlyphs } from './action-glyphs';
import { blockGlyphs } from './block-glyphs';
import { layoutGlyphs } from './layout-glyphs';
import { textGlyphs } from './text-glyphs';

/** All glyphs by name. Views take the element itself: `icon={glyphs.undo}`. */
export const glyphs = { ...textGlyphs, ...blockGlyphs, ...actionGlyphs, ...layoutGlyphs } as const;

export type GlyphName = keyof typeof glyphs;
