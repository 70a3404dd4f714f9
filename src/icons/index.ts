export { type GlyphName, glyphs, logos } from './glyphs';
export { HelpPicture } from './help-picture';
export { verticalAlignmentGlyphs } from './layout-glyphs';
export { mediaGlyphs } from './media-glyphs';
export {
  Circle,
  Defs,
  G,
  type Glyph,
  Icon,
  type IconProps,
  LinearGradient,
  Path,
  Polygon,
  RadialGradient,
  Rect,
  Stop,
  SVG,
  type SVGProps,
} from './svg';
