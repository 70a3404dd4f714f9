import { useEffect, useLayoutEffect, useMemo } from 'react';
import { useRegistry } from '@/platform';
import { isKeyboardPutAway, isTextFocused } from '@/platform/device';
import { type BlocksOwner, BlockValueSync } from './block-value-sync';
import { keepWriting } from './keep-writing';

interface BlockValueSyncProps extends BlocksOwner {
  /** The container whose inner blocks are the owner's; absent for the top level. */
  readonly clientId?: string;
}

/** Binds the blocks of the block editor around this view to whoever holds them. */
export function useBlockValueSync(props: BlockValueSyncProps): void {
  const registry = useRegistry();
  const { clientId } = props;
  const sync = useMemo(
    () =>
      new BlockValueSync(registry, clientId, (former) =>
        keepWriting(registry, isTextFocused() && !isKeyboardPutAway(), former),
      ),
    [registry, clientId],
  );
  useLayoutEffect(() => sync.update(props));
  // Later than the views below go: a text field hands over its last letters when it does.
  useEffect(() => () => sync.stop(), [sync]);
}
