/*
 * Registers the core set once for all tests and looks at what comes of it: names and their order,
 * handlers, social services, and what the filters and `initBlock` change. The registry is shared,
 * so types that a test adds stay for those after it.
 */
import { beforeAll, expect, test } from 'vitest';
import {
  getBlockSupport,
  getBlockType,
  getBlockTypes,
  getDefaultBlockName,
  getFreeformContentHandlerName,
  getGroupingBlockName,
  getUnregisteredTypeHandlerName,
  registerBlockType,
} from '@/content';
import { installBlockSupports } from '@/styles';
import { coreBlocks } from './core-blocks';
import { registerCoreBlocks } from './register-core-blocks';

const edit = () => null;

beforeAll(() => {
  installBlockSupports();
  registerCoreBlocks({ 'core/paragraph': edit });
});

test('registers the types that the phone edits, in the order of the inserter', () => {
  // This second call brings no views. Had it replaced the types, the `edit` given for the
  // paragraph would be missing below.
  registerCoreBlocks();
  const names = getBlockTypes().map(({ name }) => name.replace('core/', ''));
  // The prefix ends in a hyphen, so `social-link` and `social-links` stay in the list and only the
  // single services drop out.
  expect(names.filter((name) => !name.startsWith('social-link-')).join(' ')).toBe(
    'paragraph heading missing more image video nextpage separator list list-item quote media-text preformatted gallery columns column group freeform button spacer shortcode buttons latest-posts verse cover social-link social-links pullquote file audio block search embed',
  );
  expect(getBlockType('core/paragraph')!.edit).toBe(edit);
  expect([
    getDefaultBlockName(),
    getFreeformContentHandlerName(),
    getUnregisteredTypeHandlerName(),
    getGroupingBlockName(),
  ]).toEqual(['core/paragraph', 'core/freeform', 'core/missing', 'core/group']);
});

test('registers the social services by title, each as a type of its own', () => {
  const services = getBlockTypes().filter(({ name }) => name.startsWith('core/social-link-'));
  const titles = services.map(({ title }) => title);
  expect(titles.length).toBeGreaterThan(10);
  expect(titles).toEqual([...titles].sort((a, b) => a.localeCompare(b)));
  expect(services.every(({ variations, parent }) => !variations.length && parent)).toBe(true);
  // `core/social-link` itself is hidden by name. The services are built from its unfiltered
  // metadata under names of their own, so they can still be offered.
  expect(services.some((type) => getBlockSupport(type, 'inserter', true))).toBe(true);
});

test('knows the types that the phone only names', () => {
  // Read from `coreBlocks`, since none of these is among the registered names above.
  const icon = (name: string) => coreBlocks[`core/${name}`]?.settings.icon;
  const names = 'archives calendar categories code html latest-comments rss table tag-cloud'.split(
    ' ',
  );
  expect(names.map(icon).join(' ')).toBe(
    'archive calendar category code html comment rss blockTable tag',
  );
  expect(coreBlocks['core/text-columns']?.metadata.title).toBe('Text Columns (deprecated)');
});

test('adapts types to the phone', () => {
  expect(getBlockSupport('core/freeform', 'inserter')).toBe(false);
  expect(getBlockSupport('core/social-link', 'inserter')).toBe(false);
  // `initBlock` overrides `gradients` alone; `link` beside it has to survive.
  expect(getBlockSupport('core/quote', 'color')).toMatchObject({ gradients: false, link: true });
  expect(getBlockSupport('core/button', 'color.gradients')).toBe(true);

  const mobileTransforms = (name: string) =>
    getBlockType(name)!.transforms?.supportedMobileTransforms;
  expect(mobileTransforms('core/list-item')).toContain('core/quote');
  // `a/b` stands in no group, so its list is filled in as empty; `a/c` brings a list, which is
  // kept. Both show that the filter also reaches types registered later.
  registerBlockType('a/b', { transforms: {} });
  registerBlockType('a/c', { transforms: { supportedMobileTransforms: ['a/b'] } });
  expect([mobileTransforms('a/b'), mobileTransforms('a/c')]).toEqual([[], ['a/b']]);
});
