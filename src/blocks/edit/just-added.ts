import { useEffect, useState } from 'react';
import type { EditProps } from '@/canvas';
import { blockEditorStore } from '@/document';
import { createPostMemory, useRegistry, useTimer } from '@/platform';

type SelectedBlock = Pick<EditProps, 'clientId' | 'isSelected'>;

/** The new blocks that were drawn. An undo or a scroll brings them back, and they aren't new then. */
const drawn = createPostMemory<string>();

/**
 * Whether a person has chosen the block from a list and it is drawn for the first time: it asks for
 * what it needs by itself then. Copies don't.
 */
export function useWasJustAdded({ clientId, isSelected }: SelectedBlock): boolean {
  const { wasBlockJustInserted } = useRegistry().select(blockEditorStore);
  const [isNew, setNew] = useState(
    () => isSelected && !drawn.has(clientId) && wasBlockJustInserted(clientId, 'inserter_menu'),
  );
  useEffect(() => {
    if (!isNew) return;
    drawn.set(clientId, true);
    setNew(false);
  }, [clientId, isNew]);
  return isNew;
}

/** Opens a sheet of layouts, after `delay` milliseconds, when a person has just added the block, and it is empty. */
export function useLayoutSheet(block: SelectedBlock, isEmpty: () => boolean, delay = 0) {
  const wasJustAdded = useWasJustAdded(block);
  const [isVisible, setVisible] = useState(false);
  const timer = useTimer();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first drawing counts
  useEffect(() => {
    if (wasJustAdded && isEmpty()) timer.start(() => setVisible(true), delay);
  }, []);
  return { isVisible, onClose: () => setVisible(false) };
}
