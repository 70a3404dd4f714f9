import type { BlockDefinition } from '@/content';
import { joinContent } from '../shared/join-content';
import { getSpokenText } from '../shared/spoken-text';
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
    __experimentalLabel: getSpokenText,
  },
};
