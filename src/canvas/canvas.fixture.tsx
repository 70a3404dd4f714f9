import { View } from 'react-native';
import { expect } from 'vitest';
import { render } from 'vitest-browser-react';
import { registerCoreBlocks } from '@/blocks';
import { type Block, parse, richText, serialize } from '@/content';
import { SlotFillProvider } from '@/controls';
import { type BlockEditorSettings, blockEditorStore, SETTINGS_DEFAULTS } from '@/document';
import { dispatch, select } from '@/platform';
import { DeviceRoot, ignoreTouches } from '@/platform/device';
import { installBlockSupports } from '@/styles';
import { RichText } from '@/text';
import { BlockList } from './block-list/block-list';
import { InnerBlocks, type InnerBlocksProps } from './inner-blocks/inner-blocks';

/** How often each block's view has been drawn, by client id. */
export const drawings = new Map<string, number>();

const Text = ({ clientId, attributes, setAttributes, mergeBlocks, onRemove, style }: any) => {
  drawings.set(clientId, (drawings.get(clientId) ?? 0) + 1);
  return (
    <RichText
      identifier="content"
      onChange={(content: string) => setAttributes({ content })}
      onMerge={mergeBlocks}
      onRemove={onRemove}
      style={style}
      value={attributes.content}
    />
  );
};

/** The view of a container, which a test may give other rules. */
export const rules: Record<string, InnerBlocksProps | undefined> = {};
const container =
  (standard: InnerBlocksProps = {}) =>
  ({ name }: any) => <InnerBlocks {...standard} {...rules[name]} />;

installBlockSupports();
registerCoreBlocks({
  'core/paragraph': Text,
  'core/heading': Text,
  'core/list': container({ allowedBlocks: ['core/list-item'], useCompactList: true }),
  'core/list-item': (props: any) => (
    <View>
      <Text {...props} />
      <InnerBlocks allowedBlocks={['core/list']} useCompactList />
    </View>
  ),
  'core/quote': container(),
  'core/group': container(),
  'core/columns': container({ allowedBlocks: ['core/column'] }),
  'core/column': container(),
});

const write = (name: string, html: string, attributes: object = {}) => {
  const comment = Object.keys(attributes).length ? ` ${JSON.stringify(attributes)}` : '';
  return `<!-- qz:${name}${comment} -->\n${html}\n<!-- /qz:${name} -->`;
};
const around =
  (tag: string, name: string) =>
  (...inner: readonly string[]) =>
    write(name, `<${tag} class="qz-block-${name}">${inner.join('\n\n')}</${tag}>`);

/** Stored blocks, in short. */
export const post = (...blocks: readonly string[]) => blocks.join('\n\n');
export const p = (text = '', attributes = {}) => write('paragraph', `<p>${text}</p>`, attributes);
export const h2 = (text: string) => write('heading', `<h2 class="qz-block-heading">${text}</h2>`);
export const li = (text: string, ...lists: readonly string[]) =>
  write('list-item', `<li>${text}${lists.join('\n\n')}</li>`);
export const ul = (...items: readonly string[]) => write('list', `<ul>${items.join('\n\n')}</ul>`);
export const quote = around('blockquote', 'quote');
export const group = around('div', 'group');
export const columns = around('div', 'columns');
export const column = around('div', 'column');

export const canvas = select(blockEditorStore);
export const actions = dispatch(blockEditorStore);

const getTexts = (blocks: readonly Block[]): readonly Block[] =>
  blocks.flatMap((block) => [block, ...getTexts(block.innerBlocks)]);

/** The block whose text holds these words. */
export const find = (words: string) =>
  getTexts(canvas.getBlocks()).find(({ attributes }) => attributes.content?.includes(words))!
    .clientId;

const bar = '|';

/** Shows a post as the editor does. A bar in a text is the caret. */
export async function open(html: string, settings: BlockEditorSettings = {}) {
  actions.updateSettings({
    readOnly: false,
    templateLock: false,
    ...SETTINGS_DEFAULTS,
    ...settings,
  });
  actions.clearSelectedBlock();
  actions.resetBlocks(parse(html));
  const screen = await render(
    <DeviceRoot>
      <SlotFillProvider>
        <View style={{ height: 700 }}>
          <BlockList />
        </View>
      </SlotFillProvider>
    </DeviceRoot>,
  );
  if (html.includes(bar)) {
    const clientId = find(bar);
    const { content } = canvas.getBlockAttributes(clientId)!;
    const offset = content.indexOf(bar);
    actions.updateBlockAttributes(clientId, { content: content.replace(bar, '') });
    actions.selectionChange(clientId, 'content', offset, offset);
    await expect.poll(() => document.activeElement?.role).toBe('textbox');
    // After an earlier test, the controls would ignore touches for a moment, as if a key had brought them.
    ignoreTouches(document.createElement('div') as unknown as View);
  }
  return screen;
}

function withCaret(block: Block): Block {
  const { clientId, offset = 0 } = canvas.getSelectionStart();
  const innerBlocks = block.innerBlocks.map(withCaret);
  if (block.clientId !== clientId) return { ...block, innerBlocks };
  const value = richText.create({ html: block.attributes.content });
  const content = richText.toHTMLString({ value: richText.insert(value, bar, offset, offset) });
  return { ...block, innerBlocks, attributes: { ...block.attributes, content } };
}

/** The post as it would be stored, with the caret in it. */
export const read = () => serialize(canvas.getBlocks().map(withCaret));
