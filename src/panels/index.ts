export { installBlockPanels } from './block-panels';
export { BlockSettingsButton, blockSettingsScreens } from './block-settings';
export { BlockStyles, type BlockStylesProps } from './block-styles';
export { BottomSheetSettings } from './bottom-sheet-settings';
export * from './color-gates';
export { ColorPanel, type ColorPanelProps } from './color-panel';
export {
  PanelColorGradientSettings as __experimentalPanelColorGradientSettings,
  PanelColorSettings,
} from './color-rows';
export { ContrastChecker, type ContrastCheckerProps } from './contrast-checker';
export { type FocalPointParams, FocalPointSettingsPanel } from './focal-point-panel';
export { FontSizePicker } from './font-size-picker';
export {
  InspectorAdvancedControls,
  InspectorControls,
  type InspectorControlsProps,
} from './inspector-controls';
export type { ImageLinkRoute } from './links/image-link-destinations';
export { LinkPicker, type LinkPickerProps, type PickedLink } from './links/link-picker';
export {
  LinkPickerScreen,
  type LinkRoute,
  useLinkNavigation,
  useLinkRoute,
} from './links/link-picker-screen';
export {
  type LinkAttributes,
  LinkSettings,
  type LinkSettingsOptions,
  type LinkSettingsProps,
} from './links/link-settings';
export {
  LinkSettingsNavigation,
  type LinkSettingsNavigationProps,
  LinkSettingsScreen,
  type LinkSettingsScreenProps,
} from './links/link-settings-navigation';
export { useCopiedLink } from './links/use-copied-link';
export { useTrial } from './trial';
export { LineHeightControl } from './typography-panel';
