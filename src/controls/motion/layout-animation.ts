import { LayoutAnimation, UIManager, type ViewStyle } from 'react-native';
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

/** A phone animates whole layouts, so a view needs nothing of its own. */
export const heightTransition: ViewStyle | undefined = undefined;
