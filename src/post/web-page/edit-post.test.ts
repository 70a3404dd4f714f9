/*
 * Checks the editor screen's actions through its selectors: panels, inserter and list view, meta
 * boxes and pinned items. Each test opens a screen of its own, and its steps build on one another,
 * so their order matters.
 */
import { expect, test } from 'vitest';
import { interfaceStore } from '../interface';
import { openScreen } from '../open-screen.fixture';

test('panels are switched, removed and told apart', () => {
  const { screen, select } = openScreen();
  // This panel is open by default, so the switch closes it and it drops out of the expected
  // result.
  screen.toggleEditorPanelOpened('post-status');
  screen.toggleEditorPanelOpened('tags');
  screen.toggleEditorPanelEnabled('tags');
  expect(select.getPreference('panels')).toEqual({ tags: { enabled: false, opened: true } });
  // Enabled again first, so that the last answer can come from the removal alone.
  screen.toggleEditorPanelEnabled('tags');
  expect(select.isEditorPanelEnabled('tags')).toBe(true);
  screen.removeEditorPanel('tags');
  expect(select.isEditorPanelEnabled('tags')).toBe(false);

  screen.setIsInserterOpened({ insertionIndex: 2 });
  expect(select.__experimentalGetInsertionPoint().insertionIndex).toBe(2);
  screen.setIsListViewOpened(true);
  expect([select.isInserterOpened(), select.isListViewOpened()]).toEqual([false, true]);
});

test('meta boxes keep their places', () => {
  const { screen, select } = openScreen();
  screen.setAvailableMetaBoxesPerLocation({ side: [{ id: 'a' }, { id: 'b' }], normal: [] });
  // The second call updates "a" in its place, keeps "b" although it isn't named, and appends "c".
  screen.setAvailableMetaBoxesPerLocation({ side: [{ id: 'c' }, { id: 'a', title: 'A' }] });
  expect(select.getAllMetaBoxes()).toEqual([{ id: 'a', title: 'A' }, { id: 'b' }, { id: 'c' }]);
  expect(select.getActiveMetaBoxLocations()).toEqual(['side']);
  for (const id of ['a', 'b', 'c']) screen.toggleEditorPanelEnabled(`meta-box-${id}`);
  expect(select.isMetaBoxLocationVisible('side')).toBe(false);
});

test('an item is pinned until it is unpinned', () => {
  const { registry, screen, select } = openScreen();
  // Nothing has pinned "x" yet: an unknown item counts as pinned.
  expect(select.isPluginItemPinned('x')).toBe(true);
  screen.togglePinnedPluginItem('x');
  expect(select.isPluginItemPinned('x')).toBe(false);
  registry.dispatch(interfaceStore).pinItem('core/edit-post', 'x');
  expect(select.isPluginItemPinned('x')).toBe(true);
});
