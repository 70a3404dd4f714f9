import { isRTL } from '@/platform';

/**
 * Where something stands that a post has at the left or at the right: sites mean the sides of the
 * screen, whichever way its texts run.
 */
export function getSideOfScreen(align: string | undefined) {
  if (align !== 'left' && align !== 'right') return undefined;
  return (align === 'left') === isRTL() ? 'flex-end' : 'flex-start';
}
