/*
 * Names all four sides without a value, so the keys exist though nothing is set.
 */
import type { SideValues } from '@/styles/theme/spacing';

export const DEFAULT_VALUES: SideValues = {
  top: undefined,
  right: undefined,
  bottom: undefined,
  left: undefined,
};
