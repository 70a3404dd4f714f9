import type { ReactNode } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { GestureDetector, GestureStateManager, usePanGesture } from 'react-native-gesture-handler';
import { scheduleOnUI } from 'react-native-worklets';
import { getHoldTime } from './hold-time';

export interface HoldAreaProps {
  /** Asked when a finger touches: whether it takes something along once it has rested there. */
  readonly canHold: (touch: { readonly nativeEvent: object }) => boolean;
  /**
   * The finger has taken hold, moves, and leaves. These are worklets: they run on the interface
   * thread, with the place in this area.
   */
  readonly onHold: (x: number, y: number) => void;
  readonly onMove: (x: number, y: number) => void;
  readonly onRelease: () => void;
  readonly testID?: string;
  readonly children: ReactNode;
}

function letGo(handlerTag: number): void {
  'worklet';
  GestureStateManager.fail(handlerTag);
}

/** Everything in it can be touched as usual, until a finger rests. */
export function HoldArea(props: HoldAreaProps) {
  const { canHold, onHold, onMove, onRelease, testID, children } = props;
  const gesture = usePanGesture({
    activateAfterLongPress: getHoldTime(),
    onActivate({ x, y }) {
      'worklet';
      onHold(x, y);
    },
    onUpdate({ x, y }) {
      'worklet';
      onMove(x, y);
    },
    onDeactivate() {
      'worklet';
      onRelease();
    },
  });
  function touch(event: GestureResponderEvent) {
    if (!canHold(event)) scheduleOnUI(letGo, gesture.handlerTag);
  }
  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} onTouchStart={touch} style={styles.area} testID={testID}>
        {children}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
