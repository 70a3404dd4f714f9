/*
 * Serializes the blocks whenever the block store changes, and reports the text if it differs from
 * the one before.
 */
import { useEffect } from 'react';
import { serialize } from '@/content';
import { blockEditorStore } from '@/document';
import { useRegistry } from '@/platform';
import type { SampleProps } from './samples';

/** Reports the blocks as they would be stored, after each change. */
export function useReportedPost(report: SampleProps['report']): void {
  const registry = useRegistry();
  useEffect(() => {
    const read = () => serialize(registry.select(blockEditorStore).getBlocks());
    // The text at the start is only the measure for the first comparison; it is not reported.
    let last = read();
    return registry.subscribe(() => {
      const next = read();
      // Changes that leave the text alone, such as another selection, are dropped here.
      if (next !== last) report(next);
      last = next;
    }, blockEditorStore);
  }, [registry, report]);
}
