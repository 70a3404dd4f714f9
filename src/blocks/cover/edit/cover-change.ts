import { useMemo } from 'react';
import { blockEditorStore } from '@/document';
import { useRegistry } from '@/platform';
import { useMobileGlobalStylesColors } from '@/styles';
import { withTextShade } from '../changes';
import type { CoverAttributes } from '../saved-form';

export type CompleteChange = (changes: Partial<CoverAttributes>) => Partial<CoverAttributes>;

/** Adds to what a person changes of a cover what the texts on it need. It stays the same function. */
export function useCompleteChange(clientId: string): CompleteChange {
  const { select } = useRegistry();
  const palette = useMobileGlobalStylesColors();
  return useMemo(
    () => (changes) =>
      withTextShade(select(blockEditorStore).getBlockAttributes(clientId) ?? {}, changes, palette),
    [select, clientId, palette],
  );
}
