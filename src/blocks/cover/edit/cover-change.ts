import { useMemo } from 'react';
import { blockEditorStore } from '@/document';
import { useRegistry } from '@/platform';
import { useMobileGlobalStylesColors } from '@/styles';
import { withTextShade } from '../changes';
import type { CoverAttributes } from '../saved-form';

export type CompleteChange = (changes: Partial<CoverAttributes>) => Partial<CoverAttributes>;

/**
 * Gives a function that completes what a person changes of a cover by what the texts on it need. It
 * is the same function at every drawing.
 */
export function useCompleteChange(clientId: string): CompleteChange {
  const { select } = useRegistry();
  const palette = useMobileGlobalStylesColors();
  return useMemo(
    () => (changes) =>
      withTextShade(select(blockEditorStore).getBlockAttributes(clientId) ?? {}, changes, palette),
    [select, clientId, palette],
  );
}
