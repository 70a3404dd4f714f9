// What plug-ins take from the controls' package in a web page: all that a phone has, and more. Names
// that both have are the phone's controls, but for those of toolbars: a page's have class names.

export { parseQuantityAndUnitFromRawValue as __experimentalParseQuantityAndUnitFromRawValue } from '@/controls';
export {
  applyValueToSides as __experimentalApplyValueToSides,
  BorderBoxControl as __experimentalBorderBoxControl,
  BoxControl as __experimentalBoxControl,
  ButtonGroup,
  CustomSelectControl,
  DuotonePicker,
  DuotoneSwatch,
  Flex,
  FlexItem,
  GradientPicker,
  MenuItem,
  NumberControl as __experimentalNumberControl,
  Panel,
  Placeholder,
  Popover,
  TabPanel,
  ToggleGroupControl as __experimentalToggleGroupControl,
  ToggleGroupControlOption as __experimentalToggleGroupControlOption,
  ToggleGroupControlOptionIcon as __experimentalToggleGroupControlOptionIcon,
  ToolsPanel as __experimentalToolsPanel,
  ToolsPanelItem as __experimentalToolsPanelItem,
  UnitControl as __experimentalUnitControl,
} from '@/page/controls';
export { Toolbar, ToolbarButton, ToolbarDropdownMenu, ToolbarGroup } from '@/page/toolbar';
export { isDefinedBorder as __experimentalIsDefinedBorder } from '@/styles';
export { useAutocompleteProps as __unstableUseAutocompleteProps } from '@/text/completion/autocomplete';
export * from './controls';
