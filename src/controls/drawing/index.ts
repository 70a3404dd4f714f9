export { View } from 'react-native';
export { Circle, Defs, G, Path, Polygon, RadialGradient, Rect, Stop } from 'react-native-svg';
export { BlockQuotation, type BlockQuotationProps } from './block-quotation';
export { HorizontalRule, type HorizontalRuleProps } from './horizontal-rule';
export { SVG, type SVGProps } from './svg';
