import type { GradientColor } from '@/controls/colors/gradient-text';

export const getGradientBaseColors = (group: readonly GradientColor[]): readonly string[] =>
  group.map(([color]) => color);
