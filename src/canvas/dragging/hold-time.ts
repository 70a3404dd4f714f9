import { isIOS } from '@/platform/device';

/**
 * Milliseconds that a finger rests before it takes something along. The text view of an iPhone would
 * select a word after 500, and keep the finger for that.
 */
export const getHoldTime = (): number => (isIOS() ? 450 : 500);
