export { BlockSettingsButton, blockSettingsScreens } from './block-settings';
export { BottomSheetSettings } from './bottom-sheet-settings';
export {
  InspectorAdvancedControls,
  InspectorControls,
  type InspectorControlsProps,
} from './inspector-controls';
