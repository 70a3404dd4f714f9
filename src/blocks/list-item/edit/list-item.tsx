import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { type EditProps, InnerBlocks } from '@/canvas';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { useColors } from '@/platform/device';
import { RichText } from '@/text';
import { fade } from '../../edit/block-look';
import { IndentUI } from '../../list/edit/indent-ui';
import type { ListItemAttributes } from '..';
import { useItemField } from './item-field';
import { getTextIndent, ListMarker } from './list-marker';

const nestedBlocks = ['core/list'];

const margin = 12;

export function ListItemBlockEdit(props: EditProps<ListItemAttributes>) {
  const { clientId, isSelected, style, blockWidth } = props;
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
            {...useItemField(props)}
            tagName="p"
            deleteEnter
            containerWidth={contentWidth}
            style={color ? { ...style, placeholderColor: fade(color) } : style}
            placeholderTextColor={fade(color ?? baseColors?.color?.text ?? colors.placeholder)}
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
      {isSelected && <IndentUI clientId={clientId} />}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { marginHorizontal: margin },
  row: { flexDirection: 'row' },
  content: { flex: 1 },
  nested: { marginTop: 14 },
});
