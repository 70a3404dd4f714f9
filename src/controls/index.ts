export {
  BlockQuotation,
  Circle,
  G,
  HorizontalRule,
  Path,
  Polygon,
  Rect,
  SVG,
} from '@/controls/drawing';
export { Button, type ButtonProps } from './button/button';
export { Icon, type IconProps, type IconSource } from './button/icon';
export { keepFocus } from './button/keep-focus';
export { Trelmark } from './button/trelmark';
