export { type GlyphName, glyphs } from './glyphs';
export { type Glyph, Icon, type IconProps } from './icon';
export { logos } from './logos';
export {
  Circle,
  Defs,
  G,
  Path,
  Polygon,
  RadialGradient,
  Rect,
  Stop,
  SVG,
  type SVGProps,
} from './svg';
