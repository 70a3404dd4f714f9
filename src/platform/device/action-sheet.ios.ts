import { ActionSheetIOS } from 'react-native';
import type { ActionSheet } from './action-sheet';

export const showActionSheet = (sheet: ActionSheet): Promise<number> =>
  new Promise((resolve) =>
    ActionSheetIOS.showActionSheetWithOptions(
      {
        ...sheet,
        options: [...sheet.options],
        disabledButtonIndices: sheet.disabledButtonIndices && [...sheet.disabledButtonIndices],
      },
      resolve,
    ),
  );
