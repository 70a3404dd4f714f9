import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

interface GridTileProps extends Pick<ViewProps, 'onLayout'> {
  readonly numOfColumns: number;
  readonly tileCount: number;
  readonly index: number;
  /** Of the grid. */
  readonly maxWidth: number;
  readonly children: ReactNode;
}

/** A place in a grid. The tiles of a short last row share its whole width. */
export function GridTile(props: GridTileProps) {
  const { numOfColumns, tileCount, index, maxWidth, onLayout, children } = props;
  const rowStart = index - (index % numOfColumns);
  const tilesInRow = Math.min(numOfColumns, tileCount - rowStart);
  const style = { width: maxWidth / tilesInRow, overflow: 'visible' } as const;
  return (
    <View onLayout={onLayout} style={style}>
      {children}
    </View>
  );
}
