import { type ComponentType, createElement } from 'react';
import type { TextProps } from 'react-native';
import { withAndroidFont } from './android-font';

// The phone kit's own exports. Views look them up when they are drawn, so that a replaced `Text` is
// replaced everywhere.
const kit = require('react-native');

const KitText: ComponentType<TextProps> = kit.Text;

const Text = ({ style, ...props }: TextProps) =>
  createElement(KitText, { ...props, style: withAndroidFont(style) });

/** Has every text drawn in the font that its weight needs. */
export function patchTextFonts(): void {
  Object.defineProperty(kit, 'Text', { value: Text, configurable: true, enumerable: true });
}
