import { useCallback, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { useEnclosingContentWidth } from '../block/content-width';

/**
 * The width that a list's rows can have, and the handler that measures it. Without a given one the
 * rows needn't wait until the list is measured: a list is nearly always as wide as what it lies in.
 */
export function useListWidth(isRoot: boolean, margin: number, givenWidth?: number) {
  const [measured, setMeasured] = useState<number>();
  const maxWidth = useSelect(
    (select) => select(blockEditorStore).getSettings().maxWidth ?? Infinity,
    [],
  );
  const window = useWindowDimensions();
  const enclosing = useEnclosingContentWidth() ?? window.width;
  const expected = isRoot ? window.width : enclosing + 2 * margin;
  const measure = useCallback(({ nativeEvent }: LayoutChangeEvent) => {
    const width = Math.floor(nativeEvent.layout.width);
    if (width) setMeasured(width);
  }, []);
  return [givenWidth || Math.min(measured ?? expected, maxWidth), measure] as const;
}
