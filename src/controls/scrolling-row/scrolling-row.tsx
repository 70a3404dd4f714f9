import { colord } from 'colord';
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { isRTL } from '@/platform';
import { useColors } from '@/platform/device';
import { Gradient } from '../colors/gradient';
import { getDistanceFromStart, scrollToStart } from './row-start';

export interface ScrollingRowProps
  extends Pick<ScrollViewProps, 'children' | 'contentContainerStyle' | 'style'> {
  /** The colour behind it; that of bars and sheets when absent. */
  readonly ground?: string;
}

/**
 * A row that scrolls sideways when it doesn't fit, and fades where there is more. It begins anew when
 * it gets another content.
 */
export function ScrollingRow({ ground, style, ...row }: ScrollingRowProps) {
  const { surface } = useColors();
  const scrollView = useRef<ScrollView>(null);
  const known = useRef({ x: 0, width: 0, contentWidth: 0 });
  const [hasMore, setMore] = useState({ before: false, after: false });

  function change(changes: Partial<typeof known.current>) {
    Object.assign(known.current, changes);
    const { x, width, contentWidth } = known.current;
    const longest = contentWidth - width;
    const distance = getDistanceFromStart(x, longest);
    const before = distance > 1;
    const after = longest - distance > 1;
    setMore((last) => (last.before === before && last.after === after ? last : { before, after }));
  }

  const color = (opacity: number) =>
    colord(ground ?? surface)
      .alpha(opacity)
      .toRgbString();
  const fade = (angle: number) =>
    `linear-gradient(${angle}deg, ${color(0)}, ${color(0.55)} 45%, ${color(0.8)})`;
  const [left, right] = [fade(270), fade(90)];
  return (
    <View style={[styles.frame, style]}>
      <ScrollView
        {...row}
        ref={scrollView}
        alwaysBounceHorizontal={false}
        horizontal
        keyboardShouldPersistTaps="always"
        onContentSizeChange={(contentWidth) => {
          change({ contentWidth });
          if (scrollView.current) scrollToStart(scrollView.current);
        }}
        onLayout={({ nativeEvent }) => change({ width: nativeEvent.layout.width })}
        onScroll={({ nativeEvent }) => change({ x: nativeEvent.contentOffset.x })}
        scrollEventThrottle={50}
        showsHorizontalScrollIndicator={false}
      />
      {hasMore.before && (
        <Gradient
          gradientValue={isRTL() ? right : left}
          pointerEvents="none"
          style={[styles.fade, { start: 0 }]}
        />
      )}
      {hasMore.after && (
        <Gradient
          gradientValue={isRTL() ? left : right}
          pointerEvents="none"
          style={[styles.fade, { end: 0 }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, flexGrow: 1 },
  /** Wider than the room between two glyphs, so that one of them always fades. */
  fade: { position: 'absolute', top: 0, bottom: 0, width: 60 },
});
