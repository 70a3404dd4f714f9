import type { AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import type { SupportAttributes } from '@/styles';
import { platformSite } from '../shared/platform-site';

const metadata = {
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
} satisfies BlockMetadata;

export type RssAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const rss: BlockDefinition<RssAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'rss' },
};
