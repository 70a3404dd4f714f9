// What the block editor's `privateApis` holds.

export { BlockEditorProvider as ExperimentalBlockEditorProvider } from '@/canvas';
export { useHasColorPanel } from '@/panels/color-gates';
export { ColorPanel } from '@/panels/color-panel';
export { cleanEmptyObject } from '@/styles';
export {
  areGlobalStyleConfigsEqual,
  getBlockCSSSelector,
  SiteStylesContext as GlobalStylesContext,
  useGlobalSetting,
  useGlobalStyle,
  useGlobalStylesOutput,
  useGlobalStylesOutputWithConfig,
  useGlobalStylesReset,
} from '@/styles/sheet';
export { useSettingsForBlockElement } from '@/styles/theme/block-style-settings';
