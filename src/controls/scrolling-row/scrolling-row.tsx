import { useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { isRTL } from '@/platform';
import { useColors } from '@/platform/device';
import { Gradient } from '../colors/gradient';
import { getDistance, getOffset } from './row-start';

export interface ScrollingRowProps
  extends Pick<ScrollViewProps, 'children' | 'contentContainerStyle' | 'style'> {
  /** What the content is for: the row also begins anew when that is something else. */
  readonly subject?: unknown;
}

/**
 * A row that scrolls sideways when it doesn't fit, with a shadow where there is more: something that
 * fades would look switched off. It begins anew when it gets another content, and stays where somebody
 * has scrolled it when it is wider for a while.
 */
export function ScrollingRow({ subject, style, ...row }: ScrollingRowProps) {
  const { edgeShadow } = useColors();
  const scrollView = useRef<ScrollView>(null);
  const known = useRef({ x: 0, width: 0, contentWidth: 0 });
  /** How far somebody has scrolled. */
  const wanted = useRef(0);
  const [hasMore, setMore] = useState({ before: false, after: false });

  function change(changes: Partial<typeof known.current>) {
    Object.assign(known.current, changes);
    const { x, width, contentWidth } = known.current;
    const longest = contentWidth - width;
    const distance = getDistance(x, longest);
    const before = distance > 1;
    const after = longest - distance > 1;
    setMore((last) => (last.before === before && last.after === after ? last : { before, after }));
    return { distance, after };
  }
  function scrolled(x: number, width: number) {
    // When the row gets another width, this may come before it tells of that. Phones round one of the two.
    const isLaidOut = Math.abs(width - known.current.width) < 1;
    const { distance, after } = change({ x });
    // At its end, it may only have been pulled back.
    if (isLaidOut && (after || distance > wanted.current)) wanted.current = distance;
  }
  function scrollTo(distance: number) {
    const { width, contentWidth } = known.current;
    wanted.current = distance;
    scrollView.current?.scrollTo({ x: getOffset(distance, contentWidth - width), animated: false });
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: for another subject
  useEffect(() => {
    // A row that is yet to be laid out stands at its start.
    if (known.current.contentWidth) scrollTo(0);
  }, [subject]);

  const [left, right] = [270, 90].map(
    (angle) => `linear-gradient(${angle}deg, #0000, ${edgeShadow})`,
  );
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
          scrollTo(0);
        }}
        onLayout={({ nativeEvent }) => {
          change({ width: nativeEvent.layout.width });
          scrollTo(wanted.current);
        }}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
          scrolled(contentOffset.x, layoutMeasurement.width)
        }
        scrollEventThrottle={50}
        showsHorizontalScrollIndicator={false}
      />
      {hasMore.before && (
        <Gradient
          gradientValue={isRTL() ? right : left}
          pointerEvents="none"
          style={[styles.shadow, { start: 0 }]}
        />
      )}
      {hasMore.after && (
        <Gradient
          gradientValue={isRTL() ? left : right}
          pointerEvents="none"
          style={[styles.shadow, { end: 0 }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, flexGrow: 1 },
  shadow: { position: 'absolute', top: 0, bottom: 0, width: 12 },
});
