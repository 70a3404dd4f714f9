import { useMemo } from 'react';
import { ToolbarButton, useActionMenu } from '@/controls';
import { blockEditorStore } from '@/document';
import { type Glyph, Icon } from '@/icons';
import { __, useRegistry, useSelect } from '@/platform';
import { type Move, moveBlocks } from './move-blocks';
import { getMoversSetup } from './movers-setup';

interface BlockMoverProps {
  /** One block, or neighbours that move together. */
  readonly clientIds: string | readonly string[];
  readonly isStackedHorizontally?: boolean;
  /** The arrows' colour, where they stand on another ground than that of a toolbar. */
  readonly color?: string;
}

/**
 * Two buttons that move blocks inside their container; held down, they offer to move them to its start
 * or end. Nothing where the blocks can't move at all.
 */
export function BlockMover(props: BlockMoverProps) {
  const { clientIds, isStackedHorizontally = false, color } = props;
  const registry = useRegistry();
  const [menu, openMenu] = useActionMenu();
  const moved = useMemo(
    () => (typeof clientIds === 'string' ? [clientIds] : clientIds),
    [clientIds],
  );
  const [first] = moved;
  const last = moved.at(-1)!;
  const place = useSelect(
    (select) => {
      const { getBlockRootClientId, getBlockIndex, getBlockCount, canMoveBlocks } =
        select(blockEditorStore);
      const rootClientId = getBlockRootClientId(first);
      return {
        rootClientId,
        firstIndex: getBlockIndex(first),
        isLast: getBlockIndex(last) === getBlockCount(rootClientId) - 1,
        canMove: canMoveBlocks(moved, rootClientId),
      };
    },
    [first, last, moved],
  );
  const { rootClientId, firstIndex, isLast, canMove } = place;
  const isFirst = firstIndex === 0;
  if (!canMove || (isFirst && isLast && !rootClientId)) return null;

  const { backward, forward } = getMoversSetup(isStackedHorizontally, firstIndex + 1);
  const move = (to: Move) => moveBlocks(registry, moved, to, isStackedHorizontally);
  const offer = (label: string, icon: Glyph, to: Move) => () =>
    openMenu({
      title: __('Change block position'),
      actions: [{ label, icon, onPress: () => move(to) }],
    });
  return (
    <>
      <ToolbarButton
        extraProps={{ hint: backward.hint }}
        icon={<Icon color={color} icon={backward.icon} />}
        isDisabled={isFirst}
        onClick={() => move('backward')}
        onLongPress={offer(__('Move to top'), backward.icon, 'start')}
        title={isFirst ? backward.titleAtEnd : backward.title}
      />
      <ToolbarButton
        extraProps={{ hint: forward.hint }}
        icon={<Icon color={color} icon={forward.icon} />}
        isDisabled={isLast}
        onClick={() => move('forward')}
        onLongPress={offer(__('Move to bottom'), forward.icon, 'end')}
        title={isLast ? forward.titleAtEnd : forward.title}
      />
      {menu}
    </>
  );
}
