import type { ReactElement } from 'react';

/** Rows that have gone, and which an iPhone needs for a while; none on other phones. */
export const useLeftRow = (
  _rows: readonly ReactElement[],
  _findStill: () => unknown,
): readonly ReactElement[] => [];
