export { type GlyphName, glyphs } from './glyphs';
export { type Glyph, Icon, type IconProps } from './icon';
export { logos } from './logos';
