import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';

/** For types whose blocks are spoken of by their text. */
export const getSpokenText: BlockDefinition['settings']['__experimentalLabel'] = (
  { content },
  { context },
) => (context === 'accessibility' ? content || __('Empty') : undefined);
