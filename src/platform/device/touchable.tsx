import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  type View,
} from 'react-native';
import { addControl, isNewcomer } from './newcomers';

export interface TouchableProps extends PressableProps {
  readonly ref?: Ref<View>;
}

type Handler = ((event: GestureResponderEvent) => void) | null;

/**
 * Anything to press. For a moment after it has appeared or moved under a finger it ignores it: the
 * second tap on a word mustn't press what has come there.
 */
export function Touchable({ ref, style, ...props }: TouchableProps) {
  const { accessibilityLabel, onPress, onPressIn, onPressOut, onLongPress } = props;
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => view.current!);
  useLayoutEffect(() => addControl(view.current!, accessibilityLabel), [accessibilityLabel]);

  const unlessNew = (handler?: Handler) =>
    handler &&
    ((event: GestureResponderEvent) => {
      if (!isNewcomer(view.current!)) handler(event);
    });
  const getStyle = (state: PressableStateCallbackType) =>
    typeof style === 'function'
      ? style({ ...state, pressed: state.pressed && !isNewcomer(view.current!) })
      : style;
  return (
    <Pressable
      {...props}
      ref={view}
      onLongPress={unlessNew(onLongPress)}
      onPress={unlessNew(onPress)}
      onPressIn={unlessNew(onPressIn)}
      onPressOut={unlessNew(onPressOut)}
      style={typeof style === 'function' ? getStyle : style}
    />
  );
}
