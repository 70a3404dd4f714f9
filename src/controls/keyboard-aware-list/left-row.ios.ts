import { cloneElement, type ReactElement, useLayoutEffect, useRef } from 'react';
import type { ViewProps } from 'react-native';

interface KeptRow {
  readonly row: ReactElement;
  /** How far down everything that is scrolled it stands: rows above may get another height meanwhile. */
  readonly getTop: () => number;
}

/**
 * An iPhone makes new views of those that have gone. Where the row has gone that the scroll view keeps still, it
 * would scroll to wherever that one's view is used next. So what this gives has to be drawn, too: that row without
 * what was in it, at its place, until the next one goes.
 */
export function useLeftRow(
  rows: readonly ReactElement[],
  findStill: () => KeptRow | undefined,
): readonly ReactElement[] {
  const kept = useRef<readonly (KeptRow | undefined)[]>([]);
  const left = kept.current.find((kept) => kept && !rows.some(({ key }) => key === kept.row.key));
  useLayoutEffect(() => {
    kept.current = [findStill(), left];
  });
  if (!left) return [];
  const top = left.getTop();
  const style = { position: 'absolute', top, height: 0, overflow: 'hidden' } as const;
  return [cloneElement(left.row as ReactElement<Pick<ViewProps, 'style'>>, { style })];
}
