import { type PressableProps, View } from 'react-native';

/** A browser knows no `hitSlop`: behind what stands in the touchable, a larger view takes such touches. */
export function withTouchMargin({ children, hitSlop, disabled }: PressableProps) {
  if (!hitSlop || disabled || typeof children === 'function') return children;
  const sides =
    typeof hitSlop === 'number'
      ? { top: hitSlop, bottom: hitSlop, left: hitSlop, right: hitSlop }
      : hitSlop;
  const { top = 0, bottom = 0, left = 0, right = 0 } = sides;
  const place = { top: -top, bottom: -bottom, left: -left, right: -right } as const;
  return (
    <>
      <View style={[{ position: 'absolute' }, place]} />
      {children}
    </>
  );
}
