import type { BlockDefinition } from '@/content';
import { platformSite } from '../shared/platform-site';

export const rss: BlockDefinition = {
  name: 'core/rss',
  metadata: {
    apiVersion: 2,
    name: 'core/rss',
    title: 'RSS',
    category: 'widgets',
    description: 'Display entries from any RSS or Atom feed.',
    keywords: ['atom', 'feed'],
    textdomain: 'default',
    attributes: {
      columns: { type: 'number', default: 2 },
      blockLayout: { type: 'string', default: 'list' },
      feedURL: { type: 'string', default: '' },
      itemsToShow: { type: 'number', default: 5 },
      displayExcerpt: { type: 'boolean', default: false },
      displayAuthor: { type: 'boolean', default: false },
      displayDate: { type: 'boolean', default: false },
      excerptLength: { type: 'number', default: 55 },
    },
    supports: { align: true, anchor: true, html: false },
    example: { attributes: { feedURL: platformSite } },
  },
  settings: { icon: 'rss' },
};
