import { useCallback, useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { KeyboardAvoidingView } from './keyboard-avoiding-view';
import { drawPart, type KeyboardAwareFlatListProps, useKeys } from './list-props';
import { revealCaret } from './reveal-caret';
import { useRowWindow } from './row-window';
import { drawRows } from './rows';
import { type ScrollArea, ScrollAreaContext } from './scroll-area';

/** Between a row that was scrolled to and the list's edge. */
const distance = 16;

export function ScrollingList<Item>(props: KeyboardAwareFlatListProps<Item>) {
  const {
    data,
    keyExtractor,
    renderItem,
    CellRendererComponent,
    extraData,
    ListHeaderComponent,
    ListEmptyComponent,
    ListFooterComponent,
    innerRef,
    onScroll,
    onLayout,
    currentKey,
    bottomInset = 0,
    style,
    ...scrollProps
  } = props;
  const keys = useKeys(props);
  const { positions, rowWindow, drawn } = useRowWindow(keys);
  const scrollView = useRef<ScrollView>(null);
  const start = useRef<View>(null);
  const visible = useRef({ ...rowWindow.getVisiblePart(), headerHeight: 0 });
  const listeners = useRef(new Set<() => void>());

  const changeVisible = useCallback(
    (change: Partial<typeof visible.current>) => {
      Object.assign(visible.current, change);
      const { top, height, headerHeight } = visible.current;
      rowWindow.setVisiblePart({ top: top - headerHeight, height });
      for (const listener of listeners.current) listener();
    },
    [rowWindow],
  );
  const area = useMemo<ScrollArea>(
    () => ({
      start,
      getVisiblePart: () => visible.current,
      subscribe(listener) {
        listeners.current.add(listener);
        return () => void listeners.current.delete(listener);
      },
    }),
    [],
  );

  const isEndDue = useRef(false);
  const scrolled = useCallback(
    (top: number, contentHeight: number) => {
      const drawnBefore = rowWindow.getDrawn();
      changeVisible({ top });
      const isAtEnd = top + visible.current.height >= contentHeight - 1;
      isEndDue.current = isAtEnd && rowWindow.getDrawn() !== drawnBefore;
    },
    [changeVisible, rowWindow],
  );
  // The last rows may turn out higher than they counted: the end has moved on then.
  useLayoutEffect(() => {
    if (isEndDue.current) scrollView.current?.scrollToEnd({ animated: false });
    isEndDue.current = false;
  });

  const scrollHandler = useAnimatedScrollHandler(
    (event) => {
      onScroll?.(event);
      scheduleOnRN(scrolled, event.contentOffset.y, event.contentSize.height);
    },
    [onScroll, scrolled],
  );

  const shareScrollView = useCallback(
    (view: ScrollView | null) => {
      scrollView.current = view;
      if (typeof innerRef === 'function') innerRef(view);
      else if (innerRef) innerRef.current = view;
    },
    [innerRef],
  );

  function laidOut(event: LayoutChangeEvent) {
    changeVisible({ height: event.nativeEvent.layout.height });
    if (scrollView.current) revealCaret(scrollView.current, bottomInset);
    onLayout?.(event);
  }

  const current = currentKey ? keys.indexOf(currentKey) : -1;
  // biome-ignore lint/correctness/useExhaustiveDependencies: scrolling away from the same row is fine.
  useEffect(() => {
    if (current < 0) return;
    const { top, height, headerHeight } = visible.current;
    const rowTop = headerHeight + positions.topOf(current);
    const rowBottom = headerHeight + positions.topOf(current + 1);
    const bottom = top + height - bottomInset;
    if (rowBottom <= top || rowTop >= bottom) {
      const lowest = rowTop - distance;
      const y = rowTop < top ? lowest : Math.min(lowest, top + rowBottom + distance - bottom);
      scrollView.current?.scrollTo({ y, animated: false });
    }
  }, [currentKey]);

  return (
    <KeyboardAvoidingView style={styles.list}>
      <ScrollAreaContext value={area}>
        <Animated.ScrollView
          scrollEventThrottle={16}
          {...scrollProps}
          ref={shareScrollView as any}
          // Rows that turn out higher than they counted must not push what is being read.
          maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
          onLayout={laidOut}
          onScroll={scrollHandler}
          style={[styles.list, style, { scrollPaddingBottom: bottomInset } as object]}
        >
          <View
            ref={start}
            collapsable={false}
            onLayout={({ nativeEvent }) =>
              changeVisible({ headerHeight: nativeEvent.layout.height })
            }
          >
            {drawPart(ListHeaderComponent)}
          </View>
          {data.length
            ? drawRows({
                data,
                renderItem,
                CellRendererComponent,
                extraData,
                keys,
                positions,
                range: drawn,
                current,
                measure: rowWindow.measure,
              })
            : drawPart(ListEmptyComponent)}
          {drawPart(ListFooterComponent)}
          {bottomInset > 0 && <View style={{ height: bottomInset }} />}
        </Animated.ScrollView>
      </ScrollAreaContext>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
