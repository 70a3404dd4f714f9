import { Component, type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { type FormatType, type RichTextValue, richText } from '@/content';
import { type ColorScheme, getDrawableColor, isIOS } from '@/platform/device';
import { Exchange, type ExchangeProps } from './exchange';
import { FormatEdit } from './format-edit';
import { type EditableKeyHandler, handleKeyDown, type KeyHandlers } from './keys';
import { OrbikView } from './orbik-view/orbik-view';
import type { ContentSize, KeyEvent, PasteEvent } from './orbik-view/properties';
import { toPastedLink } from './pasted-link';
import { getSuggestionOptions, type SuggestionOption } from './suggestions';
import { noteFocus } from './text-focus';
import type { TextSettings } from './text-settings';
import {
  getBlockUseDefaultFont,
  getFontSize,
  getLineHeight,
  getLinkTextColor,
  type TextStyleProps,
} from './text-style';

/** What the caller draws with the field. */
export interface FieldBody {
  readonly isSelected: boolean;
  readonly value: RichTextValue;
  readonly onChange: (value: RichTextValue) => void;
  readonly onFocus: () => void;
  readonly editableProps: object;
  /** Draws nothing; the `onKeyDown` that it is given sees every key before the field does. */
  readonly editableTagName: (props: { readonly onKeyDown?: EditableKeyHandler }) => null;
}

export interface Paste {
  readonly value: RichTextValue;
  readonly onChange: (value: RichTextValue) => void;
  readonly html?: string;
  readonly plainText?: string;
  readonly files?: readonly string[];
  readonly activeFormats: RichTextValue['activeFormats'];
}

/** A block's style, of which the text takes what concerns it. */
type TextStyle = TextStyleProps['style'] &
  Omit<ViewStyle, 'fontSize' | 'lineHeight'> & {
    readonly color?: string;
    readonly placeholderColor?: string;
    readonly [extra: string]: any;
  };

export interface RichTextViewProps extends ExchangeProps, KeyHandlers {
  readonly id?: string;
  readonly style?: TextStyle;
  readonly placeholder?: string;
  readonly placeholderTextColor?: string;
  readonly fontSize?: string | number;
  readonly lineHeight?: string | number;
  readonly fontFamily?: string;
  readonly fontWeight?: string;
  readonly fontStyle?: string;
  readonly textAlign?: string;
  readonly minWidth?: number;
  readonly maxWidth?: number;
  readonly containerWidth?: number;
  readonly selectionColor?: string;
  readonly accessibilityLabel?: string;
  /** What kind of text it is, as a screen reader says it. */
  readonly kind?: string;
  readonly deleteEnter?: boolean;
  readonly disableAutocorrection?: boolean;
  /** Also switches the trigger characters off. */
  readonly disableEditingMenu?: boolean;
  readonly disableSuggestions?: boolean;
  readonly blockIsSelected?: boolean;
  readonly __unstableMobileNoFocusOnMount?: boolean;
  readonly setRef?: (view: OrbikView | null) => void;
  readonly onPaste?: (paste: Paste) => void;
  readonly children?: (body: FieldBody) => ReactNode;
  /** Draws the button that offers suggestions in the block's toolbar. */
  readonly renderSuggestionsButton?: (options: readonly SuggestionOption[]) => ReactNode;
}

/** What the view reads from the stores and the phone. */
export interface RichTextViewData extends TextSettings {
  readonly formatTypes: readonly FormatType[];
  readonly colorScheme: ColorScheme;
  /** What a container wants its texts to look like. */
  readonly parentBlockStyles?: { readonly color?: string };
  readonly undo: () => void;
  readonly redo: () => void;
}

/** The names by which the text view knows formats. */
const nativeFormatNames: Readonly<Record<string, string>> = {
  'core/bold': 'bold',
  'core/italic': 'italic',
  'core/strikethrough': 'strikethrough',
  'core/text-color': 'mark',
};

const noop = () => {};

/** A field that edits one rich text in the host application's text view. */
export class RichTextView extends Component<
  RichTextViewProps & RichTextViewData,
  Partial<ContentSize>
> {
  override state: Partial<ContentSize> = { height: 0 };
  private readonly exchange = new Exchange(this.props, () => this.setState({}));
  private native: OrbikView | null = null;
  private customEditableOnKeyDown: EditableKeyHandler | undefined;

  private readonly EditableView: FieldBody['editableTagName'] = ({ onKeyDown }) => {
    this.customEditableOnKeyDown = onKeyDown;
    return null;
  };

  override componentDidMount() {
    const { blockIsSelected, __unstableMobileNoFocusOnMount } = this.props;
    if (blockIsSelected && !__unstableMobileNoFocusOnMount) this.takeFocus();
  }

  override shouldComponentUpdate(next: RichTextViewProps & RichTextViewData) {
    const { props } = this;
    this.exchange.update(
      next,
      getFontSize(next) !== getFontSize(props) ||
        next.style?.lineHeight !== props.style?.lineHeight,
    );
    return true;
  }

  override componentDidUpdate({ __unstableIsSelected: wasSelected = false }: RichTextViewProps) {
    const { __unstableIsSelected: isSelected = false } = this.props;
    if (isSelected && !wasSelected) this.takeFocus();
    // Who has touched another text since may be back in this one already.
    if (!isSelected && wasSelected && this.native?.isFocused()) this.native.blur();
  }

  override componentWillUnmount() {
    if (!this.native?.isFocused()) return;
    this.native.blur();
    // A phone's view tells of it only when nobody is there any more to hear it.
    if (this.native.isFocused()) this.onBlur({ nativeEvent: { text: '', eventCount: 0 } });
  }

  private takeFocus() {
    // Where a person has touched the text, the view knows best where the caret is.
    if (this.native?.isFocused()) return;
    this.exchange.prepareFocus();
    this.native?.focus();
  }

  private readonly setNative = (view: OrbikView | null) => {
    this.native = view;
    this.props.setRef?.(view);
  };

  private readonly onFocus = () => {
    noteFocus.gained(this.native!);
    this.exchange.onFocus();
  };

  private readonly onBlur: Exchange['onBlur'] = (event) => {
    noteFocus.lost(this.native!);
    this.exchange.onBlur(event);
  };

  private readonly onContentSizeChange = (size: ContentSize) => this.setState(size);

  private readonly onHistoryKey = (step: 'undo' | 'redo') => this.props[step]();

  private readonly onKeyDown = (event: KeyEvent) => {
    const { onEnter, onDelete } = this.props;
    handleKeyDown(event, this.exchange, {
      onEnter,
      onDelete,
      suggestions: this.getSuggestions(),
      customEditableOnKeyDown: this.customEditableOnKeyDown,
    });
  };

  private readonly onPaste = (event: PasteEvent) => {
    const { exchange } = this;
    const { onPaste, formatTypes } = this.props;
    const { pastedHtml, pastedText, files } = event.nativeEvent;
    const [html, plainText] = [pastedHtml ?? '', pastedText ?? ''];
    const value = exchange.createRecord();
    event.preventDefault();
    const link = richText.isCollapsed(value) ? undefined : toPastedLink(html, plainText);
    if (link && formatTypes.some(({ name }) => name === link.type))
      exchange.onFormatChange(richText.applyFormat(value, link));
    else
      onPaste?.({
        value,
        onChange: exchange.onFormatChange,
        html,
        plainText,
        files: files ?? [],
        activeFormats: exchange.activeFormats,
      });
  };

  private getSuggestions() {
    return getSuggestionOptions(this.props, async (triggerChar, show) => {
      const { start = 0, end = start } = this.exchange.getRecord();
      try {
        const name = await show();
        // The text may have changed in the meantime.
        const record = this.exchange.getRecord();
        const { length } = record.text;
        const selection = { start: Math.min(start, length), end: Math.min(end, length) };
        if (!name) return;
        const changed = richText.insert({ ...record, ...selection }, `${triggerChar}${name} `);
        this.exchange.onFormatChange(changed);
      } catch {
        // Nothing was picked.
      }
    });
  }

  /** On iOS a field with both limits is as wide as its text, until that comes near the limit. */
  private getWidth(): ViewStyle {
    const { minWidth, maxWidth } = this.props;
    if (!isIOS() || !minWidth || !maxWidth) return { maxWidth };
    const { width } = this.state;
    return { width: width !== undefined && maxWidth - width < 10 ? maxWidth : width };
  }

  private getActiveFormatNames(record: RichTextValue): readonly string[] {
    const isActive = ({ name }: FormatType) =>
      nativeFormatNames[name] && richText.getActiveFormat(record, name);
    return this.props.formatTypes.filter(isActive).map(({ name }) => nativeFormatNames[name]);
  }

  override render() {
    const { props, exchange } = this;
    const { style, children, baseGlobalStyles, disableEditingMenu = false } = props;
    const isSelected = props.__unstableIsSelected === true;
    const look = looks[props.colorScheme];
    const record = exchange.getRecord();
    const suggestions = this.getSuggestions();
    const box = style?.padding && style.backgroundColor ? style : undefined;
    return (
      <View
        style={{
          padding: box?.padding,
          backgroundColor: box?.backgroundColor,
          width: props.containerWidth,
        }}
      >
        {children?.({
          isSelected,
          value: record,
          onChange: exchange.onFormatChange,
          onFocus: noop,
          editableProps,
          editableTagName: this.EditableView,
        })}
        <OrbikView
          ref={this.setNative}
          id={props.id}
          text={exchange.getTextProperty(getLinkTextColor(props, look.linkColor))}
          style={[
            { backgroundColor: 'transparent' },
            style,
            this.getWidth(),
            { minHeight: this.state.height },
          ]}
          accessibilityLabel={props.accessibilityLabel}
          kind={props.kind}
          placeholder={props.placeholder}
          placeholderTextColor={getDrawableColor(
            style?.placeholderColor,
            props.placeholderTextColor,
            baseGlobalStyles?.color?.text,
            look.placeholderColor,
          )}
          color={getDrawableColor(
            style?.color,
            props.parentBlockStyles?.color,
            baseGlobalStyles?.color?.text,
            look.color,
          )}
          selectionColor={props.selectionColor}
          fontFamily={props.fontFamily ?? 'serif'}
          fontSize={getFontSize(props)}
          fontWeight={props.fontWeight}
          fontStyle={props.fontStyle}
          lineHeight={getLineHeight(props)}
          textAlign={props.textAlign}
          minWidth={props.minWidth}
          maxWidth={isIOS() ? props.maxWidth : undefined}
          blockUseDefaultFont={getBlockUseDefaultFont(props)}
          maxImagesWidth={200}
          blockType={{ tag: props.tagName ?? 'div' }}
          isMultiline={exchange.multilineTag !== undefined}
          activeFormats={this.getActiveFormatNames(record)}
          typingFormats={isSelected ? exchange.activeFormats : undefined}
          triggerKeyCodes={
            disableEditingMenu ? [] : suggestions.map(({ triggerChar }) => triggerChar)
          }
          deleteEnter={props.deleteEnter}
          disableEditingMenu={disableEditingMenu}
          disableAutocorrection={props.disableAutocorrection}
          onChange={exchange.onChangeFromOrbik}
          onSelectionChange={exchange.onSelectionChangeFromOrbik}
          onKeyDown={this.onKeyDown}
          onPaste={this.onPaste}
          onFocus={this.onFocus}
          onBlur={this.onBlur}
          onContentSizeChange={this.onContentSizeChange}
          onHistoryKey={this.onHistoryKey}
        />
        {isSelected && (
          <>
            <FormatEdit
              formatTypes={props.formatTypes}
              value={record}
              onChange={exchange.onFormatChange}
              onFocus={noop}
              forwardedRef={this.native}
            />
            {!props.disableSuggestions && props.renderSuggestionsButton?.(suggestions)}
          </>
        )}
      </View>
    );
  }
}

const editableProps = { style: {}, className: 'rich-text', onKeyDown: noop };

const looks = {
  light: { color: '#1a1a1a', linkColor: '#016087', placeholderColor: '#87a6bc' },
  dark: { color: '#fff', linkColor: '#5198d9', placeholderColor: '#646970' },
};
