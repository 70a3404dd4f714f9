import type { StyleProp, ViewStyle } from 'react-native';
import type { FormatList } from '@/content';

export interface TextSelection {
  readonly start: number;
  readonly end: number;
}

/** What the text view is to show. */
export interface OrbikTextProp {
  /** HTML in its root element. */
  readonly text: string;
  /**
   * The last event that the editor knows of. The text is taken when it is absent or, on Android,
   * higher than that of the view's own last event; otherwise the view is ahead and keeps its own.
   */
  readonly eventCount?: number;
  /** Where to put the caret, when the text is taken. */
  readonly selection?: TextSelection;
  readonly linkTextColor?: string;
  readonly tag?: string;
}

export interface TextEvent {
  readonly nativeEvent: { readonly text: string; readonly eventCount: number };
}

export const BACKSPACE = 8;
export const ENTER = 13;
export const DELETE = 46;

/** The names of the keys that the text view reports. Trigger characters come with their own code. */
export const KeyCodes: Readonly<Record<number, string>> = {
  [BACKSPACE]: 'Backspace',
  [ENTER]: 'Enter',
  27: 'Escape',
  37: 'ArrowLeft',
  38: 'ArrowUp',
  39: 'ArrowRight',
  40: 'ArrowDown',
  [DELETE]: 'Delete',
};

export interface KeyEvent {
  readonly keyCode: number;
  readonly shiftKey?: boolean;
  readonly defaultPrevented: boolean;
  preventDefault(): void;
  readonly nativeEvent: {
    readonly eventCount: number;
    readonly firedAfterTextChanged?: boolean;
  };
}

export interface PasteEvent {
  preventDefault(): void;
  /** A phone may write null for what wasn't pasted. */
  readonly nativeEvent: {
    readonly pastedText?: string | null;
    readonly pastedHtml?: string | null;
    /** Addresses of pasted files. */
    readonly files?: readonly string[] | null;
    /** None in a browser. */
    readonly eventCount?: number;
  };
}

export interface ContentSize {
  readonly width: number;
  readonly height: number;
}

export interface OrbikViewProps {
  readonly text: OrbikTextProp;
  readonly style?: StyleProp<ViewStyle>;
  readonly id?: string;
  readonly accessibilityLabel?: string;
  readonly accessibilityHint?: string;
  readonly placeholder?: string;
  readonly placeholderTextColor?: string;
  readonly color?: string;
  readonly selectionColor?: string;
  readonly fontFamily?: string;
  readonly fontSize?: number;
  readonly fontWeight?: string;
  readonly fontStyle?: string;
  /** A multiple of the font size. */
  readonly lineHeight?: number;
  readonly textAlign?: string;
  readonly minWidth?: number;
  readonly maxWidth?: number;
  /** iOS only: headings and preformatted text in the font that the phone has for them. */
  readonly blockUseDefaultFont?: boolean;
  readonly maxImagesWidth?: number;
  readonly blockType?: { readonly tag?: string };
  readonly isMultiline?: boolean;
  /** Short names ("bold") of the formats that text typed at the caret gets. */
  readonly activeFormats?: readonly string[];
  /** Characters that the view reports as keys and doesn't type. */
  readonly triggerKeyCodes?: readonly string[];
  /** The line break that Enter typed is taken out again. */
  readonly deleteEnter?: boolean;
  readonly disableEditingMenu?: boolean;
  readonly disableAutocorrection?: boolean;

  readonly onChange?: (event: TextEvent) => void;
  readonly onSelectionChange?: (start: number, end: number, text: string, event: TextEvent) => void;
  readonly onKeyDown?: (event: KeyEvent) => void;
  readonly onPaste?: (event: PasteEvent) => void;
  readonly onFocus?: () => void;
  readonly onBlur?: (event: TextEvent) => void;
  readonly onContentSizeChange?: (size: ContentSize) => void;

  /**
   * In a browser only: how a screen reader calls the text, whose content it reads by itself.
   * `accessibilityLabel` comes first; on a phone that would be read in the content's place.
   */
  readonly kind?: string;
  /** In a browser only: the whole records behind `activeFormats`. */
  readonly typingFormats?: FormatList;
  /** In a browser only: the keys for undoing and redoing, which phones lack. */
  readonly onHistoryKey?: (step: 'undo' | 'redo') => void;
}

/** What a reference to the text view offers, on a phone and in a browser. */
export interface OrbikViewInstance {
  readonly props: OrbikViewProps;
  focus(): void;
  blur(): void;
  isFocused(): boolean;
}
