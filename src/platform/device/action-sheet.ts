import { showDialog } from './dialog';

/** A choice between options. Positions are counted from 0. */
export interface ActionSheet {
  readonly title?: string;
  readonly message?: string;
  readonly options: readonly string[];
  /** Position of the option that leaving the sheet stands for. */
  readonly cancelButtonIndex: number;
  readonly destructiveButtonIndex?: number;
  readonly disabledButtonIndices?: readonly number[];
  /** On an iPad: it stands beside what was touched last, not in the middle. */
  readonly pointsToTouch?: boolean;
}

/** Gives the position of the chosen option. */
export async function showActionSheet(sheet: ActionSheet): Promise<number> {
  const { title, message, options, cancelButtonIndex, disabledButtonIndices } = sheet;
  const { button } = await showDialog({
    title,
    message,
    buttons: options.map((label, index) => ({
      label,
      isDestructive: index === sheet.destructiveButtonIndex,
      isDisabled: disabledButtonIndices?.includes(index),
    })),
    cancelIndex: cancelButtonIndex,
  });
  return button;
}
