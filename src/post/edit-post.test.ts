import { expect, test, vi } from 'vitest';
import { blockEditorStore } from '@/document';
import { connectScreenReader } from '@/platform';
import { openScreen } from './open-screen.fixture';
import { preferencesStore } from './preferences';

test('the block settings sheet opens and closes', () => {
  const { screen, select, preferences } = openScreen();
  expect(select.getActiveGeneralSidebarName()).toBeUndefined();
  screen.closeGeneralSidebar();
  screen.openGeneralSidebar('');
  expect(preferences.get('core/edit-post', 'isComplementaryAreaVisible')).toBeUndefined();
  const states = ['openGeneralSidebar', 'closeGeneralSidebar', 'openGeneralSidebar'] as const;
  expect(
    states.map((action) => {
      screen[action]('edit-post/block');
      return [select.isEditorSidebarOpened(), select.getActiveGeneralSidebarName()];
    }),
  ).toEqual([
    [true, 'edit-post/block'],
    [false, null],
    [true, 'edit-post/block'],
  ]);
  screen.openGeneralSidebar('plug-in/panel');
  expect([select.isEditorSidebarOpened(), select.isPluginSidebarOpened()]).toEqual([false, true]);
});

test('the HTML mode is announced and takes the selection away', () => {
  const speak = vi.fn();
  connectScreenReader(speak);
  const { registry, screen, select } = openScreen();
  const block = { clientId: 'a', name: 'core/x', isValid: true, attributes: {}, innerBlocks: [] };
  registry.dispatch(blockEditorStore).resetBlocks([block]);
  registry.dispatch(blockEditorStore).selectBlock('a');
  expect(select.getEditorMode()).toBe('visual');
  screen.switchEditorMode('text');
  expect(select.getEditorMode()).toBe('text');
  expect(registry.select(blockEditorStore).hasSelectedBlock()).toBe(false);
  screen.switchEditorMode('visual');
  expect(speak.mock.calls).toEqual([
    ['Code editor selected', 'assertive'],
    ['Visual editor selected', 'assertive'],
  ]);
});

test('block types are hidden and shown', () => {
  const { screen, select } = openScreen();
  screen.hideBlockTypes(['core/quote', 'core/list']);
  screen.hideBlockTypes('core/quote');
  expect(select.getHiddenBlockTypes()).toEqual(['core/quote', 'core/list']);
  screen.showBlockTypes('core/quote');
  expect(select.getHiddenBlockTypes()).toEqual(['core/list']);
  expect(select.getHiddenBlockTypes()).toBe(select.getHiddenBlockTypes());
});

test('a stored preference hides its default, and a layer keeps it', async () => {
  const { registry, preferences } = openScreen();
  const { set, setDefaults, toggle, setPersistenceLayer } = registry.dispatch(preferencesStore);
  set('core/edit-post', 'welcomeGuide', false);
  setDefaults('core/edit-post', { welcomeGuide: true, other: 1 });
  expect(preferences.get('core/edit-post', 'welcomeGuide')).toBe(false);
  expect(preferences.get('core/edit-post', 'editorMode')).toBe('visual');

  const layer = { get: async () => ({ a: { kept: true } }), set: vi.fn() };
  await setPersistenceLayer(layer);
  expect(preferences.get('core/edit-post', 'welcomeGuide')).toBe(true);
  setDefaults('a', { more: 1 });
  toggle('b', 'new');
  expect(layer.set.mock.calls).toEqual([[{ a: { kept: true }, b: { new: true } }]]);
});
