export { getAnchorField } from './anchor-field';
export { installBlockPanels } from './block-panels';
export { BlockSettingsButton } from './block-settings-button';
export { BlockSheet } from './block-sheet';
export { BlockStyles } from './block-styles';
export { BottomSheetSettings, type BottomSheetSettingsProps } from './bottom-sheet-settings';
export { offersColor, useHasColorPanel } from './color-gates';
export { decodePreset, encodePreset } from './color-references';
export { PanelColorGradientSettings } from './color-rows';
export { getContrastAdvice } from './contrast';
export { ContrastChecker } from './contrast-checker';
export { FocalPointSettingsPanel } from './focal-point-panel';
export { InspectorControls, type InspectorGroup } from './inspector-controls';
export { LinkPickerScreen, useLinkNavigation, usePickedLink } from './links/link-picker-screen';
export type { LinkAttributes, LinkSettingsOptions } from './links/link-settings';
export { LinkSettingsNavigation, LinkSettingsScreen } from './links/link-settings-navigation';
export {
  type FocalPointParams,
  type SettingsScreens,
  useSettingsNavigation,
  useSettingsRoute,
} from './settings-screens';
export { useTrial } from './trial';
