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
export { FontSizePicker } from './font-size-picker';
export {
  InspectorAdvancedControls,
  InspectorControls,
  type InspectorControlsProps,
} from './inspector-controls';
export { LineHeightControl } from './typography-panel';
