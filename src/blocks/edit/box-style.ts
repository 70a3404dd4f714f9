import { pick } from 'es-toolkit';
import type { MergedGlobalStyles } from '@/styles/phone';

/** What a block's look says of the box around the blocks inside. */
export const getBoxStyle = (style: MergedGlobalStyles) =>
  pick(style, ['backgroundColor', 'padding']);
