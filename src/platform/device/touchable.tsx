import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import {
  // biome-ignore lint/style/noRestrictedImports: everything else uses what is made of it here.
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  StyleSheet,
  type View,
} from 'react-native';
import { addControl } from './newcomers';
import { withTouchMargin } from './touch-margin';

export interface TouchableProps extends PressableProps {
  readonly ref?: Ref<View>;
  /** Has it turn pale while it is pressed. */
  readonly fades?: boolean;
}

/**
 * Anything to press. For a moment after it has appeared or moved to where a finger already was, it
 * ignores that finger: the second tap on a word mustn't press what has come there.
 */
export function Touchable({ ref, style, fades, ...props }: TouchableProps) {
  const name = props.accessibilityLabel;
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => view.current!);
  const [isNew, setNew] = useState(false);
  useLayoutEffect(() => addControl({ view: view.current!, name, setNew }), [name]);

  const shy = isNew && styles.shy;
  const getStyle = (state: PressableStateCallbackType) => [
    typeof style === 'function' ? style(state) : style,
    fades && state.pressed && styles.faded,
    shy,
  ];
  return (
    <Pressable
      {...props}
      ref={view}
      // In a browser, `focusable` does nothing by itself.
      tabIndex={props.focusable === false ? -1 : props.tabIndex}
      style={fades || typeof style === 'function' ? getStyle : [style, shy]}
    >
      {withTouchMargin(props)}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  faded: { opacity: 0.5 },
  shy: { pointerEvents: 'none' },
});
