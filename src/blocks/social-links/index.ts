import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import { metadata, type SocialLinksAttributes, save } from './saved-form';

export const socialLinks: BlockDefinition<SocialLinksAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'share', save, deprecated },
};
