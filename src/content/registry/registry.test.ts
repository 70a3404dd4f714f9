/*
 * Runs the registry's functions against one shared store, so what a test registers must be gone
 * before the next begins. Registration is followed from the check of a name, through metadata,
 * settings and filter, to what the lookups give back. Several tests compare with `toBe`, because
 * callers may rely on getting the same object until something relevant changes. Others add styles,
 * variations or translations before or after the type, to fix that the result doesn't hang on the
 * order of these calls.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { addFilter, removeFilter, resetLocaleData, select, setLocaleData } from '@/platform';
import type { BlockType } from '../blocks/block-type';
import {
  getBlockSupport,
  getBlockType,
  getBlockTypes,
  getBlockVariations,
  getCategories,
  getChildBlockNames,
  getMatchingVariation,
  hasBlockSupport,
  registerBlockStyle,
  registerBlockVariation,
} from './lookups';
import {
  registerBlockType,
  unregisterBlockType,
  unstable__bootstrapServerSideBlockDefinitions,
} from './register-block-type';
import { blocksStore } from './store';

// Removing a type drops its styles and variations from the store too, so names like `a/b` can be
// used again. The loop walks the list as it was at the start, since the store replaces its lists
// and doesn't alter them.
afterEach(() => {
  for (const { name } of getBlockTypes()) unregisterBlockType(name);
});

describe('registerBlockType', () => {
  test.each(['core/paragraph', 'vantrel/contact-info', 'a1/b-2'])('accepts %s', (name) => {
    expect(registerBlockType(name, { title: 'T' })).toMatchObject({ name, title: 'T' });
  });

  test.each(['Core/x', 'x', 'a/b c', 'a_b/c', '1a/b', 'a/-b', 'a/b/c', '', null])(
    'refuses %s',
    (name) => {
      // Among the names are one part, three parts, a capital, a first part that begins with a
      // digit and a second that begins with a hyphen. A refused name must also leave nothing in
      // the store.
      expect(registerBlockType(name as string, { title: 'T' })).toBeUndefined();
      expect(getBlockTypes()).toEqual([]);
    },
  );

  test('leaves the first of a name as it is', () => {
    const first = registerBlockType('a/b', { title: 'First' });
    expect(registerBlockType('a/b', { title: 'Second' })).toBeUndefined();
    expect(getBlockType('a/b')).toBe(first);
  });

  test('takes known fields of metadata, each replaced whole by the settings', () => {
    const metadata = {
      name: 'meta/one',
      title: 'One',
      supports: { align: true, anchor: true },
      category: null,
      style: 'sheet',
      textdomain: 'default',
    };
    const type = registerBlockType(metadata as never, { supports: { html: false } })!;
    expect(type).toMatchObject({ title: 'One', supports: { html: false }, keywords: [] });
    // `style` and `textdomain` aren't taken over and the null `category` is left out, so these
    // keys must be missing altogether, not present as undefined.
    for (const key of ['style', 'textdomain', 'category']) expect(type).not.toHaveProperty(key);

    // Frees the name, as the first type of a name stays. The metadata given for it outlives the
    // removal: further down the title is still `One`, not `Later` or `Two`.
    unregisterBlockType('meta/one');
    const later = { api_version: 1, uses_a_form: 2, ancestor: ['a/b'], title: 'Later' };
    unstable__bootstrapServerSideBlockDefinitions({ 'meta/one': later, 'meta/two': later });
    expect(registerBlockType('meta/two')).toMatchObject({
      title: 'Later',
      apiVersion: 1,
      usesAForm: 2,
    });
    // The first metadata had no `ancestor`, so that comes from the bootstrapped definition, while
    // `apiVersion` is 2 and not the definition's 1.
    const again = registerBlockType(
      { name: 'meta/one', title: 'Two', apiVersion: 2 },
      { icon: 'x' },
    );
    expect(again).toMatchObject({
      title: 'One',
      ancestor: ['a/b'],
      apiVersion: 2,
      icon: { src: 'x' },
    });
  });

  test('passes each type and each of its older forms through the filter, by their own supports', () => {
    const seen: unknown[] = [];
    addFilter('blocks.registerBlockType', 'test', (type: BlockType, name: string) => {
      seen.push([name, 'isDeprecation' in type, type.apiVersion]);
      // The first older form declares no supports but must still arrive with a `supports` object,
      // or reading `anchor` here would throw.
      return type.supports.anchor
        ? { ...type, attributes: { ...type.attributes, anchor: { type: 'string' } } }
        : type;
    });
    const save = () => null;
    const type = registerBlockType('a/b', {
      apiVersion: 2,
      attributes: { text: {} },
      supports: { anchor: true },
      deprecated: [
        { save, attributes: { old: {} } },
        { save, supports: { anchor: true } },
      ],
    })!;
    // Removed before the expectations, so that a failing one doesn't leave the filter to later
    // tests.
    removeFilter('blocks.registerBlockType', 'test');
    // The type comes first, then its older forms in their order. These show no `apiVersion`, so
    // they don't inherit the type's 2.
    expect(seen).toEqual([
      ['a/b', false, 2],
      ['a/b', true, undefined],
      ['a/b', true, undefined],
    ]);
    const attributeNames = [type, ...type.deprecated!].map((form) => Object.keys(form.attributes!));
    expect(attributeNames).toEqual([
      ['text', 'lock', 'anchor'],
      ['old', 'lock'],
      ['lock', 'anchor'],
    ]);
  });
});

test('follows the language, whatever it was when the type registered', () => {
  const metadata = {
    name: 'a/quote',
    title: 'Quote',
    description: 'Words of others.',
    keywords: ['saying'],
    styles: [{ name: 'plain', label: 'Plain' }],
    textdomain: 'plug-in',
  };
  const type = registerBlockType(metadata, { description: 'As given.' })!;
  const types = getBlockTypes();
  registerBlockStyle('a/quote', { name: 'round', label: 'Round' });
  // This entry has no context, while block titles are looked up under one, so the list must stay
  // the identical array.
  setLocaleData({ Quote: ['Zitat'] }, 'plug-in', 'de');
  expect([getBlockType('a/quote'), getBlockTypes()]).toEqual([type, types]);
  expect(getBlockTypes()).toBe(types);

  // Gettext joins a context and its text with U+0004, so the title is found under `block title`,
  // that character and `Quote`.
  const inContext = (context: string, text: string) => `block ${context}\u0004${text}`;
  const catalogue = {
    [inContext('title', 'Quote')]: ['Zitat'],
    [inContext('keyword', 'saying')]: ['Spruch'],
    [inContext('style label', 'Plain')]: ['Schlicht'],
  };
  setLocaleData(catalogue, 'plug-in', 'de');
  expect(getBlockType('a/quote')).toMatchObject({
    title: 'Zitat',
    description: 'As given.',
    keywords: ['Spruch'],
  });
  const labels = () =>
    select(blocksStore)
      .getBlockStyles('a/quote')!
      .map(({ label }) => label);
  expect(labels()).toEqual(['Schlicht', 'Round']);
  resetLocaleData('plug-in');
  expect([getBlockType('a/quote')?.title, ...labels()]).toEqual(['Quote', 'Plain', 'Round']);
});

test('looks supports up by key, path and list, also for a type that is still being registered', () => {
  const settings = { supports: { color: { text: false }, align: ['wide'] } };
  registerBlockType('a/b', settings);
  for (const type of ['a/b', settings]) {
    expect(getBlockSupport(type, 'align')).toEqual(['wide']);
    expect(getBlockSupport(type, ['color', 'link'], 'none')).toBe('none');
    // A declared `false` beats the default of true, while the undeclared `inserter` takes whatever
    // default is passed.
    expect(hasBlockSupport(type, 'color.text', true)).toBe(false);
    expect(hasBlockSupport(type, 'inserter', true)).toBe(true);
    expect(hasBlockSupport(type, 'inserter')).toBe(false);
  }
  expect(hasBlockSupport('a/unknown', 'inserter', true)).toBe(true);
});

test('keeps variations and styles that come before their type, after its own and once', () => {
  const loom = { name: 'loom', isActive: ['provider'], attributes: { provider: 'loom' } };
  registerBlockVariation('a/embed', loom);
  registerBlockVariation('a/embed', loom);
  registerBlockStyle('a/embed', { name: 'round', label: 'Round' });
  registerBlockType('a/embed', {
    variations: [{ name: 'own', scope: ['block'], isActive: ({ provider }) => provider === 'own' }],
  });
  const names = (scope?: 'inserter' | 'block' | 'transform') =>
    getBlockVariations('a/embed', scope).map(({ name }) => name);
  // `own` comes first though it was added last. `loom` names no scope and is offered for `block`
  // and `inserter`, `own` for `block` alone, and neither for `transform`.
  expect([names(), names('inserter'), names('transform')]).toEqual([['own', 'loom'], ['loom'], []]);
  expect(select(blocksStore).getBlockStyles('a/embed')).toHaveLength(1);
  const active = (provider: string) =>
    select(blocksStore).getActiveBlockVariation('a/embed', { provider })?.name;
  expect(['loom', 'own', 'other'].map(active)).toEqual(['loom', 'own', undefined]);
});

test('gives the identical list of types until one comes or goes', () => {
  registerBlockType('a/parent');
  registerBlockType('a/child', { parent: ['a/parent'] });
  const types = getBlockTypes();
  // Variations are kept apart from the types, so adding one doesn't renew the list.
  registerBlockVariation('a/child', { name: 'x' });
  expect(getBlockTypes()).toBe(types);
  expect(getChildBlockNames('a/parent')).toEqual(['a/child']);
  unregisterBlockType('a/child');
  expect(getBlockTypes()).not.toBe(types);
  expect(getChildBlockNames('a/parent')).toEqual([]);
  expect(getCategories().map(({ slug }) => slug)).toContain('media');
});

test('finds the one variation that a block is', () => {
  const row = { name: 'row', attributes: { layout: { type: 'flex' } } };
  const stack = { name: 'stack', attributes: { layout: { orientation: 'vertical' } } };
  const variations = [row, stack, { name: 'plain' }];
  const find = (layout: object) => getMatchingVariation({ layout }, variations);
  expect(find({ type: 'flex', flexWrap: 'nowrap' })).toBe(row);
  // `row` and `stack` both fit this layout, and of two candidates none is chosen. Above, the
  // additional `flexWrap` did no harm, and `plain`, which has no attributes, didn't count as a
  // second match.
  expect(find({ type: 'flex', orientation: 'vertical' })).toBe(undefined);
});
