/*
 * Draws the provider in a browser to check when the views below it see its blocks, and who hears
 * of changes. One test shares the registry around the provider, so that it can change the store
 * directly and count the draws. The other leaves the provider to use a registry of its own, and
 * changes the blocks while everything is being unmounted.
 */
import { useLayoutEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { type Block, createBlock, registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import {
  createRegistry,
  type Registry,
  RegistryProvider,
  useRegistry,
  useSelect,
} from '@/platform';
import { BlockEditorProvider } from './block-editor-provider';

registerBlockType('test/text', {
  title: 'Text',
  attributes: { content: { type: 'string', default: '' } },
  save: () => null,
});
const text = (content: string) => createBlock('test/text', { content });

test('shows the blocks and settings from the first draw on, and follows their owner', async () => {
  const registry = createRegistry([blockEditorStore]);
  const drawn = vi.fn();
  function Canvas() {
    const shown = useSelect((select) => {
      const { getBlocks, getSettings } = select(blockEditorStore);
      const texts = getBlocks().map(({ attributes }) => attributes.content);
      return `${texts} at ${getSettings().maxWidth}`;
    }, []);
    drawn(shown);
    return <p>{shown}</p>;
  }
  // This is the same element at every `show`, so React redraws it when what it selects changes,
  // not because the provider was drawn again.
  const canvas = <Canvas />;
  const settings = { maxWidth: 300 };
  const reported = vi.fn();
  const show = (value: readonly Block[]) => (
    <RegistryProvider value={registry}>
      <BlockEditorProvider
        value={value}
        settings={settings}
        onChange={reported}
        useSubRegistry={false}
      >
        {canvas}
      </BlockEditorProvider>
    </RegistryProvider>
  );
  const screen = await render(show([text('one'), text('two')]));
  // One draw, already complete: an earlier one without the blocks or the settings would be noted
  // here too.
  expect(drawn.mock.calls).toEqual([['one,two at 300']]);

  registry
    .dispatch(blockEditorStore)
    .removeBlock(registry.select(blockEditorStore).getBlockOrder()[0]);
  // The owner hands back the very list that it was told of, which adds no draw.
  await screen.rerender(show(reported.mock.calls[0][0]));
  await screen.rerender(show([text('from elsewhere')]));
  expect(drawn.mock.calls.slice(1)).toEqual([['two at 300'], ['from elsewhere at 300']]);
  // The removal is reported; the list from elsewhere isn't sent back to its owner.
  expect(reported).toHaveBeenCalledTimes(1);
});

test('an editor in the editor has blocks of its own, and a text field may report as it goes', async () => {
  const outer = createRegistry([blockEditorStore]);
  let inner: Registry | undefined;
  const reported = vi.fn();
  function Field() {
    const registry = useRegistry();
    inner = registry;
    // The cleanup runs during the unmount, so the block is inserted when the editor is already
    // going.
    useLayoutEffect(
      () => () => registry.dispatch(blockEditorStore).insertBlock(text('last')),
      [registry],
    );
    return null;
  }
  const screen = await render(
    <RegistryProvider value={outer}>
      <BlockEditorProvider value={[text('one')]} onChange={reported}>
        <Field />
      </BlockEditorProvider>
    </RegistryProvider>,
  );
  expect(inner!.select(blockEditorStore).getBlockCount()).toBe(1);
  expect(outer.select(blockEditorStore).getBlockCount()).toBe(0);
  await screen.unmount();
  expect(reported.mock.calls[0][0]).toHaveLength(2);
});
