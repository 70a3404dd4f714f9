import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  // biome-ignore lint/style/noRestrictedImports: everything else uses what is made of it here.
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  StyleSheet,
  type View,
} from 'react-native';
import { addControl } from './newcomers';
import { onceDrawn } from './once-drawn';
import { withTouchMargin } from './touch-margin';

export interface TouchableProps extends PressableProps {
  readonly ref?: Ref<View>;
  /** Has it turn pale while it is pressed. */
  readonly fades?: boolean;
}

/**
 * Anything to press. The second tap of a double tap doesn't reach it where it has only just come. A press
 * finds what was typed before it, even if a busy phone tells of both at once.
 */
export function Touchable({ ref, style, fades, ...props }: TouchableProps) {
  const name = props.accessibilityLabel;
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => view.current!);
  useLayoutEffect(() => addControl({ view: view.current!, name }), [name]);

  const latest = useRef(props);
  latest.current = props;
  const inTurn = (name: 'onPress' | 'onPressIn') =>
    props[name] &&
    ((event: GestureResponderEvent) => {
      // Otherwise the phone kit empties it when this has run. A browser's keys have no such method.
      event.persist?.();
      // What has gone by then isn't pressed.
      onceDrawn(() => view.current && latest.current[name]?.(event));
    });

  const getStyle = (state: PressableStateCallbackType) => [
    typeof style === 'function' ? style(state) : style,
    fades && state.pressed && styles.faded,
  ];
  return (
    <Pressable
      {...props}
      ref={view}
      onPress={inTurn('onPress')}
      onPressIn={inTurn('onPressIn')}
      // In a browser, `focusable` does nothing by itself.
      tabIndex={props.focusable === false ? -1 : props.tabIndex}
      style={fades || typeof style === 'function' ? getStyle : style}
    >
      {withTouchMargin(props)}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  faded: { opacity: 0.5 },
});
