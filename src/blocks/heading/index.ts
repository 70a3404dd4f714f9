import type { BlockDefinition } from '@/content';
import { __, sprintf } from '@/platform';
import { joinContent } from '../shared/join-content';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';

export const heading: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'heading',
    save,
    deprecated,
    transforms,
    merge: joinContent,
    __experimentalLabel: ({ content, level }, { context }) => {
      if (context === 'list-view') return content || undefined;
      if (context !== 'accessibility') return undefined;
      return content
        ? sprintf(__('Level %1$s. %2$s'), level, content)
        : sprintf(__('Level %s. Empty.'), level);
    },
  },
};
