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
import { useSelectionInside } from './list-state';

interface BlockWrapperProps {
  readonly clientId: string;
  readonly surroundings: Surroundings;
}

/** A block without a row of its own. It isn't measured, and counts as wide as the block around it. */
const BlockWrapper = memo(function BlockWrapper(props: BlockWrapperProps) {
  const { clientId, surroundings } = props;
  const block = useShownBlock(clientId);
  const blockWidth = useEnclosingBlockWidth();
  const { marginHorizontal } = surroundings;
  return block && <BlockBody {...{ block, blockWidth, surroundings, marginHorizontal }} />;
});

/** The blocks of a container one after the other, and nothing else. */
export function CompactBlockList({
  rootClientId,
  marginHorizontal,
  marginVertical,
}: BlockListLook) {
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
        <BlockWrapper key={clientId} clientId={clientId} surroundings={surroundings} />
      ))}
    </View>
  );
}
