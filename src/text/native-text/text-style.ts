import { colord } from 'colord';
import { Dimensions } from 'react-native';
import { isAndroid, isIOS } from '@/platform/device';
import { getPxFromCssUnit } from '@/styles';

/** The theme's own styles, as the block editor's settings have them. */
export interface BaseGlobalStyles {
  readonly typography?: Typography;
  readonly color?: { readonly text?: string };
  /** By tag name. */
  readonly elements?: Readonly<Record<string, { readonly typography?: Typography } | undefined>>;
}

interface Typography {
  readonly fontSize?: string | number;
  readonly lineHeight?: string | number;
}

export interface TextStyleProps {
  readonly tagName?: string;
  readonly style?: Typography & { readonly linkColor?: string };
  readonly fontSize?: string | number;
  readonly lineHeight?: string | number;
  readonly baseGlobalStyles?: BaseGlobalStyles | null;
}

const defaultFontSize = 16;

/** Android's text view has a look of its own for it. */
const isLeftToPhone = (tagName: string | undefined) => isAndroid() && tagName === 'pre';

const isBlockBasedTheme = (styles: BaseGlobalStyles | null | undefined) =>
  Object.keys(styles ?? {}).length > 0;

const isGiven = <Value>(value: Value | undefined | '' | null): value is Value =>
  value !== undefined && value !== null && value !== '';

/** In pixels. */
export function getFontSize(props: TextStyleProps): number | undefined {
  const { tagName = '', style, fontSize, baseGlobalStyles } = props;
  if (isLeftToPhone(tagName)) return undefined;
  const ofTheme = tagName === 'p' ? baseGlobalStyles?.typography?.fontSize : undefined;
  const ofElement = baseGlobalStyles?.elements?.[tagName]?.typography?.fontSize;
  const size = [style?.fontSize, ofElement, fontSize, ofTheme].find(isGiven) ?? defaultFontSize;
  const { width, height } = Dimensions.get('window');
  const options = { width, height, fontSize: defaultFontSize };
  return Number.parseFloat(getPxFromCssUnit(size, options) ?? String(defaultFontSize));
}

/** As a multiple of the font size; nothing where the phone's own is right. */
export function getLineHeight(props: TextStyleProps): number | undefined {
  const { tagName = '', style, lineHeight, baseGlobalStyles } = props;
  if (isLeftToPhone(tagName) || !isBlockBasedTheme(baseGlobalStyles)) return undefined;
  const ofTheme = tagName === 'p' ? baseGlobalStyles?.typography?.lineHeight : undefined;
  const ofElement = baseGlobalStyles?.elements?.[tagName]?.typography?.lineHeight;
  const given = [style?.lineHeight, ofElement, lineHeight, ofTheme]
    .map((value) => Number.parseFloat(String(value)))
    .find((value) => !Number.isNaN(value));
  return given && Math.max(given, 1);
}

/** Nothing on Android, which has no such choice. */
export const getBlockUseDefaultFont = ({ tagName = '', baseGlobalStyles }: TextStyleProps) =>
  isIOS() ? isBlockBasedTheme(baseGlobalStyles) && /pre|h[1-6]$/i.test(tagName) : undefined;

export function getLinkTextColor({ style }: TextStyleProps, defaultColor: string): string {
  const color = colord(style?.linkColor ?? '');
  return color.isValid() ? color.toHex() : defaultColor;
}
