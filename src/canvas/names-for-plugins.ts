// What plug-ins take from the block editor, whichever folder it stands in here, under the names by
// which they know it.

export { __experimentalGetMatchingVariation } from '@/content';
export {
  BlockContextProvider,
  blockEditorStore as store,
  RecursionProvider as __experimentalRecursionProvider,
  SETTINGS_DEFAULTS,
  storeConfig,
  useBlockEditContext,
  useHasRecursion as __experimentalUseHasRecursion,
  useSetting,
} from '@/document';
export { BlockVariationPicker, Inserter } from '@/inserter';
export {
  MEDIA_TYPE_ANY,
  MEDIA_TYPE_AUDIO,
  MEDIA_TYPE_IMAGE,
  MEDIA_TYPE_VIDEO,
  MEDIA_UPLOAD_STATE_FAILED,
  MEDIA_UPLOAD_STATE_RESET,
  MEDIA_UPLOAD_STATE_SUCCEEDED,
  MEDIA_UPLOAD_STATE_UPLOADING,
  MediaPlaceholder,
  MediaUpload,
  MediaUploadProgress,
  VIDEO_ASPECT_RATIO,
  VideoPlayer,
} from '@/media';
export {
  __experimentalPanelColorGradientSettings,
  BlockSettingsButton,
  BlockStyles,
  BottomSheetSettings,
  blockSettingsScreens,
  ContrastChecker,
  FontSizePicker,
  InspectorAdvancedControls,
  InspectorControls,
  LineHeightControl,
  PanelColorSettings,
} from '@/panels';
export { useCachedTruthy } from '@/platform';
export {
  __experimentalGetElementClassName,
  __experimentalGetGradientClass,
  __experimentalGetGradientObjectByGradientValue,
  __experimentalUseGradient,
  createCustomColorsHOC,
  getBorderClassesAndStyles as __experimentalGetBorderClassesAndStyles,
  getColorClassesAndStyles as __experimentalGetColorClassesAndStyles,
  getColorClassName,
  getColorObjectByAttributeValues,
  getColorObjectByColorValue,
  getCustomValueFromPreset,
  getFontSize,
  getFontSizeClass,
  getFontSizeObjectByValue,
  getGradientSlugByValue,
  getGradientValueBySlug,
  getPxFromCssUnit,
  getSpacingClassesAndStyles as __experimentalGetSpacingClassesAndStyles,
  getSpacingPresetCssVar,
  isValueSpacingPreset,
  transformStyles,
  useBorderProps as __experimentalUseBorderProps,
  useColorProps as __experimentalUseColorProps,
  useMultipleOriginColorsAndGradients,
  withColors,
  withFontSizes,
  withGradient,
} from '@/styles';
export { BlockCaption, Caption, URLInput } from '@/text';
