import { mapValues } from 'es-toolkit';
import equal from 'fast-deep-equal';
import { useMemo } from 'react';
import type { Attributes } from '@/content';
import { blockEditorStore } from '@/document';
import { useRegistry } from '@/platform';

/**
 * Lets a person try values out on a block. However many there were, they are one step of undo, from
 * the first to the one that stays; where the first comes back they are none.
 */
export function useTrial(clientId: string, setAttributes: (changes: Attributes) => void) {
  const registry = useRegistry();
  return useMemo(() => {
    const { getBlockAttributes } = registry.select(blockEditorStore);
    const { continueStep, endStep } = registry.dispatch(blockEditorStore);
    let first: Attributes | undefined;
    const readAgain = (names: Attributes): Attributes =>
      mapValues(names, (_, name) => getBlockAttributes(clientId)?.[name]);
    const show = (changes: Attributes) => continueStep(() => setAttributes(changes));
    return {
      tryOut(changes: Attributes) {
        if (!first) endStep();
        first = { ...readAgain(changes), ...first };
        show(changes);
      },
      keep() {
        if (!first) return;
        const last = readAgain(first);
        if (!equal(first, last)) {
          show(first);
          setAttributes(last);
        }
        first = undefined;
      },
    };
  }, [registry, clientId, setAttributes]);
}
