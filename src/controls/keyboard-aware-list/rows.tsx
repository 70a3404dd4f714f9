import { type ComponentType, memo, type ReactElement, type ReactNode } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import type { RowPositions } from './row-positions';
import type { RowRange } from './row-range';

export interface RowCellProps<Item> {
  readonly item: Item;
  readonly index: number;
  readonly onLayout: (event: LayoutChangeEvent) => void;
  readonly children: ReactNode;
}

export interface RowsProps<Item> {
  readonly data: readonly Item[];
  readonly renderItem: (info: {
    readonly item: Item;
    readonly index: number;
  }) => ReactElement | null;
  /** Stands around each row; a view that has to pass `onLayout` on. */
  readonly CellRendererComponent?: ComponentType<RowCellProps<Item>>;
  /** Has all rows drawn anew when it changes. */
  readonly extraData?: unknown;
}

interface RowProps<Item> extends Omit<RowsProps<Item>, 'data'> {
  readonly item: Item;
  readonly index: number;
  readonly rowKey: string;
  readonly measure: (key: string, height: number) => void;
}

const Row = memo(function Row({
  item,
  index,
  rowKey,
  measure,
  renderItem,
  CellRendererComponent: Cell = View as ComponentType<any>,
}: RowProps<any>) {
  return (
    <Cell
      index={index}
      item={item}
      onLayout={({ nativeEvent: { layout } }) => measure(rowKey, layout.height)}
    >
      {renderItem({ item, index })}
    </Cell>
  );
});

interface DrawnRows<Item> extends RowsProps<Item> {
  readonly keys: readonly string[];
  readonly positions: RowPositions;
  readonly range: RowRange;
  /** The index of a row that is drawn wherever the list is scrolled; -1 for none. */
  readonly current: number;
  readonly measure: (key: string, height: number) => void;
}

/** The rows of the range and the current one, with gaps as high as the rows left out. */
export function drawRows<Item>({
  data,
  keys,
  positions,
  range: { first, end },
  current,
  measure,
  ...row
}: DrawnRows<Item>): readonly ReactElement[] {
  const { count } = positions;
  const drawn: ReactElement[] = [];
  let next = 0;

  function addGap(key: string, until: number) {
    const height = positions.topOf(until) - positions.topOf(next);
    if (height) drawn.push(<View key={key} collapsable={false} style={{ height }} />);
    next = until;
  }
  function addRows(until: number) {
    for (; next < Math.min(until, count); next++)
      drawn.push(
        <Row
          key={keys[next]}
          {...row}
          index={next}
          item={data[next]}
          measure={measure}
          rowKey={keys[next]}
        />,
      );
  }

  // Each side has gaps of its own: were one to change sides, the current row would be put elsewhere
  // in the tree for it, and lose the focus.
  const isAbove = current >= 0 && current < first;
  if (isAbove) {
    addGap('above current', current);
    addRows(current + 1);
  }
  addGap(isAbove ? 'below current' : 'above', Math.min(first, count));
  addRows(end);
  if (current >= next) {
    addGap('before current', current);
    addRows(current + 1);
  }
  addGap('below', count);
  return drawn;
}
