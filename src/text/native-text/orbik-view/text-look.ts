import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import type { OrbikViewProps } from './properties';

/** Names that the phone kit has for two sides at once. */
const sides: Readonly<Record<string, string>> = {
  marginHorizontal: 'marginInline',
  marginVertical: 'marginBlock',
  paddingHorizontal: 'paddingInline',
  paddingVertical: 'paddingBlock',
};

const boxProperty =
  /^(?:align|background|border|flex|margin|maxWidth|minWidth|opacity|padding|width)/;

/** What concerns the box. Colours and fonts come as properties, the height comes from the text. */
function toBox(style: OrbikViewProps['style']): Record<string, unknown> {
  const given = Object.entries(StyleSheet.flatten(style) ?? {});
  const box: Record<string, unknown> = {};
  for (const [name, value] of given)
    if (boxProperty.test(name) && typeof value !== 'object') box[sides[name] ?? name] = value;
  const { padding, backgroundColor, ...rest } = box;
  if (backgroundColor === 'transparent') return { ...rest, padding };
  // The view around this one draws these two when both are there.
  return padding ? rest : box;
}

/** The size that the editor asks for where neither the theme nor the block has one. */
const defaultSize = 16;

/** Those that a phone has for headings. */
const headingSizes: Readonly<Record<string, number>> = { h1: 32, h2: 24, h3: 20, h4: 18 };

/** A multiple of the size. Lines of small letters need more room between them to be read with ease. */
const getUsualLineHeight = (fontSize: number) => (fontSize < 20 ? 1.45 : 1.25);

/** How a browser draws the text that a phone's text view is asked for. */
export function toCSS(props: OrbikViewProps): CSSProperties {
  const { fontSize = defaultSize, minWidth, maxWidth } = props;
  const { text, tag = '', linkTextColor } = props.text;
  const css: Record<string, unknown> = toBox(props.style);
  // With both limits the field is as wide as its text.
  if (minWidth && maxWidth) Object.assign(css, { width: 'fit-content', minWidth, maxWidth });
  css.color = props.color;
  css.caretColor = props.selectionColor;
  css.fontFamily = tag === 'pre' ? 'monospace' : props.fontFamily;
  const size = (fontSize === defaultSize && headingSizes[tag]) || fontSize;
  css.fontSize = size;
  css.fontStyle = props.fontStyle;
  css.fontWeight = props.fontWeight ?? (/^h[1-6]$/.test(tag) ? 'bold' : undefined);
  css.lineHeight = props.lineHeight ?? getUsualLineHeight(size);
  css.textAlign = props.textAlign;
  if (text.includes('<a')) css['--link'] = linkTextColor;
  css['--placeholder'] = props.placeholder && props.placeholderTextColor;
  return css;
}
