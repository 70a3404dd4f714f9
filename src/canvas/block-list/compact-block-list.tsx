import { memo } from 'react';
import { View } from 'react-native';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { BlockBody } from '../block/block-body';
import {
  type BlockListLook,
  type Surroundings,
  useEnclosingBlockWidth,
  useSurroundings,
} from '../block/surroundings';
import { useShownBlock } from '../block/use-shown-block';
import type { BlockListProps } from './block-list';
import { useSelectionInside } from './list-state';

interface BlockWrapperProps {
  readonly clientId: string;
  readonly surroundings: Surroundings;
  readonly blockWidth: number;
}

/** A block without a row of its own. It isn't measured. */
const BlockWrapper = memo(function BlockWrapper(props: BlockWrapperProps) {
  const { clientId, surroundings, blockWidth } = props;
  const block = useShownBlock(clientId);
  const { marginHorizontal } = surroundings;
  return block && <BlockBody {...{ block, blockWidth, surroundings, marginHorizontal }} />;
});

/** The blocks of a container one after the other, and nothing else. */
export function CompactBlockList({
  rootClientId,
  marginHorizontal,
  marginVertical,
  blockWidth,
}: BlockListLook & Pick<BlockListProps, 'blockWidth'>) {
  const enclosing = useEnclosingBlockWidth();
  const clientIds = useSelect(
    (select) => select(blockEditorStore).getBlockOrder(rootClientId),
    [rootClientId],
  );
  const { takesTouches } = useSelectionInside(rootClientId);
  const surroundings = useSurroundings({
    rootClientId,
    marginHorizontal,
    marginVertical,
    isStackedHorizontally: false,
  });
  return (
    <View
      pointerEvents={takesTouches ? 'auto' : 'none'}
      style={{
        marginHorizontal: -surroundings.marginHorizontal,
        marginVertical: -surroundings.marginVertical,
      }}
      testID="block-list-wrapper"
    >
      {clientIds.map((clientId) => (
        <BlockWrapper
          key={clientId}
          blockWidth={blockWidth ?? enclosing}
          clientId={clientId}
          surroundings={surroundings}
        />
      ))}
    </View>
  );
}
