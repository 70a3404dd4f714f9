import { type ReactElement, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export interface MeasuredSize {
  /** Null until the view has been laid out. */
  readonly width: number | null;
  readonly height: number | null;
}

/** Gives an element to place inside a view, and the size of that view. */
export function useResizeObserver(): readonly [ReactElement, MeasuredSize] {
  const [size, setSize] = useState<MeasuredSize>({ width: null, height: null });
  const element = useMemo(
    () => (
      <View
        onLayout={({ nativeEvent }) => {
          const { width, height } = nativeEvent.layout;
          setSize((known) =>
            known.width === width && known.height === height ? known : { width, height },
          );
        }}
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      />
    ),
    [],
  );
  return [element, size];
}
