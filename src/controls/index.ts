export { Circle, G, Path, Polygon, Rect, SVG } from '@/icons';
export {
  hasSplitBorders as __experimentalHasSplitBorders,
  useMobileGlobalStylesColors,
  WIDE_ALIGNMENTS,
} from '@/styles';
export {
  convertUnitToMobile,
  GlobalStylesContext,
  getBlockColors,
  getBlockTypography,
  getColorsAndGradients,
  getGlobalStyles,
  getMergedGlobalStyles,
  getValueAndUnit,
  parseStylesVariables,
  useConvertUnitToMobile,
  useGlobalStyles,
  withGlobalStyles,
} from '@/styles/phone';
export { BottomSheet } from './bottom-sheet';
export type { BottomSheetProps } from './bottom-sheet/bottom-sheet-view';
export type { CellProps } from './bottom-sheet/cell';
export { PageRow, type PageRowProps } from './bottom-sheet/page-row';
export { RowArrow } from './bottom-sheet/row-arrow';
export {
  BottomSheetConsumer,
  BottomSheetContext,
  type BottomSheetContextValue,
  BottomSheetProvider,
  type SheetListProps,
} from './bottom-sheet/sheet-context';
export { Button, type ButtonProps } from './button/button';
export { getChoiceProps } from './button/choice-props';
export { Icon, type IconProps, type IconSource } from './button/icon';
export { isInText, keepFocus, keepFocusBesideTexts } from './button/keep-focus';
export { Tooltip, type TooltipProps } from './button/tooltip';
export { Trelmark } from './button/trelmark';
export { ColorCell as ColorControl, type ColorCellProps } from './colors/color-cell';
export type { ColorSettingsParams, ColorSettingsProps } from './colors/color-choice';
export { ColorIndicator, type ColorIndicatorProps } from './colors/color-indicator';
export { ColorPalette, type ColorPaletteProps } from './colors/color-palette';
export { ColorPicker, type ColorPickerProps } from './colors/color-picker';
export { ColorSettings } from './colors/color-settings';
export { Gradient, type GradientProps } from './colors/gradient';
export { colorsUtils } from './colors/solid-or-gradient';
export { Dropdown, type DropdownArgs, type DropdownProps } from './dropdown/dropdown';
export {
  DropdownMenu,
  DropdownMenu as ToolbarDropdownMenu,
  type DropdownMenuProps,
  type MenuControl,
} from './dropdown/dropdown-menu';
export { useControlsInSight } from './keyboard-aware-list/controls-in-sight';
export { KeyboardAvoidingView } from './keyboard-aware-list/keyboard-avoiding-view';
export { KeyboardAwareFlatList } from './keyboard-aware-list/keyboard-aware-flat-list';
export type { KeyboardAwareFlatListProps } from './keyboard-aware-list/list-props';
export type { RowPositions } from './keyboard-aware-list/row-positions';
export type { RowCellProps } from './keyboard-aware-list/rows';
export type { ScrollArea } from './keyboard-aware-list/scroll-area';
export * from './keyboard-shortcuts/key-codes';
export {
  ALT,
  COMMAND,
  CTRL,
  displayShortcut,
  displayShortcutList,
  isAppleOS,
  isKeyboardEvent,
  modifiers,
  rawShortcut,
  SHIFT,
  type ShortcutEvent,
  shortcutAriaLabel,
} from './keyboard-shortcuts/shortcuts';
export { type DragOptions, useDrag } from './motion/drag';
export { easeOut, isMotionReduced } from './motion/ease-out';
export { ownTouches } from './motion/own-touches';
export { Notice, type NoticeProps } from './notice-banners/notice';
export { NoticeList } from './notice-banners/notice-list';
export { withNotices } from './notice-banners/with-notices';
export { type ActionMenu, type MenuAction, useActionMenu } from './picker/action-menu';
export { Picker, type PickerInstance, type PickerOption, type PickerProps } from './picker/picker';
export { SearchControl } from './picker/search-control';
export {
  PickerCell,
  type PickerCellProps,
  SelectControl,
  type SelectControlProps,
} from './picker/select-control';
export { QueryControls, type QueryControlsProps } from './query/query-controls';
export { buildTermsTree, type Term, type TermNode } from './query/terms-tree';
export {
  CategorySelect,
  type CategorySelectProps,
  TreeSelect,
  type TreeSelectProps,
} from './query/tree-select';
export {
  BaseControl,
  type BaseControlProps,
  TextareaControl,
  type TextareaControlProps,
} from './rows/base-control';
export {
  CSS_UNITS,
  type CSSUnit,
  filterUnitsWithSettings,
  useCustomUnits as __experimentalUseCustomUnits,
} from './rows/css-units';
export {
  CyclePickerCell,
  type CyclePickerCellProps,
  CycleSelectControl,
  type CycleSelectControlProps,
} from './rows/cycle-select-control';
export { FontSizePicker, type FontSizePickerProps } from './rows/font-size-picker';
export {
  FooterMessageControl,
  type FooterMessageControlProps,
  FooterMessageLink,
} from './rows/footer-message';
export type { LinkCellProps, OfferedLink } from './rows/link-cells';
export { type PanelAction, PanelActions, PanelBody } from './rows/panel';
export {
  RadioCell,
  type RadioCellProps,
  RadioControl,
  type RadioControlProps,
} from './rows/radio-cell';
export { RangeCell, type RangeCellProps } from './rows/range-cell';
export { RangeControl, type RangeControlProps } from './rows/range-control';
export {
  BottomSheetSelectControl,
  type BottomSheetSelectControlProps,
  type SelectOption,
} from './rows/select-page';
export { SettledContext, useSettled } from './rows/settled';
export { StepperCell, type StepperCellProps } from './rows/stepper-cell';
export { TextControl, type TextControlProps } from './rows/text-control';
export { BottomSheetTextControl, type BottomSheetTextControlProps } from './rows/text-page';
export { ToggleControl, type ToggleControlProps } from './rows/toggle-control';
export { UnitControl, type UnitControlProps } from './rows/unit-control';
export { SandBox, type SandBoxProps } from './sandbox/sandbox';
export { ScrollingRow, type ScrollingRowProps } from './scrolling-row/scrolling-row';
export {
  SegmentedControl,
  SegmentedControl as SegmentedControls,
  type SegmentedControlProps,
} from './segmented-control/segmented-control';
export { BlockQuotation, type BlockQuotationProps } from './shapes/block-quotation';
export { HorizontalRule, type HorizontalRuleProps } from './shapes/horizontal-rule';
export { ResizableBox, type ResizableBoxProps } from './shapes/resizable-box';
export {
  createSlotFill,
  Fill,
  type FillProps,
  Slot,
  SlotFillProvider,
  type SlotProps,
} from './slot-fill/slot-fill';
export { ExternalLink, type ExternalLinkProps } from './texts/external-link';
export { COLORS, rgba } from './texts/palette';
export { Text as __experimentalText } from './texts/text';
export { Spinner, type SpinnerProps } from './toolbar/spinner';
export { Toolbar, ToolbarContext as __experimentalToolbarContext } from './toolbar/toolbar';
export {
  ToolbarButton,
  type ToolbarButtonProps,
  type ToolbarControl,
} from './toolbar/toolbar-button';
export { ToolbarGroup, type ToolbarGroupProps } from './toolbar/toolbar-group';
export { ToolbarItem } from './toolbar/toolbar-item';
export { Disabled } from './wrappers/disabled';
export { speak, withSpokenMessages } from './wrappers/spoken-messages';
export { withConstrainedTabbing } from './wrappers/with-constrained-tabbing';
export { withFallbackStyles } from './wrappers/with-fallback-styles';
export { withFilters } from './wrappers/with-filters';
export { withFocusOutside } from './wrappers/with-focus-outside';
export { FocusReturnProvider, withFocusReturn } from './wrappers/with-focus-return';
