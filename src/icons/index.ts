export { type GlyphName, glyphs, logos } from './glyphs';
export { HelpPicture } from './help-picture';
export { verticalAlignmentGlyphs } from './layout-glyphs';
export { mediaGlyphs } from './media-glyphs';
export {
  Defs,
  type Glyph,
  Icon,
  LinearGradient,
  Path,
  RadialGradient,
  Rect,
  Stop,
  SVG,
  type SVGProps,
} from './svg';
