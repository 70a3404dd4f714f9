import { colord } from 'colord';
import { useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { getFocusedField, useColors } from '@/platform/device';
import { Gradient } from '../colors/gradient';
import type { SheetListProps } from './sheet-context';

/** Between the field and what covers the list, in points. */
const distance = 12;
/** High enough to reach the last row that one sees. */
const fadeHeight = 48;

interface ListProps extends Partial<SheetListProps> {
  /** Another page is shown. */
  readonly isLeft?: boolean;
}

/**
 * What scrolls in a sheet. It fades where there is more below. When it gets lower for the keyboard, the
 * field in which one types stays in sight.
 */
export function SheetList({ isLeft, ...props }: ListProps) {
  const { safeAreaBottomInset = 0 } = props;
  const { surface } = useColors();
  const list = useRef<ScrollView>(null);
  const known = useRef({ offset: 0, height: 0, contentHeight: 0 });
  const [end, setEnd] = useState(0);
  const [hasMore, setMore] = useState(false);

  function change(changes: Partial<typeof known.current>) {
    Object.assign(known.current, changes);
    const { offset, height, contentHeight } = known.current;
    // Below the last row there is room for the screen's edge.
    setMore(contentHeight - offset - height > safeAreaBottomInset + distance);
  }

  function showField() {
    const field = getFocusedField();
    if (!field) return;
    list.current?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      field.measureInWindow((_x, y, _width, fieldHeight) => {
        // The keyboard covers what the list keeps free at the screen's edge, too.
        const hidden = y + fieldHeight + distance - (top + height - safeAreaBottomInset);
        if (hidden <= 0) return;
        // The list may get lower again before it tells of this.
        change({ offset: known.current.offset + hidden });
        list.current?.scrollTo({ y: known.current.offset, animated: false });
      }),
    );
  }

  const color = (opacity: number) => colord(surface).alpha(opacity).toRgbString();
  return (
    <>
      <ScrollView
        {...props}
        ref={list}
        // As high as the page that is shown, it would have less to scroll, and come back somewhere else.
        style={[props.style, isLeft && { flexGrow: 0, flexBasis: known.current.height }]}
        onContentSizeChange={(_width, contentHeight) => change({ contentHeight })}
        onLayout={({ nativeEvent }) => {
          const { y, height } = nativeEvent.layout;
          change({ height });
          setEnd(y + height);
          showField();
        }}
        onScroll={(event) => {
          change({ offset: event.nativeEvent.contentOffset.y });
          props.onScroll?.(event);
        }}
      />
      {hasMore && (
        <Gradient
          gradientValue={`linear-gradient(180deg, ${color(0)}, ${color(0.8)})`}
          pointerEvents="none"
          style={{
            position: 'absolute',
            start: 0,
            end: 0,
            top: end - fadeHeight - safeAreaBottomInset,
            height: fadeHeight + safeAreaBottomInset,
          }}
        />
      )}
    </>
  );
}
