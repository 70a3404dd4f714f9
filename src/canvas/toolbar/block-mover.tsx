import { Icon, ToolbarButton } from '@/controls';
import { store } from '@/document';
import { useDispatch, useSelect } from '@/platform';
import { getMoversSetup } from './movers-setup';

interface BlockMoverProps {
  /** One block, or neighbours that move together. */
  readonly clientIds: string | readonly string[];
  readonly isStackedHorizontally?: boolean;
  /** Of the arrows, where they stand on another ground than that of a toolbar. */
  readonly color?: string;
}

/** Two buttons that move blocks inside their container; nothing where they can't move at all. */
export function BlockMover({ clientIds, isStackedHorizontally = false, color }: BlockMoverProps) {
  const first = typeof clientIds === 'string' ? clientIds : clientIds[0];
  const last = typeof clientIds === 'string' ? clientIds : clientIds.at(-1)!;
  const place = useSelect(
    (select) => {
      const { getBlockRootClientId, getBlockIndex, getBlockCount, canMoveBlocks } = select(store);
      const rootClientId = getBlockRootClientId(first);
      return {
        rootClientId,
        firstIndex: getBlockIndex(first),
        isLast: getBlockIndex(last) === getBlockCount(rootClientId) - 1,
        canMove: canMoveBlocks(
          typeof clientIds === 'string' ? [clientIds] : clientIds,
          rootClientId,
        ),
      };
    },
    [first, last, clientIds],
  );
  const { moveBlocksUp, moveBlocksDown } = useDispatch(store);
  const { rootClientId, firstIndex, isLast, canMove } = place;
  const isFirst = firstIndex === 0;
  if (!canMove || (isFirst && isLast && !rootClientId)) return null;

  const { backward, forward } = getMoversSetup(isStackedHorizontally, firstIndex + 1);
  return (
    <>
      <ToolbarButton
        extraProps={{ hint: backward.hint }}
        icon={<Icon fill={color} icon={backward.icon} />}
        isDisabled={isFirst}
        onClick={() => moveBlocksUp(clientIds, rootClientId)}
        title={isFirst ? backward.titleAtEnd : backward.title}
      />
      <ToolbarButton
        extraProps={{ hint: forward.hint }}
        icon={<Icon fill={color} icon={forward.icon} />}
        isDisabled={isLast}
        onClick={() => moveBlocksDown(clientIds, rootClientId)}
        title={isLast ? forward.titleAtEnd : forward.title}
      />
    </>
  );
}
