import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { drawPart, type KeyboardAwareFlatListProps, useKeys } from './list-props';
import { useRowWindow } from './row-window';
import { drawRows } from './rows';
import type { ScrollArea } from './scroll-area';

/** Up to here, drawing all rows is cheaper than following what is visible. */
const fewRows = 30;
/** Up to here, all tiles of a grid are drawn. They are pictures, so there may be fewer of them. */
const fewTiles = 12;

interface NestedListProps<Item> extends KeyboardAwareFlatListProps<Item> {
  readonly area: ScrollArea;
}

/** Rows that scroll with the list around them. Those beside one another are all drawn, except in a grid. */
export function NestedList<Item>({ area, ...props }: NestedListProps<Item>) {
  const { data, renderItem, CellRendererComponent, extraData, currentKey, columns } = props;
  const { style, contentContainerStyle, accessibilityLabel, testID } = props;
  const keys = useKeys(props);
  const { positions, rowWindow, drawn } = useRowWindow(keys, props.guessSize);
  const frame = useRef<View>(null);
  const looks = StyleSheet.flatten([style, contentContainerStyle]);
  const isLong = columns
    ? data.length > fewTiles
    : data.length > fewRows && !looks.flexDirection?.startsWith('row');

  // It ends with the views that it measures.
  useLayoutEffect(() => {
    if (!isLong) return;
    function follow() {
      const { top, height } = area.getVisiblePart();
      rowWindow.setVisiblePart({ top: top - area.getTop(frame.current!), height });
    }
    follow();
    return area.subscribe(follow);
  }, [isLong, area, rowWindow]);

  // Layouts are told of a frame later: till then, what has been touched below would be seen elsewhere.
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows have another height.
  useLayoutEffect(() => area.tell('resized'), [area, keys]);

  return (
    <View ref={frame} accessibilityLabel={accessibilityLabel} style={looks} testID={testID}>
      {drawPart(props.ListHeaderComponent)}
      {data.length
        ? drawRows({
            data,
            columns,
            renderItem,
            CellRendererComponent,
            extraData,
            keys,
            positions,
            range: isLong ? drawn : { first: 0, end: data.length },
            current: currentKey ? keys.indexOf(currentKey) : -1,
            measure: rowWindow.measure,
          })
        : drawPart(props.ListEmptyComponent)}
      {drawPart(props.ListFooterComponent)}
    </View>
  );
}
