import type { ViewProps } from 'react-native';
import { finger } from './finger';

const watcher: ViewProps = {
  // Asked first of all views, before any control hears of the touch.
  onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } }) {
    finger.touch({ x: pageX, y: pageY });
    return false;
  },
  onTouchCancel: finger.leave,
  onTouchEnd: finger.leave,
};

/** Properties for the root view, with which it tells where the finger is. */
export const useFingerWatcher = (): ViewProps => watcher;
