/*
 * Keeps one view mounted and changes what its answer depends on, to test what the hook remembers
 * between renders. The answer moves from the editor's settings to the container's, then to a
 * filter's and back to the container's.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { registerBlockType, unregisterBlockType } from '@/content';
import { addFilter, createRegistry, RegistryProvider, removeFilter } from '@/platform';
import { BlockEditContextProvider } from '../block-context';
import { blockEditorStore } from '../store';
import { useSetting } from './use-setting';

test('the answer follows the settings, the containers and, after every change, a plug-in', async () => {
  registerBlockType('test/group', { supports: { __experimentalSettings: true } } as any);
  const registry = createRegistry([blockEditorStore]);
  const { updateSettings, resetBlocks, updateBlockAttributes } =
    registry.dispatch(blockEditorStore);
  const block = { isValid: true, attributes: {}, innerBlocks: [] };
  const text = { ...block, name: 'test/text', clientId: 'text' };
  resetBlocks([{ ...block, name: 'test/group', clientId: 'group', innerBlocks: [text] }]);

  const Answer = () => String(useSetting('spacing.margin'));
  const context = { name: text.name, clientId: text.clientId, isSelected: true };
  const screen = await render(
    <RegistryProvider value={registry}>
      <BlockEditContextProvider value={context}>
        <Answer />
      </BlockEditContextProvider>
    </RegistryProvider>,
  );
  // Polls, because the view may render again only some time after the store has changed.
  const answer = () => expect.poll(() => screen.container.textContent);
  const features = (margin: string): any => ({ spacing: { margin } });
  // Changes the text block's content, which is no source of settings. It makes the hook look again
  // without giving it a new answer.
  const type = (content: string) => updateBlockAttributes('text', { content });

  updateSettings({ __experimentalFeatures: features('editor') });
  await answer().toBe('editor');
  updateBlockAttributes('group', { settings: features('group') });
  await answer().toBe('group');

  const filter = vi.fn(() => 'first');
  addFilter('blockEditor.useSetting.before', 'test', filter);
  type('a');
  await answer().toBe('first');
  // No source has changed since "first", so "second" appears only if the filter is asked each
  // time.
  filter.mockReturnValue('second');
  type('ab');
  await answer().toBe('second');
  removeFilter('blockEditor.useSetting.before', 'test');
  // The sources are the same as before the filter came. Had they been remembered while it was
  // there, "second" would stay.
  type('abc');
  await answer().toBe('group');
  unregisterBlockType('test/group');
});
