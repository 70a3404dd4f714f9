import type { ViewProps } from 'react-native';
import { finger } from './finger';

const watcher: ViewProps = {
  // A capturing handler hears of the touch before any control does.
  onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } }) {
    finger.touch({ x: pageX, y: pageY });
    return false;
  },
  onTouchCancel: finger.leave,
  onTouchEnd: finger.leave,
};

/** Properties for the root view, with which it tells where the finger is. */
export const useFingerWatcher = (): ViewProps => watcher;
