// The host application's text view under its native name. The phone kit reads the types below while
// it bundles, so they stand here in full, and the file's name is the one that it looks for.
import {
  type CodegenTypes,
  type ColorValue,
  codegenNativeCommands,
  codegenNativeComponent,
  type HostComponent,
  type ViewProps,
} from 'react-native';

type TextChange = Readonly<{
  text: string;
  eventCount: CodegenTypes.Int32;
}>;

export interface NativeProps extends ViewProps {
  /**
   * The record `OrbikTextProp` of `properties.ts`. A generated view gets it whole: it would write 0
   * for an absent count, and the start of the text for an absent selection.
   */
  text: CodegenTypes.UnsafeMixed;
  placeholder?: string;
  placeholderTextColor?: ColorValue;
  color?: ColorValue;
  selectionColor?: ColorValue;
  fontFamily?: string;
  fontSize?: CodegenTypes.Float;
  fontWeight?: string;
  fontStyle?: string;
  lineHeight?: CodegenTypes.Float;
  textAlign?: string;
  minWidth?: CodegenTypes.Float;
  maxWidth?: CodegenTypes.Float;
  blockUseDefaultFont?: boolean;
  maxImagesWidth?: CodegenTypes.Float;
  blockType?: Readonly<{ tag?: string }>;
  isMultiline?: boolean;
  activeFormats?: ReadonlyArray<string>;
  triggerKeyCodes?: ReadonlyArray<string>;
  deleteEnter?: boolean;
  disableEditingMenu?: boolean;
  disableAutocorrection?: boolean;

  onChange?: CodegenTypes.BubblingEventHandler<TextChange>;
  onKeyDown?: CodegenTypes.BubblingEventHandler<
    Readonly<{
      keyCode: CodegenTypes.Int32;
      shiftKey?: boolean;
      eventCount: CodegenTypes.Int32;
      /** Always false. */
      firedAfterTextChanged?: boolean;
    }>
  >;
  onSelectionChange?: CodegenTypes.DirectEventHandler<
    Readonly<{
      selection: Readonly<{ start: CodegenTypes.Int32; end: CodegenTypes.Int32 }>;
      text: string;
      eventCount: CodegenTypes.Int32;
    }>
  >;
  onPaste?: CodegenTypes.DirectEventHandler<
    Readonly<{
      pastedText?: string;
      pastedHtml?: string;
      files?: string[];
      eventCount: CodegenTypes.Int32;
    }>
  >;
  onContentSizeChange?: CodegenTypes.DirectEventHandler<
    Readonly<{ contentSize: Readonly<{ width: CodegenTypes.Float; height: CodegenTypes.Float }> }>
  >;
}

interface NativeCommands {
  focus: (view: React.ElementRef<HostComponent<NativeProps>>) => void;
  blur: (view: React.ElementRef<HostComponent<NativeProps>>) => void;
}

export const Commands = codegenNativeCommands<NativeCommands>({
  supportedCommands: ['focus', 'blur'],
});

export default codegenNativeComponent<NativeProps>('OrbikView') as HostComponent<NativeProps>;
