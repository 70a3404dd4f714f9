import { memo } from 'react';
import { View } from 'react-native';
import { render } from 'vitest-browser-react';
import { registerCoreBlocks } from '@/blocks';
import { type Block, createBlock, type RichTextValue, richText } from '@/content';
import { Slot, SlotFillProvider } from '@/controls';
import { BlockEditContextProvider, blockEditorStore } from '@/document';
import { dispatch, select, useSelect } from '@/platform';
import { choosePhone, DeviceRoot, type Phone } from '@/platform/device';
import { installBlockSupports } from '@/styles';
import { registerCoreFormats } from './formats/core-formats';
import { RichText, type RichTextProps } from './rich-text';

installBlockSupports();
registerCoreBlocks();
registerCoreFormats();

const actions = dispatch(blockEditorStore);
const store = select(blockEditorStore);

/** Draws the paragraphs of the post as the canvas does, and the toolbar of the selected one. */
const Post = (props: Partial<RichTextProps>) => (
  <DeviceRoot>
    <SlotFillProvider>
      <View accessibilityRole="toolbar" style={{ flexDirection: 'row', height: 50 }}>
        <Slot name="BlockFormatControls" />
        <Slot name="BlockControlsOther" />
      </View>
      <Blocks {...props} />
    </SlotFillProvider>
  </DeviceRoot>
);

function Blocks(props: Partial<RichTextProps>) {
  const blocks: readonly Block[] = useSelect(
    (selectStore) => selectStore(blockEditorStore).getBlocks(),
    [],
  );
  return blocks.map((block) =>
    block.name === 'core/paragraph' ? (
      <Paragraph key={block.clientId} {...block} field={props} />
    ) : null,
  );
}

interface ParagraphProps extends Block {
  readonly field: Partial<RichTextProps>;
}

const Paragraph = memo(({ name, clientId, attributes, field }: ParagraphProps) => {
  const replace: RichTextProps['onReplace'] = (blocks, index, position) =>
    actions.replaceBlocks(clientId, blocks, index, position);
  return (
    <BlockEditContextProvider value={{ name, clientId, isSelected: false }}>
      <RichText
        identifier="content"
        tagName="p"
        value={attributes.content}
        onChange={(content) => actions.updateBlockAttributes(clientId, { content })}
        onSplit={(content, isOriginal) => ({
          ...createBlock(name, isOriginal || content ? { ...attributes, content } : {}),
          ...(isOriginal && { clientId }),
        })}
        onMerge={(isForward) => {
          const other = isForward
            ? store.getNextBlockClientId(clientId)
            : store.getPreviousBlockClientId(clientId);
          if (other)
            actions.mergeBlocks(
              ...((isForward ? [clientId, other] : [other, clientId]) as [string, string]),
            );
        }}
        onReplace={replace}
        onRemove={() => replace([])}
        embedPastedURL
        {...field}
      />
    </BlockEditContextProvider>
  );
});

const bar = '|';
let lineTag: string | undefined;
const read = (html: string) => richText.create({ html, multilineTag: lineTag });
const write = (value: RichTextValue) => richText.toHTMLString({ value, multilineTag: lineTag });

/** Opens a post of paragraphs. Bars stand for the ends of the selection. */
export async function open(
  phone: Phone,
  texts: readonly string[],
  field: Partial<RichTextProps> = {},
): Promise<void> {
  choosePhone(phone);
  lineTag = field.multiline as string | undefined;
  actions.resetBlocks(
    texts.map((text) => createBlock('core/paragraph', { content: text.replaceAll(bar, '') })),
  );
  await render(<Post {...field} />);
  for (const [index, html] of texts.entries()) {
    const { text } = read(html);
    const start = text.indexOf(bar);
    if (start < 0) continue;
    const end = Math.max(start, text.lastIndexOf(bar) - 1);
    actions.selectionChange(store.getBlockOrder()[index], 'content', start, end);
  }
}

/** The texts of the post with the selection in them; other blocks by their names. */
export function texts(): readonly string[] {
  const start = store.getSelectionStart();
  const end = store.getSelectionEnd();
  return store.getBlocks().map(({ name, clientId, attributes }: Block) => {
    const isSelected = clientId === start.clientId;
    if (name !== 'core/paragraph') return isSelected ? name + bar : name;
    if (!isSelected) return attributes.content;
    const places = [...new Set([end.offset, start.offset])];
    return write(
      places.reduce(
        (value, place) => richText.insert(value, bar, place, place),
        read(attributes.content),
      ),
    );
  });
}
