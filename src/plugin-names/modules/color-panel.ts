// Whether a block has a part that may have a colour of its own, and there is any to choose.

import { offersColor } from '@/panels';
import type { BlockStyleSettings } from '@/styles';

const createGate = (part: Parameters<typeof offersColor>[1]) => (settings: BlockStyleSettings) =>
  offersColor(settings, part);

export const useHasTextPanel = createGate('text');
export const useHasBackgroundPanel = createGate('background');
export const useHasLinkPanel = createGate('link');
export const useHasHeadingPanel = createGate('heading');
export const useHasButtonPanel = createGate('button');
export const useHasCaptionPanel = createGate('caption');
