import { View } from 'react-native';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { BlockWrapper } from '../block/block-wrapper';
import { type BlockListLook, useSurroundings } from '../block/surroundings';
import { useSelectionInside } from './list-state';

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
