/*
 * Sets up a block editor canvas for browser tests, with small views in place of the real block
 * views. Importing the module installs the supports and registers the core blocks once. After
 * that, showPost parses a post into the store of a new registry, renders it and returns handles to
 * read and change it. The views write their props to a shared map as they render, so a test can
 * call what the canvas handed to a block.
 */
import { View } from 'react-native';
import { render } from 'vitest-browser-react';
import { parse, serialize } from '@/content';
import { RichText } from '@/content/field';
import { store } from '@/packages/block-editor/state';
import { installBlockSupports } from '@/packages/block-editor/supports';
import { registerCoreBlocks } from '@/packages/block-library';
import { createRegistry, getDefaultRegistry, RegistryProvider } from '@/platform';
import { DeviceRoot } from '@/platform/device';
import { BlockList, InnerBlocks } from '..';

/** What the canvas hands to the views of blocks, by client id. */
export const editProps = new Map<string, any>();

/**
 * Paragraphs, headings and list items share this view, so all of them are drawn as "p" here.
 */
const text = (props: any) => {
  editProps.set(props.clientId, props);
  const { attributes, setAttributes, mergeBlocks, onReplace, style } = props;
  return (
    <RichText
      identifier="content"
      tagName="p"
      style={style}
      value={attributes.content}
      onChange={(content: string) => setAttributes({ content })}
      onMerge={mergeBlocks}
      onReplace={onReplace}
    />
  );
};

/**
 * The options are made once for a block type, so its allowedBlocks stays the same array from
 * render to render.
 */
const container = (options: object) => (props: any) => {
  editProps.set(props.clientId, props);
  return <InnerBlocks {...options} />;
};

installBlockSupports();
registerCoreBlocks({
  'core/paragraph': text,
  'core/heading': text,
  'core/list': container({ allowedBlocks: ['core/list-item'], useCompactList: true }),
  'core/list-item': (props: any) => (
    <View>
      {text(props)}
      <InnerBlocks allowedBlocks={['core/list']} useCompactList />
    </View>
  ),
  'core/quote': container({}),
  'core/group': container({}),
  'core/columns': container({ allowedBlocks: ['core/column'], orientation: 'horizontal' }),
  'core/column': container({}),
});

/** Shows a post as the editor does, 390 points wide. */
export async function showPost(html: string) {
  const registry = createRegistry([store], getDefaultRegistry());
  const select = registry.select(store);
  const dispatch = registry.dispatch(store);
  // The blocks are in the store before the first render.
  dispatch.resetBlocks(parse(html));
  const screen = await render(
    <RegistryProvider value={registry}>
      <DeviceRoot>
        <View style={{ height: 700 }}>
          <BlockList />
        </View>
      </DeviceRoot>
    </RegistryProvider>,
  );
  // Serialises the blocks at the time of the call, so edits show in the result.
  return { screen, registry, select, dispatch, read: () => serialize(select.getBlocks()) };
}
