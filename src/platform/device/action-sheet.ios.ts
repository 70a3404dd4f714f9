import { ActionSheetIOS } from 'react-native';
import type { ActionSheet } from './action-sheet';
import { closeWithPost } from './close-with-post';

/** The phone's own sheet. Closed from here it gives no answer. */
export const showActionSheet = (sheet: ActionSheet): Promise<number> =>
  new Promise((resolve) => {
    const leavePost = closeWithPost(() => {
      ActionSheetIOS.dismissActionSheet();
      resolve(sheet.cancelButtonIndex);
    });
    ActionSheetIOS.showActionSheetWithOptions(
      {
        ...sheet,
        options: [...sheet.options],
        disabledButtonIndices: sheet.disabledButtonIndices && [...sheet.disabledButtonIndices],
      },
      (chosen) => {
        leavePost();
        resolve(chosen);
      },
    );
  });
