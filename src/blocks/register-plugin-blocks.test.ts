/*
 * Registers the plug-in's blocks as a start on a phone would, and checks what the registry offers
 * after changes of site, phone, filters and language. Types, groups, filters and texts are shared
 * by the tests: the core set is registered once, while the plug-in's types are put in before each
 * test and taken out after it. `setupVantrelEditor` has to run before `registerVantrelBlocks`,
 * which looks up what is available as it registers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  createBlock,
  getBlockType,
  getBlockTypes,
  getCategories,
  registerBlockType,
  setCategories,
  switchToBlockType,
  unregisterBlockType,
} from '@/content';
import { addFilter, removeFilter, resetLocaleData, setLocaleData } from '@/platform';
import { installBlockSupports } from '@/styles';
import { setupVantrelEditor } from '@/vantrel';
import { registerCoreBlocks } from './register-core-blocks';
import { registerVantrelBlocks, removeVantrelBlocks } from './register-plugin-blocks';
import { firstRegisteredCategory } from './shared/first-registered-category';

installBlockSupports();
registerCoreBlocks();

const registered = () =>
  getBlockTypes()
    .map(({ name }) => name)
    .filter((name) => !name.startsWith('core/'));

beforeEach(() => {
  setupVantrelEditor(undefined, 'android');
  registerVantrelBlocks({});
});
afterEach(() => {
  removeVantrelBlocks();
  resetLocaleData();
});

test('a site has the types of the plug-in that this editor can show, and the next site its own', () => {
  const names = ['contact-info', 'address', 'email', 'phone', 'story'];
  // Children follow their parent, so `address`, `email` and `phone` come between `contact-info`
  // and `story`.
  expect(registered().slice(0, 5)).toEqual(names.map((name) => `vantrel/${name}`));
  setupVantrelEditor({ isVantrelActive: false }, 'android');
  registerVantrelBlocks({});
  expect(registered()).toEqual([]);
});

test('a filter that fails for a type keeps none away', () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Takes out what `beforeEach` has registered, so that the types found below must have come past
  // the failing filter.
  removeVantrelBlocks();
  addFilter('blocks.registerBlockType', 'test', (type, name) => {
    if (name === 'vantrel/contact-info') throw new Error('No');
    return type;
  });
  registerVantrelBlocks({});
  removeFilter('blocks.registerBlockType', 'test');
  expect(registered()).toEqual(expect.arrayContaining(['vantrel/contact-info', 'vantrel/story']));
  expect(logged).toHaveBeenCalledOnce();
  logged.mockRestore();
});

test.each([
  [['text', 'layout', 'media'], 'media'],
  [['text', 'layout'], 'layout'],
  [['text'], undefined],
])('of the groups %j, a type stands in the first that it knows: %s', (slugs, expected) => {
  const all = getCategories();
  setCategories(slugs.map((slug) => ({ slug, title: slug })));
  // The order of the arguments decides, not that of the groups: 'media' wins in the first row
  // though 'layout' stands before it.
  const find = () => firstRegisteredCategory('media', 'layout');
  if (expected) expect(find()).toBe(expected);
  else expect(find).toThrow('Could not find a category from the provided list: media,layout');
  setCategories(all);
});

test('hosted videos are edited on iPhones alone', () => {
  const isKnown = (phone: 'ios' | 'android') => {
    setupVantrelEditor(undefined, phone);
    registerVantrelBlocks({});
    return registered().includes('reelcaster/video');
  };
  // The third start matters as much as the second: going back to Android has to unregister a type
  // that is there.
  expect([isKnown('android'), isKnown('ios'), isKnown('android')]).toEqual([false, true, false]);
});

test('the groups of the plug-in stand last, each once', () => {
  const [text] = getCategories();
  // Starts with an old 'grow' in front, which has to give way to the new one behind 'text' rather
  // than stand beside it.
  setCategories([{ slug: 'grow', title: 'Old' }, text]);
  registerVantrelBlocks({});
  expect(getCategories().map(({ slug, title }) => `${slug}: ${title}`)).toEqual([
    'text: Text',
    'earn: Earn',
    'grow: Grow',
  ]);
});

test('a type is called as the language of the moment says', () => {
  expect(getBlockType('vantrel/contact-info')?.title).toBe('Contact Info');
  // Nothing is registered again after this, so the title has to be read anew at each access.
  setLocaleData({ 'Contact Info': ['Kontaktinfo'] }, 'vantrel');
  expect(getBlockType('vantrel/contact-info')?.title).toBe('Kontaktinfo');
});

test('the contact widget of a site becomes a block, with a map where a type shows maps', () => {
  const widgetTypes = ['core/legacy-widget', 'vantrel/map'];
  const attributes = { address: {}, idBase: {}, instance: {} };
  // Neither the core set nor the plug-in registers these two, so the test does, and removes them
  // at its end.
  for (const name of widgetTypes) registerBlockType(name, { attributes });
  const convert = (raw?: object) => {
    const instance = { idBase: 'widget_contact_info', instance: { raw } };
    const widget = createBlock('core/legacy-widget', instance);
    const made = switchToBlockType(widget, 'vantrel/contact-info');
    // Pairs the short name of each inner block with the text it holds, whichever of the four
    // attributes that is in.
    return made?.[0].innerBlocks.map(({ name, attributes }) => [
      name.split('/')[1],
      attributes.content ?? attributes.email ?? attributes.phone ?? attributes.address,
    ]);
  };
  const raw = { title: 'Us<script>a()</script>', email: 'a@b.co', phone: '5', address: 'Here' };
  const details = [
    ['heading', 'Us'],
    ['email', 'a@b.co'],
    ['phone', '5'],
    ['address', 'Here'],
  ];
  expect(convert({ ...raw, showmap: 1 })).toEqual([...details, ['map', 'Here']]);
  expect(convert({ ...raw, hours: '9 to 5' })).toEqual([...details, ['paragraph', '9 to 5']]);
  // Without `raw` there is nothing to convert: the switch gives no block, and `made?.` makes that
  // undefined.
  expect(convert()).toBeUndefined();
  for (const name of widgetTypes) unregisterBlockType(name);
});
