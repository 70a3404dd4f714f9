/*
 * Puts together the paragraph block's definition from its metadata, save function, older forms,
 * transforms and merging.
 */
import type { BlockDefinition } from '@/content';
import { __ } from '@/platform';
import { joinContent } from '../join-content';
import { deprecated } from './deprecated';
import { metadata } from './metadata';
import { save } from './save';
import { transforms } from './transforms';

export const paragraph: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'paragraph',
    save,
    deprecated,
    transforms,
    merge: joinContent,
    // Only the accessibility context gets a label, and empty content is read as "Empty".
    __experimentalLabel: ({ content }, { context }) =>
      context === 'accessibility' ? content || __('Empty') : undefined,
  },
};
