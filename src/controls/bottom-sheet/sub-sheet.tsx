import { Children, type ReactNode, useContext, useEffect } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { createSlotFill } from '../slot-fill/slot-fill';
import { BottomSheetContext } from './sheet-context';

const screenName = 'BottomSheetSubSheet';
const { Fill, Slot } = createSlotFill(screenName);

export interface SubSheetProps {
  /** The page, drawn on the sheet's shared screen. */
  readonly children?: ReactNode;
  /** The row that stays among the settings and opens the page. */
  readonly navigationButton: ReactNode;
  readonly showSheet: boolean;

  // For plug-ins alone.
  readonly isFullScreen?: boolean;
}

/** A page of one setting. Its row navigates to the screen `SubSheet.screenName` and sets `showSheet`. */
export function SubSheet(props: SubSheetProps) {
  const { children, navigationButton, showSheet, isFullScreen = false } = props;
  const { setIsFullScreen } = useContext(BottomSheetContext);
  useEffect(() => {
    if (showSheet) setIsFullScreen(isFullScreen);
  }, [showSheet, isFullScreen, setIsFullScreen]);
  return (
    <>
      {showSheet && (
        <Fill>
          <SafeAreaView edges={['left', 'right']}>{children}</SafeAreaView>
        </Fill>
      )}
      {Children.count(children) > 0 && navigationButton}
    </>
  );
}

SubSheet.screenName = screenName;
/** Where the page stands that was opened last; one that was left may still be fading out. */
SubSheet.Slot = () => <Slot>{(pages) => pages.at(-1)}</Slot>;
