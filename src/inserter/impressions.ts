import { useMemo } from 'react';
import { blockEditorStore } from '@/document';
import { setBlockTypeImpressions } from '@/host-bridge';
import { type Registry, useRegistry, useSelect } from '@/platform';
import type { OfferedItem } from './items';

/** How many more times the inserter marks a block type as new. */
export type BlockTypeImpressions = Readonly<Record<string, number>>;

function keep(registry: Registry, impressions: BlockTypeImpressions): void {
  registry.dispatch(blockEditorStore).updateSettings({ impressions });
  setBlockTypeImpressions(impressions);
}

/** For each time that the list of blocks was open. */
export function countDownImpressions(registry: Registry): void {
  const { impressions = {} } = registry.select(blockEditorStore).getSettings();
  const counts = Object.entries(impressions);
  if (counts.some(([, count]) => count > 0))
    keep(registry, Object.fromEntries(counts.map(([name, n]) => [name, Math.max(0, n - 1)])));
}

/** The items with a mark at those that are new to the person, until they have chosen one. */
export function useImpressionTracking(items: readonly OfferedItem[]) {
  const registry = useRegistry();
  const impressions = useSelect((select) => select(blockEditorStore).getSettings().impressions, []);
  return {
    items: useMemo(
      () => items.map((item) => ({ ...item, isNew: (impressions?.[item.name] ?? 0) > 0 })),
      [items, impressions],
    ),
    trackBlockTypeSelected({ name }: OfferedItem): void {
      if (impressions?.[name]) keep(registry, { ...impressions, [name]: 0 });
    },
  };
}
