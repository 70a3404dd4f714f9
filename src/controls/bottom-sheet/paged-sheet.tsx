import { StyleSheet } from 'react-native';
import { type BottomSheetProps, BottomSheetView } from './bottom-sheet-view';
import { NavigationContainer, type NavigationContainerProps } from './navigation';

export interface PagedSheetProps extends Omit<BottomSheetProps, 'hasNavigation' | 'children'> {
  /** A `BottomSheet.NavigationScreen` for each page; the sheet opens with the first. */
  readonly children: NavigationContainerProps['children'];
}

/**
 * A sheet whose rows may lead to further pages. These reach from edge to edge: their rows stand in a
 * `PanelBody`, and a way back in a `BottomSheet.NavBar`.
 */
export const PagedSheet = ({ children, ...sheet }: PagedSheetProps) => (
  <BottomSheetView contentStyle={styles.edgeToEdge} hasNavigation hideHeader {...sheet}>
    <NavigationContainer animate main>
      {children}
    </NavigationContainer>
  </BottomSheetView>
);

const styles = StyleSheet.create({ edgeToEdge: { paddingHorizontal: 0 } });
