/*
 * Checks which source answers when a view asks for a setting: a filter, the containers of the
 * block, the theme's features or the older flat keys. Each test puts blocks and settings into a
 * fresh registry and reads a path through a small rendered view, because the hook takes its block
 * from the context around it. Block types, filters and translations live outside that registry, so
 * they are put back by hand.
 */
import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import {
  type Attributes,
  type Block,
  createBlock,
  registerBlockType,
  unregisterBlockType,
} from '@/content';
import {
  addFilter,
  createRegistry,
  RegistryProvider,
  removeFilter,
  setLocaleData,
} from '@/platform';
import { BlockEditContextProvider } from '../block-context';
import { blockEditorStore } from '../store';
import { SETTINGS_DEFAULTS } from './defaults';
import type { BlockEditorSettings } from './settings';
import { useSetting } from './use-setting';

beforeAll(() => {
  // This support makes a block a carrier of settings for itself and what is inside it. "test/text"
  // goes without it, so that its own `settings` attribute can be shown to count for nothing.
  registerBlockType('test/group', {
    supports: { __experimentalSettings: true },
    save: () => null,
  } as any);
  registerBlockType('test/text', { save: () => null } as any);
});
afterAll(() => {
  for (const name of ['test/group', 'test/text']) unregisterBlockType(name);
});

let registry: ReturnType<typeof createRegistry>;
beforeEach(() => {
  registry = createRegistry([blockEditorStore]);
});

/** What a view inside the block is told, or one outside any block. */
function read(path: string, clientId?: string): unknown {
  // Filled while the view renders. Rendering to a string is synchronous, so the value is there
  // when the function returns.
  let value: unknown;
  const Reader = () => {
    value = useSetting(path);
    return null;
  };
  let view: ReactNode = <Reader />;
  if (clientId) {
    // The block has to be in the store already: for an unknown id there is no name to read.
    const name = registry.select(blockEditorStore).getBlock(clientId)!.name;
    view = (
      <BlockEditContextProvider value={{ name, clientId, isSelected: false }}>
        {view}
      </BlockEditContextProvider>
    );
  }
  // Each call renders from scratch, so nothing that the hook remembers between renders plays a
  // part here; the browser test covers that.
  renderToStaticMarkup(<RegistryProvider value={registry}>{view}</RegistryProvider>);
  return value;
}

// "inner text" carries settings but its type lacks the support, so the group's entry for
// "test/text" wins. "inner group" has none of its own and takes the group's general palette.
// "text" has no container, which leaves the editor's entry for its type, and a view outside any
// block gets the editor's general one.
test('the nearest settings win: the block’s containers, its type, the editor', () => {
  const block = (
    clientId: string,
    name: string,
    settings: Attributes | undefined,
    innerBlocks: Block[] = [],
  ): Block => ({
    clientId,
    name,
    isValid: true,
    attributes: { settings },
    innerBlocks,
  });
  const palette = (slug: string) => ({ color: { palette: { custom: [{ slug, color: '' }] } } });
  registry
    .dispatch(blockEditorStore)
    .resetBlocks([
      block(
        'group',
        'test/group',
        { ...palette('group'), blocks: { 'test/text': palette('text') } },
        [
          block('inner group', 'test/group', undefined),
          block('inner text', 'test/text', palette('ignored')),
        ],
      ),
      block('text', 'test/text', undefined),
    ]);
  registry.dispatch(blockEditorStore).updateSettings({
    __experimentalFeatures: { ...palette('editor'), blocks: { 'test/text': palette('type') } },
  });
  const slug = (clientId?: string) =>
    (read('color.palette', clientId) as { slug: string }[])[0].slug;
  expect([slug('inner text'), slug('inner group'), slug('text'), slug()]).toEqual([
    'text',
    'group',
    'type',
    'editor',
  ]);
});

const red = { slug: 'red', color: '#f00' };

test('what a theme or a post lists beside presets is passed over', () => {
  // Two of the three entries have to go: null is no record, and the last one has no slug.
  const settings = { color: { palette: { theme: [null, red, { color: '#f00' }] } } } as Attributes;
  const { updateSettings, resetBlocks } = registry.dispatch(blockEditorStore);
  const group = { ...createBlock('test/group'), attributes: { settings } };
  resetBlocks([group]);
  expect(read('color.palette', group.clientId)).toEqual([red]);
  // A container's settings are filtered when they are read; the editor's are already filtered when
  // the store gives them back, including those under `blocks`.
  updateSettings({ __experimentalFeatures: { ...settings, blocks: { 'test/text': settings } } });
  const usable = { color: { palette: { theme: [red] } } };
  expect(registry.select(blockEditorStore).getSettings().__experimentalFeatures).toEqual({
    ...usable,
    blocks: { 'test/text': usable },
  });
});

// A bare `{}` leaves the defaults alone. "color" is refused as a whole section, although the
// defaults have a record there. A theme's `false` and `null` come through as they are, since only
// a missing "typography.dropCap" turns into true. The empty `default` list loses to `theme`, and
// "typography.customLineHeight" reaches `enableCustomLineHeight` by way of its newer name,
// "typography.lineHeight".
test.each<[settings: BlockEditorSettings, path: string, expected: unknown]>([
  [{}, 'color', undefined],
  [{}, 'typography.dropCap', true],
  [{ __experimentalFeatures: { typography: { dropCap: false } } }, 'typography.dropCap', false],
  [
    { __experimentalFeatures: { color: { palette: { theme: [red], default: [] } } } },
    'color.palette',
    [red],
  ],
  [{ __experimentalFeatures: { spacing: { blockGap: null } } }, 'spacing.blockGap', null],
  [{}, 'color.custom', undefined],
  [{ disableCustomColors: true }, 'color.custom', false],
  [{}, 'typography.fontSizes', undefined],
  [{ enableCustomUnits: true }, 'spacing.units', ['px', 'em', 'rem', 'vh', 'vw', '%']],
  [{ enableCustomUnits: ['px'] }, 'spacing.units', ['px']],
  [{ enableCustomLineHeight: true }, 'typography.customLineHeight', true],
])('with %j, %s is %j', (settings, path, expected) => {
  registry.dispatch(blockEditorStore).updateSettings(settings);
  expect(read(path)).toEqual(expected);
});

test('a filter decides first, and sees the path as it was asked', () => {
  // Returning the given value, which is undefined, lets the normal lookup go on. The second path
  // shows that: it ends at a flat key that isn't set.
  addFilter('blockEditor.useSetting.before', 'test', (value, path) =>
    path === 'typography.customLineHeight' ? 'filtered' : value,
  );
  expect([read('typography.customLineHeight'), read('typography.lineHeight')]).toEqual([
    'filtered',
    undefined,
  ]);
  removeFilter('blockEditor.useSetting.before', 'test');
});

test('the names of the presets follow the language', () => {
  setLocaleData({ Black: ['Schwarz'] });
  expect(SETTINGS_DEFAULTS.colors![0]).toEqual({
    name: 'Schwarz',
    slug: 'black',
    color: '#000000',
  });
  // The very same preset object has to go back to the untranslated name, which also leaves the
  // language clean for later tests.
  setLocaleData({});
  expect(SETTINGS_DEFAULTS.colors![0].name).toBe('Black');
});
