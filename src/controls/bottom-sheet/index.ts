import { ColorCell } from '../colors/color-cell';
import { PickerCell } from '../picker/select-control';
import { CyclePickerCell } from '../rows/cycle-select-control';
import { LinkCell, LinkSuggestionItemCell } from '../rows/link-cells';
import { RadioCell } from '../rows/radio-cell';
import { RangeCell } from '../rows/range-cell';
import { SwitchCell } from '../rows/toggle-control';
import { BottomSheetView } from './bottom-sheet-view';
import { Cell } from './cell';
import { NavBar } from './nav-bar';
import { NavigationContainer, NavigationScreen } from './navigation';
import { getWidth } from './sheet-height';
import { SubSheet } from './sub-sheet';
import { Button } from './text-button';

/**
 * The sheet with all that stands in sheets. Rows that open a sheet themselves import
 * `BottomSheetView`, which knows none of them.
 */
export const BottomSheet = Object.assign(BottomSheetView, {
  Button,
  Cell,
  ColorCell,
  CyclePickerCell,
  LinkCell,
  LinkSuggestionItemCell,
  NavBar,
  NavigationContainer,
  NavigationScreen,
  PickerCell,
  RadioCell,
  RangeCell,
  SubSheet,
  SwitchCell,
  getWidth,
});
