import { View, type ViewStyle } from 'react-native';
import { BlockControls, BlockVerticalAlignmentToolbar } from '@/canvas';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { createStyles } from '@/platform/device';

/** What the view of a column shows of the row that it stands in, and whether it holds blocks. */
export const useColumnPlace = (clientId: string) =>
  useSelect(
    (select) => {
      const { getBlockCount, getBlockRootClientId, isBlockSelected, getBlockAttributes } =
        select(blockEditorStore);
      const row = getBlockRootClientId(clientId) ?? '';
      return {
        isEmpty: !getBlockCount(clientId),
        isRowSelected: isBlockSelected(row),
        rowAlignment: getBlockAttributes(row)?.verticalAlignment as string | undefined,
      };
    },
    [clientId],
  );

interface EmptyColumnProps {
  /** The canvas frames the blocks of a selected row itself. */
  readonly isRowSelected: boolean;
  readonly size: ViewStyle | undefined;
}

/** Stands for a column without blocks until it is selected. */
export function EmptyColumn({ isRowSelected, size }: EmptyColumnProps) {
  const styles = useStyles();
  return <View style={[styles.empty, isRowSelected && styles.withoutFrame, size]} />;
}

interface ColumnAlignmentProps {
  readonly value?: string;
  readonly onChange: (alignment?: string) => void;
}

/** The toolbar's buttons for how high the content of a column, or of all in a row, stands. */
export const ColumnAlignment = (props: ColumnAlignmentProps) => (
  <BlockControls>
    <BlockVerticalAlignmentToolbar {...props} isCollapsed={false} />
  </BlockControls>
);

const useStyles = createStyles((colors) => ({
  empty: {
    flexGrow: 1,
    minHeight: 48,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 4,
    borderColor: colors.rule,
  },
  withoutFrame: { borderColor: 'transparent' },
}));
