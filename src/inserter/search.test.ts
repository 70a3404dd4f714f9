import { expect, test } from 'vitest';
import { getItemSearchRank, type SearchableItem, searchItems } from './search';

const items: Readonly<Record<string, SearchableItem>> = {
  paragraph: {
    id: 'core/paragraph',
    name: 'core/paragraph',
    title: 'Paragraph',
    keywords: ['text'],
  },
  youtube: { id: 'core/embed/youtube', name: 'core/embed', title: 'YouTube' },
  contact: { id: 'vantrel/contact-info', name: 'vantrel/contact-info', title: 'Contact Info' },
  image: { id: 'core/image', name: 'core/image', title: 'Image' },
  cafe: { id: 'a/cafe', name: 'a/cafe', title: 'Café' },
};

test.each([
  ['paragraph', 'Paragraph', 32],
  ['paragraph', 'par', 22],
  ['paragraph', 'paragraph ', 12],
  ['paragraph', 'text', 12],
  ['youtube', 'you', 21],
  ['contact', 'contact', 20],
  ['contact', 'contact info', 30],
  ['contact', 'info contact', 10],
  ['image', '/image', 32],
  ['image', '//image', 12],
  ['cafe', 'cafe', 30],
  ['image', 'video', 0],
])('ranks %s for "%s" with %i', (name, text, rank) => {
  expect(getItemSearchRank(items[name], text)).toBe(rank);
});

test('leaves a list without a search as it is', () => {
  const list = Object.values(items);
  expect(searchItems(list, ' … ')).toBe(list);
  expect(searchItems(list, 'i').map(({ title }) => title)).toEqual(['Image', 'Contact Info']);
});
