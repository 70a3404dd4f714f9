import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { getFocusedField } from './focused-field';
import type { SheetListProps } from './sheet-context';

/** Between the field and what covers the list, in points. */
const distance = 12;

/**
 * What scrolls in a sheet. When it gets lower for the keyboard, the field in which one types stays in
 * sight.
 */
export function SheetList(props: Partial<SheetListProps>) {
  const { safeAreaBottomInset = 0 } = props;
  const list = useRef<ScrollView>(null);
  const offset = useRef(0);

  function showField() {
    const field = getFocusedField();
    if (!field) return;
    list.current?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      field.measureInWindow((_x, y, _width, fieldHeight) => {
        // The keyboard covers what the list keeps free at the screen's edge, too.
        const end = top + height - safeAreaBottomInset;
        const hidden = y + fieldHeight + distance - end;
        if (hidden > 0) list.current?.scrollTo({ y: offset.current + hidden, animated: false });
      }),
    );
  }
  return (
    <ScrollView
      {...props}
      ref={list}
      onLayout={showField}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        props.onScroll?.(event);
      }}
    />
  );
}
