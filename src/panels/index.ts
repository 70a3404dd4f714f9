export { installBlockPanels } from './block-panels';
export { BlockSettingsButton, blockSettingsScreens } from './block-settings';
export { BottomSheetSettings } from './bottom-sheet-settings';
export { FontSizePicker } from './font-size-picker';
export {
  InspectorAdvancedControls,
  InspectorControls,
  type InspectorControlsProps,
} from './inspector-controls';
export { LineHeightControl } from './typography-panel';
