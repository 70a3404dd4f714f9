export { type Glyph, Icon, type IconProps } from './icon';
