import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

interface GridTileProps extends Pick<ViewProps, 'onLayout'> {
  readonly numOfColumns: number;
  readonly tileCount: number;
  readonly index: number;
  readonly children: ReactNode;
}

/** A place in a grid. The tiles of a short last row share its whole width. */
export function GridTile(props: GridTileProps) {
  const { numOfColumns, tileCount, index, onLayout, children } = props;
  const rowStart = index - (index % numOfColumns);
  const tilesInRow = Math.min(numOfColumns, tileCount - rowStart);
  // Rounded up, the last tile of a row would stand in the next one.
  const share = Math.floor(10_000 / tilesInRow) / 100;
  return (
    <View onLayout={onLayout} style={{ width: `${share}%`, overflow: 'visible' }}>
      {children}
    </View>
  );
}
