// What plug-ins take from the block editor's package in a web page: all that a phone has, and more.

export {
  LayoutStyle,
  useBlockElement as __unstableUseBlockElement,
  useBlockRef as __unstableUseBlockRef,
  useLayoutClasses as __experimentaluseLayoutClasses,
  useLayoutStyles as __experimentaluseLayoutStyles,
} from '@/page';
export {
  useCustomSides as __experimentalUseCustomSides,
  useIsDimensionsSupportValid,
} from '@/page/supports/custom-sides';
export { getGapCSSValue as __experimentalGetGapCSSValue } from '@/styles';
export * from './block-editor';
export { pageBlockEditorApis as privateApis } from './page-private-apis';
