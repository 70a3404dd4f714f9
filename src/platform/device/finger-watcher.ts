import type { ViewProps } from 'react-native';
import { finger } from './finger';
import { beginTouch } from './newcomers';

const watcher: ViewProps = {
  // A capturing handler hears of the touch before any control does, and can keep it from them.
  onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY, timestamp }, target }) =>
    !beginTouch({ x: pageX, y: pageY }, target, timestamp),
  onTouchCancel: finger.leave,
  onTouchEnd: finger.leave,
};

/** Properties for the root view, with which it tells where the finger is. */
export const useFingerWatcher = (): ViewProps => watcher;
