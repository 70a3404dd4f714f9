import { ColorCell } from '../colors/color-cell';
import { SwitchCell } from '../rows/toggle-control';
import { BottomSheetView } from './bottom-sheet-view';
import { Cell } from './cell';
import { NavBar } from './nav-bar';
import { NavigationContainer, NavigationScreen } from './navigation';
import { getWidth } from './sheet-height';
import { SubSheet } from './sub-sheet';

/**
 * The sheet with all that stands in sheets. Rows that open a sheet themselves import
 * `BottomSheetView`, which knows none of them.
 */
export const BottomSheet = Object.assign(BottomSheetView, {
  Cell,
  ColorCell,
  NavBar,
  NavigationContainer,
  NavigationScreen,
  SubSheet,
  SwitchCell,
  getWidth,
});
