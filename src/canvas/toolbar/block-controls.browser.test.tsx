import { useState } from 'react';
import { Text, View } from 'react-native';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { createBlock, registerBlockType } from '@/content';
import { SlotFillProvider } from '@/controls';
import { blockEditorStore } from '@/document';
import { dispatch } from '@/platform';
import { BlockList } from '../block-list/block-list';
import { InnerBlocks } from '../inner-blocks/inner-blocks';
import { BlockControls, BlockFormatControls } from './block-controls';

/** Goes on showing what it was drawn with first. */
const First = ({ text }: { readonly text: string }) => <Text>{useState(text)[0]}</Text>;

const controls = (name: string) => (
  <>
    <BlockControls controls={[{ title: name }]} />
    <BlockFormatControls>
      <First text={`${name} formats`} />
    </BlockFormatControls>
    <BlockControls __experimentalShareWithChildBlocks>
      <Text>{`${name} for all`}</Text>
    </BlockControls>
    <InnerBlocks />
  </>
);
const register = (name: string, supports: object) =>
  registerBlockType(`test/${name}`, {
    title: name,
    supports,
    edit: () => controls(name),
    save: () => null,
  });
register('open', { __experimentalExposeControlsToChildren: true });
register('closed', { __experimentalHideChildBlockControls: true });
register('text', {});

test('the toolbar has what the selected block puts there, and what its container shares', async () => {
  const text = createBlock('test/text');
  const hidden = createBlock('test/text');
  const open = createBlock('test/open', {}, [text]);
  const closed = createBlock('test/closed', {}, [hidden]);
  dispatch(blockEditorStore).resetBlocks([open, closed]);
  const screen = await render(
    <SlotFillProvider>
      <View testID="bar">
        <BlockControls.Slot group="parent" />
        <BlockControls.Slot />
        <BlockControls.Slot group="inline" />
      </View>
      <BlockList />
    </SlotFillProvider>,
  );
  const bar = screen.getByTestId('bar');
  const shown: readonly (readonly [clientId: string, texts: string, buttons: number])[] = [
    [open.clientId, 'open for allopen formats', 1],
    [text.clientId, 'open for alltext for alltext formats', 1],
    [closed.clientId, 'closed for allclosed formats', 1],
    [hidden.clientId, '', 0],
  ];
  for (const [clientId, texts, buttons] of shown) {
    dispatch(blockEditorStore).selectBlock(clientId);
    await expect.poll(() => bar.element().textContent).toBe(texts);
    expect(bar.getByRole('button').elements()).toHaveLength(buttons);
  }
});
