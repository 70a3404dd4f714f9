export {
  BlockQuotation,
  Circle,
  G,
  HorizontalRule,
  Path,
  Polygon,
  Rect,
  SVG,
} from '@/controls/drawing';
export {
  ALIGNMENT_BREAKPOINTS,
  alignmentHelpers,
  WIDE_ALIGNMENTS,
} from './alignment/alignment';
export {
  ReadableContentView,
  type ReadableContentViewProps,
} from './alignment/readable-content-view';
export {
  convertUnitToMobile,
  getValueAndUnit,
  useConvertUnitToMobile,
} from './alignment/unit-conversion';
export { Button, type ButtonProps } from './button/button';
export { Icon, type IconProps, type IconSource } from './button/icon';
export { keepFocus } from './button/keep-focus';
export { Tooltip, type TooltipProps } from './button/tooltip';
export { Trelmark } from './button/trelmark';
export { Dropdown, type DropdownArgs, type DropdownProps } from './dropdown/dropdown';
export { useControlsInSight } from './keyboard-aware-list/controls-in-sight';
export { KeyboardAvoidingView } from './keyboard-aware-list/keyboard-avoiding-view';
export { KeyboardAwareFlatList } from './keyboard-aware-list/keyboard-aware-flat-list';
export type { KeyboardAwareFlatListProps } from './keyboard-aware-list/list-props';
export type { RowCellProps } from './keyboard-aware-list/rows';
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
export {
  BLOCK_STYLE_ATTRIBUTES,
  getBlockColors,
  getBlockPaddings,
  getBlockTypography,
  getMergedGlobalStyles,
  type MergedGlobalStyles,
} from './mobile-global-styles/block-styles';
export {
  GlobalStylesContext,
  useGlobalStyles,
  withGlobalStyles,
} from './mobile-global-styles/context';
export { useMobileGlobalStylesColors } from './mobile-global-styles/palette';
export { getMappedValues, parseStylesVariables } from './mobile-global-styles/references';
export {
  getColorsAndGradients,
  getGlobalStyles,
  normalizeFontSizes,
  type ThemeSettings,
} from './mobile-global-styles/theme-settings';
export { Notice, type NoticeProps } from './notice-banners/notice';
export { NoticeList } from './notice-banners/notice-list';
export { withNotices } from './notice-banners/with-notices';
export {
  createSlotFill,
  Fill,
  type FillProps,
  Slot,
  SlotFillProvider,
  type SlotProps,
} from './slot-fill/slot-fill';
export { Spinner, type SpinnerProps } from './toolbar/spinner';
export { Toolbar, ToolbarContext as __experimentalToolbarContext } from './toolbar/toolbar';
export {
  ToolbarButton,
  type ToolbarButtonProps,
  type ToolbarControl,
} from './toolbar/toolbar-button';
export { ToolbarGroup, type ToolbarGroupProps } from './toolbar/toolbar-group';
export { ToolbarItem } from './toolbar/toolbar-item';
export { speak, withSpokenMessages } from './wrappers/spoken-messages';
export { withFilters } from './wrappers/with-filters';
export { withFocusOutside } from './wrappers/with-focus-outside';
