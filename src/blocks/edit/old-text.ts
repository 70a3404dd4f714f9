import { useLayoutEffect } from 'react';
import type { Attributes, Block } from '@/content';
import { blockEditorStore } from '@/document';
import { deprecated, useRegistry } from '@/platform';

/** An attribute that once held, as one text, what stands in inner blocks today. */
interface OldText {
  readonly attribute: string;
  /** Name of the attribute in the warning that it is outdated. */
  readonly feature: string;
  readonly migrate: (attributes: Attributes) => readonly [Attributes, readonly Block[]];
}

/**
 * Turns an old text into inner blocks as soon as the block is shown. Stored posts are converted
 * when they are read; this is for blocks that somebody makes in the old way.
 */
export function useOldText(
  { attribute, feature, migrate }: OldText,
  clientId: string,
  attributes: Attributes,
): void {
  const registry = useRegistry();
  const isOld = Boolean(attributes[attribute]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each old text
  useLayoutEffect(() => {
    if (!isOld) return;
    deprecated(feature, { since: '6.0', version: '6.5', alternative: 'inner blocks' });
    const [current, innerBlocks] = migrate(attributes);
    const { changeUnasked, updateBlock } = registry.dispatch(blockEditorStore);
    changeUnasked(() =>
      updateBlock(clientId, {
        attributes: { ...current, [attribute]: undefined },
        innerBlocks: [...innerBlocks, ...registry.select(blockEditorStore).getBlocks(clientId)],
      }),
    );
  }, [isOld]);
}
