import type { MouseEvent } from 'react';

/**
 * For what stands in something else to press, or was opened from there: a browser has everything
 * around a touched view hear of the press, too, even across windows.
 */
export const keepPress = { onClick: (event: MouseEvent) => event.stopPropagation() };
