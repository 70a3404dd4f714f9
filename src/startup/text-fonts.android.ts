import { type ComponentType, createElement } from 'react';
import type { TextProps } from 'react-native';
import { withAndroidFont } from './android-font';

// The kit's own record, whose members every view looks up when it is drawn.
const kit = require('react-native');

const KitText: ComponentType<TextProps> = kit.Text;

const Text = ({ style, ...props }: TextProps) =>
  createElement(KitText, { ...props, style: withAndroidFont(style) });

/** Has every text drawn in the font that its weight needs. */
export function patchTextFonts(): void {
  Object.defineProperty(kit, 'Text', { value: Text, configurable: true, enumerable: true });
}
