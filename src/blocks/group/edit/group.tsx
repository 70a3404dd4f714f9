import { useCallback } from 'react';
import { View } from 'react-native';
import { type EditProps, InnerBlocks } from '@/canvas';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { createStyles } from '@/platform/device';
import { getBoxStyle, getInnerWidth } from '../../edit/block-look';
import type { GroupAttributes } from '../saved-form';

export function GroupEdit(props: EditProps<GroupAttributes>) {
  const { clientId, attributes, isSelected, style, blockWidth } = props;
  const isFullWidth = attributes.align === 'full';
  const { isEmpty, isLastInnerBlockSelected } = useSelect(
    (select) => {
      const { getBlockCount, hasSelectedInnerBlock, getBlockIndex, getSelectedBlockClientId } =
        select(blockEditorStore);
      const count = getBlockCount(clientId);
      return {
        isEmpty: count === 0,
        isLastInnerBlockSelected:
          hasSelectedInnerBlock(clientId, true) &&
          getBlockIndex(getSelectedBlockClientId()!) === count - 1,
      };
    },
    [clientId],
  );
  const styles = useStyles();
  const renderAppender = useCallback(() => {
    const margin = isEmpty ? (isFullWidth ? 20 : 8) : isFullWidth ? 12 : 0;
    return (
      <View style={{ marginHorizontal: margin }}>
        <InnerBlocks.ButtonBlockAppender />
      </View>
    );
  }, [isEmpty, isFullWidth]);

  if (isEmpty && !isSelected) return <View style={styles.placeholder} />;
  const hasGround = Boolean(style.backgroundColor);
  return (
    <View
      style={[
        isSelected && !isEmpty && styles.selected,
        getBoxStyle(style),
        hasGround && isSelected && !isEmpty && styles.roomForControls,
        hasGround && isLastInnerBlockSelected && styles.noRoom,
      ]}
    >
      <InnerBlocks
        blockWidth={getInnerWidth(blockWidth, style)}
        parentWidth={blockWidth}
        renderAppender={isSelected && renderAppender}
      />
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  placeholder: {
    marginVertical: 5,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 4,
    borderColor: colors.rule,
  },
  selected: { marginBottom: 16 },
  roomForControls: { paddingBottom: 24 },
  noRoom: { paddingBottom: 0 },
}));
