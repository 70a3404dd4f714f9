import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { BlockControls, type EditProps, InnerBlocks } from '@/canvas';
import { createBlock } from '@/content';
import { blockEditorStore } from '@/document';
import { __, useRegistry, useSelect } from '@/platform';
import { useColors } from '@/platform/device';
import { RichText } from '@/text';
import { fade } from '../../edit/block-look';
import { leaveList, mergeItem } from '../../list/edit/editing';
import { IndentUI } from '../../list/edit/indent-ui';
import { takePlace } from '../../list/edit/items';
import type { ListItemAttributes } from '..';
import { getTextIndent, ListMarker } from './list-marker';

const nestedBlocks = ['core/list'];

const margin = 12;

export function ListItemEdit({
  clientId,
  attributes,
  setAttributes,
  isSelected,
  style,
  blockWidth,
  mergeBlocks,
  onReplace,
}: EditProps<ListItemAttributes>) {
  const registry = useRegistry();
  const colors = useColors();
  const [contentWidth, setContentWidth] = useState<number>();
  const { hasInnerBlocks, ...place } = useSelect(
    (select) => {
      const canvas = select(blockEditorStore);
      const list = canvas.getBlockRootClientId(clientId);
      const { ordered, start, reversed } = canvas.getBlockAttributes(list!) ?? {};
      return {
        hasInnerBlocks: canvas.getBlockCount(clientId) > 0,
        blockIndex: canvas.getBlockIndex(clientId),
        numberOfListItems: canvas.getBlockCount(list),
        indentationLevel: canvas.getBlockParentsByBlockName(clientId, 'core/list-item').length,
        ordered,
        start,
        reversed,
      };
    },
    [clientId],
  );
  const { content, placeholder } = attributes;
  const { color, baseColors } = style;
  const marker = { ...place, style };
  const indent = getTextIndent(marker);

  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <ListMarker {...marker} />
        <View
          onLayout={({ nativeEvent }: LayoutChangeEvent) =>
            setContentWidth(Math.floor(nativeEvent.layout.width))
          }
          style={styles.content}
        >
          <RichText
            identifier="content"
            tagName="p"
            value={content}
            deleteEnter
            containerWidth={contentWidth}
            style={color ? { ...style, placeholderColor: fade(color) } : style}
            placeholder={placeholder || __('List')}
            placeholderTextColor={fade(color ?? baseColors?.color?.text ?? colors.placeholder)}
            onChange={(html: string) => setAttributes({ content: html })}
            onEnter={() => leaveList(registry, clientId)}
            onSplit={(html, isOriginal) => {
              const item = createBlock('core/list-item', { ...attributes, content: html });
              return isOriginal ? { ...item, clientId } : item;
            }}
            onMerge={(isForward) => mergeItem(registry, clientId, isForward, mergeBlocks)}
            onReplace={
              onReplace &&
              ((blocks, indexToSelect, initialPosition) => {
                const item = registry.select(blockEditorStore).getBlock(clientId);
                const taken = item && takePlace(item, blocks, indexToSelect);
                if (taken) onReplace(taken.items, taken.selected, initialPosition);
              })
            }
          />
        </View>
      </View>
      {hasInnerBlocks && (
        <View style={[styles.nested, { marginStart: indent - margin }]}>
          <InnerBlocks
            allowedBlocks={nestedBlocks}
            blockWidth={blockWidth - margin - indent}
            useCompactList
          />
        </View>
      )}
      {isSelected && (
        <BlockControls group="block">
          <IndentUI clientId={clientId} />
        </BlockControls>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { marginHorizontal: margin },
  row: { flexDirection: 'row' },
  content: { flex: 1 },
  nested: { marginTop: 14 },
});
