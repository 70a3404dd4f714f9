import type { ReactNode } from 'react';
import { View } from 'react-native';

interface GridTileProps {
  readonly numOfColumns: number;
  readonly tileCount: number;
  readonly index: number;
  /** Of the grid. */
  readonly maxWidth: number;
  readonly children: ReactNode;
}

/** A place in a grid. The tiles of a short last row share its whole width. */
export function GridTile({ numOfColumns, tileCount, index, maxWidth, children }: GridTileProps) {
  const rowStart = index - (index % numOfColumns);
  const tilesInRow = Math.min(numOfColumns, tileCount - rowStart);
  return <View style={{ width: maxWidth / tilesInRow, overflow: 'visible' }}>{children}</View>;
}
