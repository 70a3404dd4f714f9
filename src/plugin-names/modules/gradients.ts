import type { GradientColor } from '@/controls/colors/gradient-text';
import { __ } from '@/platform';

export const getGradientBaseColors = (group: readonly GradientColor[]): readonly string[] =>
  group.map(([color]) => color);

/** Their names are translated when they are read: this module loads before the language is set. */
export const GRADIENT_OPTIONS = [
  {
    value: 'linear-gradient',
    get label() {
      return __('Linear');
    },
  },
  {
    value: 'radial-gradient',
    get label() {
      return __('Radial');
    },
  },
] as const;
