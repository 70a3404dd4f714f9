import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { FocalPoint } from '@/blocks';
import { Icon, mediaGlyphs } from '@/icons';

/** A place in a picture that can be moved without drawing anything again: `setValue({ x, y })`. */
export function useMovingPoint({ x, y }: FocalPoint): Animated.ValueXY {
  const [point] = useState(() => new Animated.ValueXY({ x: Number(x), y: Number(y) }));
  useEffect(() => point.setValue({ x: Number(x), y: Number(y) }), [point, x, y]);
  return point;
}

const percent = { inputRange: [0, 1], outputRange: ['0%', '100%'] };

const size = 50;

/** The rings around a spot of what they lie on. */
export const FocalPointMark = ({ point }: { readonly point: Animated.ValueXY }) => (
  <Animated.View
    style={[
      styles.rings,
      { left: point.x.interpolate(percent), top: point.y.interpolate(percent) },
    ]}
  >
    <Icon icon={mediaGlyphs.focalPoint} size={size} />
  </Animated.View>
);

const styles = StyleSheet.create({
  rings: {
    position: 'absolute',
    marginTop: -size / 2,
    marginLeft: -size / 2,
    opacity: 0.8,
    pointerEvents: 'none',
  },
});
