/*
 * Turns the rules that a container is given into the settings that the store holds for it. After a
 * draw, the hook completes the rules with the lock around the container and the direction of its
 * layout, and compares the result with what the store has. Only a difference is queued, and one
 * microtask per registry writes the whole queue in a single batch.
 */
import { isUndefined, omitBy } from 'es-toolkit';
import equal from 'fast-deep-equal';
import { useLayoutEffect } from 'react';
import { type BlockListSettings, blockEditorStore } from '@/document';
import { type Registry, useRegistry, useSelect } from '@/platform';
import { type BlockLayout, getLayoutType } from '@/styles';

type Write = readonly [clientId: string, settings: BlockListSettings];

/**
 * An entry here means that a microtask is already queued for that registry.
 */
const pending = new WeakMap<Registry, Write[]>();

/** Containers that are drawn together have their settings written together. */
function writeSoon(registry: Registry, write: Write): void {
  const writes = pending.get(registry);
  if (writes) {
    writes.push(write);
    return;
  }
  pending.set(registry, [write]);
  queueMicrotask(() => {
    const { updateBlockListSettings } = registry.dispatch(blockEditorStore);
    registry.batch(() => {
      for (const settings of pending.get(registry)!) updateBlockListSettings(...settings);
    });
    pending.delete(registry);
  });
}

export interface ContainerRules extends BlockListSettings {
  readonly allowedBlocks?: readonly string[];
  /** Says how the blocks follow one another, where `orientation` doesn't. */
  readonly layout?: BlockLayout;
}

/** Keeps the store's rules for a container: nothing can be inserted into it without them. */
export function useNestedListSettings(clientId: string, rules: ContainerRules): void {
  const { allowedBlocks, templateLock, orientation, layout, ...others } = rules;
  const registry = useRegistry();
  const { current, outerLock } = useSelect(
    (select) => {
      const { getBlockListSettings, getTemplateLock, getBlockRootClientId } =
        select(blockEditorStore);
      return {
        current: getBlockListSettings(clientId),
        outerLock: getTemplateLock(getBlockRootClientId(clientId)),
      };
    },
    [clientId],
  );
  // There is no dependency list, as `rules` may be a new object at each draw; the deep comparison
  // keeps a write from leading to another.
  useLayoutEffect(() => {
    // An outer `contentOnly` beats the container's own lock, so `all` inside it becomes
    // `contentOnly`. Elsewhere the outer lock only fills in for `undefined`.
    const settings: BlockListSettings = {
      allowedBlocks,
      templateLock:
        templateLock === undefined || outerLock === 'contentOnly' ? outerLock : templateLock,
      orientation: orientation ?? getLayoutType(layout?.type).getOrientation(layout),
      ...omitBy(others, isUndefined),
    };
    if (!equal(settings, current)) writeSoon(registry, [clientId, settings]);
  });
}
