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
export { Button, type ButtonProps } from './button/button';
export { Icon, type IconProps, type IconSource } from './button/icon';
export { keepFocus } from './button/keep-focus';
export { Tooltip, type TooltipProps } from './button/tooltip';
export { Trelmark } from './button/trelmark';
export { Dropdown, type DropdownArgs, type DropdownProps } from './dropdown/dropdown';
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
