import { useRef } from 'react';
import { View } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import type { FollowingViewProps } from './following-view';

/** The animated views of the phones don't change their styles in our bundles for browsers. */
export function FollowingView({ getPlace, values, style, ...view }: FollowingViewProps) {
  const element = useRef<View>(null);
  useAnimatedReaction(
    getPlace,
    ({ x, y, opacity }) => {
      // The post may close while a finger is dragging in it.
      const style = (element.current as HTMLElement | null)?.style;
      if (style) Object.assign(style, { transform: `translate(${x}px, ${y}px)`, opacity });
    },
    [...values],
  );
  return (
    <View
      ref={element}
      pointerEvents="none"
      {...view}
      style={[{ position: 'absolute', top: 0, left: 0 }, style]}
    />
  );
}
