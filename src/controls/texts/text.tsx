import { Text as PlainText, type TextProps as PlainTextProps, StyleSheet } from 'react-native';
import { COLORS } from './palette';

const presets = StyleSheet.create({
  'title.large': { fontWeight: '400', fontSize: 32, lineHeight: 40 },
  'title.medium': { fontWeight: '400', fontSize: 24, lineHeight: 32 },
  'title.small': { fontWeight: '400', fontSize: 20, lineHeight: 28 },
  subtitle: { fontWeight: '600', fontSize: 16, lineHeight: 24 },
  'subtitle.small': { fontWeight: '600', fontSize: 14, lineHeight: 20 },
  body: { fontWeight: '400' },
  'body.large': { fontWeight: '400', fontSize: 16, lineHeight: 24 },
  'body.small': { fontWeight: '400', fontSize: 14, lineHeight: 20 },
  button: { fontWeight: '600', fontSize: 14, lineHeight: 20 },
  caption: { fontWeight: '400', fontSize: 12, lineHeight: 16 },
  label: { fontWeight: '600', fontSize: 12, lineHeight: 16 },
  sectionheading: {
    fontWeight: '500',
    fontSize: 11,
    lineHeight: 1.4 * 11,
    textTransform: 'uppercase',
    color: COLORS.gray[700],
  },
});

export interface TextProps extends PlainTextProps {
  readonly variant?: keyof typeof presets;
}

/** A text in one of the sizes that views share. */
export const Text = ({ variant = 'body', style, ...text }: TextProps) => (
  <PlainText {...text} style={[presets[variant], style]} />
);
