import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { richText } from '@/content';
import { isRTL } from '@/platform';
import { fonts, growingTextInput, isAndroid } from '@/platform/device';
import { toPixels } from '@/styles/phone';
import { RichText, type RichTextProps } from './rich-text';

interface TextProps {
  readonly value?: string;
  readonly onChange?: (text: string) => void;
  /** Whether the block around the field is selected. */
  readonly isSelected?: boolean;
}

export interface PlainTextInstance {
  focus(): void;
  blur(): void;
}

type InputStyle = Omit<TextStyle, 'fontSize'> & {
  /** A text has a unit, as in the theme. */
  readonly fontSize?: number | string;
};

export interface PlainTextProps extends TextProps, Omit<TextInputProps, keyof TextProps | 'style'> {
  readonly ref?: Ref<PlainTextInstance>;
  readonly style?: InputStyle;
}

/** Android's keyboard doesn't come for a field that asks sooner, in milliseconds. */
const focusDelay = 100;

/** The text input takes only pixels. */
function getFontSize(style?: InputStyle) {
  if (!style?.fontSize) return undefined;
  return { fontSize: Number.parseFloat(toPixels(style.fontSize) ?? '16px') };
}

/** The phone's own input, for text without formats. */
export function PlainText({ ref, onChange, style, isSelected, ...props }: PlainTextProps) {
  const input = useRef<TextInput>(null);
  const { current: wasSelectedAtFirst } = useRef(isSelected);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  useEffect(() => {
    if (!wasSelectedAtFirst) return undefined;
    const focus = () => input.current?.focus();
    if (!isAndroid()) return focus();
    const timer = setTimeout(focus, focusDelay);
    return () => clearTimeout(timer);
  }, [wasSelectedAtFirst]);
  useEffect(() => (isSelected ? () => input.current?.blur() : undefined), [isSelected]);
  return (
    <TextInput
      {...props}
      ref={input}
      onChange={({ nativeEvent }) => onChange?.(nativeEvent.text)}
      scrollEnabled={false}
      style={[
        props.multiline && growingTextInput,
        (style ?? defaultStyle) as TextStyle,
        getFontSize(style),
        // Without a text, the phone would take the placeholder for one from left to right.
        !props.value && isRTL() && { textAlign: 'right' },
      ]}
    />
  );
}

const noFormats: readonly string[] = [];

/**
 * A rich text without formats: unlike `PlainText` it has the keys and the selection of its block.
 * It takes and gives HTML, in which a line break is a character.
 */
export function UnformattedHTML({ onChange, style, ...props }: RichTextProps) {
  return (
    <RichText
      {...props}
      identifier="content"
      style={style}
      fontFamily={style?.fontFamily}
      fontSize={style?.fontSize}
      fontWeight={style?.fontWeight}
      onChange={(html) => onChange?.(html.replace(/<br>/gi, '\n'))}
      multiline={false}
      preserveWhiteSpace
      withoutInteractiveFormatting
      disableEditingMenu
      disableSuggestions
      allowedFormats={noFormats}
      pastePlainText
    />
  );
}

/** What looks like HTML in a text is text, too. */
const toHTML = (text: string) => richText.toHTMLString({ value: richText.create({ text }) });
const toText = (html: string) => richText.create({ html, preserveWhiteSpace: true }).text;

export interface UnformattedTextProps extends TextProps, Omit<RichTextProps, keyof TextProps> {}

/** The same for a text that isn't HTML. */
export const UnformattedText = ({ value = '', onChange, ...props }: UnformattedTextProps) => (
  <UnformattedHTML {...props} value={toHTML(value)} onChange={(html) => onChange?.(toText(html))} />
);

const defaultStyle = { fontFamily: fonts.serif, borderWidth: 0, padding: 0, margin: 0 };
