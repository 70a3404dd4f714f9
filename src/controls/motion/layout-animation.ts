import {
  type KeyboardEvent,
  LayoutAnimation,
  type LayoutAnimationType,
  UIManager,
  type ViewStyle,
} from 'react-native';
import { isAndroid } from '@/platform/device';

if (isAndroid()) UIManager.setLayoutAnimationEnabledExperimental?.(true);

/** Eases the next change of layout, and fades what appears or disappears with it. */
export function performLayoutAnimation(duration = 300): void {
  const { Types, Properties } = LayoutAnimation;
  const fade = { type: Types.easeInEaseOut, property: Properties.opacity };
  LayoutAnimation.configureNext({
    duration,
    create: fade,
    update: { type: Types.easeInEaseOut },
    delete: fade,
  });
}

type KeyboardMotion = Pick<KeyboardEvent, 'duration'> & { readonly easing?: string };

/**
 * Has what changes its place next move as the keyboard does: as long, and in the same curve. Gives a
 * style for the view that changes.
 */
export function followKeyboard({ duration, easing }: KeyboardMotion): ViewStyle | undefined {
  if (!duration || !easing) return undefined;
  const type = (LayoutAnimation.Types as Record<string, LayoutAnimationType>)[easing] ?? 'keyboard';
  const fade = { type, property: LayoutAnimation.Properties.opacity };
  LayoutAnimation.configureNext({
    duration: Math.max(duration, 10),
    create: fade,
    update: { type },
    delete: fade,
  });
  return undefined;
}

/** A phone animates whole layouts, so a view needs nothing of its own. */
export const heightTransition: ViewStyle | undefined = undefined;
