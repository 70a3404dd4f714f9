export { showActionSheet } from './action-sheet';
export { readClipboard, writeClipboard } from './clipboard';
export { closeWithPost } from './close-with-post';
export {
  type ColorScheme,
  type ColorSchemeProps,
  type GetStylesFromColorScheme,
  getPreferredColorScheme,
  setPreferredColorScheme,
  usePreferredColorScheme,
  usePreferredColorSchemeStyle,
  withPreferredColorScheme,
} from './color-scheme';
export {
  type ColorName,
  type Colors,
  colors,
  createStyles,
  getDrawableColor,
  useColors,
} from './colors';
export { DeviceRoot, getRootInsets, onRootInsetsChange } from './device-root';
export { afterTouch, endTouch, onTouch, type Place } from './finger';
export { dismissKeyboard, onKeyboard } from './keyboard';
export { getKeyboardHeight, type KeyboardSpace, useKeyboardSpace } from './keyboard-space';
export { getNativeHandle } from './native-handle';
export { openURL } from './open-url';
export { choosePhone, fonts, getPhone, isAndroid, isIOS, type Phone, usePhone } from './phone';
export { showAlert, showTextPrompt } from './prompts';
export { ReadingDirection } from './reading-direction';
export { announce, isScreenReaderEnabled, onScreenReaderChange } from './screen-reader';
export { type MeasuredSize, useResizeObserver } from './size-observer';
export { storage } from './storage';
export { createListeners, type Subscription } from './subscription';
export {
  blurFocusedText,
  borrowKeyboard,
  isTextFocused,
  noteFocus,
  onTextFocusChange,
  useBorrowedKeyboard,
} from './text-focus';
export { growingTextInput, plainTextInput } from './text-input';
export { Touchable, type TouchableProps } from './touchable';
export { useScreenReaderState } from './use-screen-reader-state';
