import { LayoutAnimation, UIManager } from 'react-native';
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
