import { View } from 'react-native';
import { expect } from 'vitest';
import { render } from 'vitest-browser-react';
import { registerCoreBlocks } from '@/blocks';
import { BlockControls, BlockList } from '@/canvas';
import { type Block, parse, richText, serialize } from '@/content';
import { SlotFillProvider } from '@/controls';
import { blockEditorStore } from '@/document';
import { dispatch, select } from '@/platform';
import { choosePhone, DeviceRoot, type Phone } from '@/platform/device';
import { installBlockSupports } from '@/styles';
import { block, p, post } from '@/testing';
import { registerCoreFormats } from '@/text';
import { blockViews } from './index';

installBlockSupports();
registerCoreBlocks(blockViews);
registerCoreFormats();

export { p, post };
export const li = (text = '', ...lists: readonly string[]) =>
  block('list-item', `<li>${text}${post(...lists)}</li>`);

export const ul = (...items: readonly string[]) => block('list', `<ul>${post(...items)}</ul>`);
export const ol = (...items: readonly string[]) =>
  block('list', `<ol>${post(...items)}</ol>`, { ordered: true });

export const quote = (blocks: readonly string[], citation = '') =>
  block(
    'quote',
    `<blockquote class="qz-block-quote">${post(...blocks)}${citation && `<cite>${citation}</cite>`}</blockquote>`,
  );

const bar = '|';
const canvas = select(blockEditorStore);
const actions = dispatch(blockEditorStore);

const allBlocks = (blocks: readonly Block[]): readonly Block[] =>
  blocks.flatMap((block) => [block, ...allBlocks(block.innerBlocks)]);

/** Puts the caret where a bar stands in a text, and takes the bar out. */
function placeCaret() {
  for (const { clientId, attributes } of allBlocks(canvas.getBlocks()))
    for (const [name, html] of Object.entries(attributes)) {
      if (typeof html !== 'string' || !html.includes(bar)) continue;
      const offset = richText.create({ html }).text.indexOf(bar);
      actions.updateBlockAttributes(clientId, { [name]: html.replace(bar, '') });
      actions.selectionChange(clientId, name, offset, offset);
    }
}

/** Shows a post, given as stored blocks, with the tools of the selected one. A bar is the caret. */
export async function open(phone: Phone, ...blocks: readonly string[]) {
  choosePhone(phone);
  actions.resetBlocks(parse(post(...blocks)));
  const screen = await render(
    <DeviceRoot>
      <SlotFillProvider>
        <View style={{ flexDirection: 'row', height: 44 }}>
          <BlockControls.Slot group="block" />
        </View>
        <View style={{ height: 700 }}>
          <BlockList />
        </View>
      </SlotFillProvider>
    </DeviceRoot>,
  );
  placeCaret();
  if (canvas.getSelectionStart().attributeKey)
    await expect.poll(() => document.activeElement?.role).toBe('textbox');
  return screen;
}

function withCaret(block: Block): Block {
  const { clientId, attributeKey = 'content', offset = 0 } = canvas.getSelectionStart();
  const innerBlocks = block.innerBlocks.map(withCaret);
  if (block.clientId !== clientId) return { ...block, innerBlocks };
  const value = richText.create({ html: block.attributes[attributeKey] });
  const html = richText.toHTMLString({ value: richText.insert(value, bar, offset, offset) });
  return { ...block, innerBlocks, attributes: { ...block.attributes, [attributeKey]: html } };
}

/** The post as it would be stored, with the caret in it. */
export const read = () => serialize(canvas.getBlocks().map(withCaret));
