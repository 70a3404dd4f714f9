import './controls.css';

export { BaseControl, Fieldset, type FieldsetProps } from './base-control';
export { BorderBoxControl } from './border-box-control';
export type { BorderValue } from './border-sides';
export { BoxControl, type BoxControlProps } from './box-control';
export { applyValueToSides, getFields, getSides } from './box-sides';
export { Button, ButtonGroup, type ButtonProps } from './button';
export { ColorPalette, type ColorPaletteProps } from './color-palette';
export { Dropdown, type DropdownProps } from './dropdown';
export { DuotonePicker, type DuotonePickerProps, DuotoneSwatch } from './duotone-picker';
export { Flex, FlexItem } from './flex';
export { GradientPicker, type GradientPickerProps } from './gradient-picker';
export { convertLength } from './lengths';
export { LinkButton } from './link-button';
export { Menu, MenuItem, type MenuItemProps } from './menu';
export { NumberControl, type NumberControlProps } from './number-control';
export { Panel, PanelBody } from './panel';
export { Placeholder } from './placeholder';
export { Popover, type PopoverProps } from './popover';
export { RangeControl } from './range-control';
export { CustomSelectControl, SelectControl } from './select-controls';
export { ColorIndicator } from './swatches';
export { TabPanel } from './tab-panel';
export { TextareaControl, TextControl, ToggleControl } from './text-controls';
export {
  ToggleGroupControl,
  ToggleGroupControlOption,
  ToggleGroupControlOptionIcon,
} from './toggle-group-control';
export {
  type ResetAllFilter,
  ToolsPanel,
  ToolsPanelItem,
  type ToolsPanelItemProps,
  type ToolsPanelProps,
  useResetAllFilter,
} from './tools-panel';
export { Tooltip } from './tooltip';
export { UnitControl, type UnitControlProps } from './unit-control';
