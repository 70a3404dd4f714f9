/*
 * Shows one column of a layout grid in the canvas, with its controls while it is selected. The
 * width isn't worked out here: the grid puts a style for each column into contentStyle under the
 * column's client id. Alignment comes from the column itself or else from its row, and the padding
 * from the column's attribute or else from its box style.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { type EditProps, InnerBlocks } from '@/canvas';
import { BottomSheetSelectControl, PanelBody } from '@/controls';
import { InspectorControls } from '@/panels';
import { __, useRegistry } from '@/platform';
import { getBoxStyle, getInnerWidth } from '../../edit/block-look';
import { ColumnAlignment, EmptyColumn, useColumnPlace } from '../../edit/column-parts';
import type { LayoutGridColumnAttributes } from '..';
import { alignColumn } from '../align-column';
import { getPaddingValues } from '../padding-values';

/** Posts may hold others, and a column without a padding of its own has that of its ground. */
const paddings = new Map([
  ['small', { padding: 8, paddingVertical: 10 }],
  ['medium', { padding: 16 }],
  ['large', { padding: 24 }],
  ['huge', { padding: 48 }],
]);

/**
 * Any other value, "top" among them, finds nothing here and leaves the blocks at the start of the
 * column.
 */
const sides = new Map<unknown, ViewStyle>([
  ['center', { justifyContent: 'center' }],
  ['bottom', { justifyContent: 'flex-end' }],
]);

export function LayoutGridColumnEdit(props: EditProps<LayoutGridColumnAttributes>) {
  const { clientId, attributes, isSelected, style, contentStyle, blockWidth } = props;
  const { isEmpty, isRowSelected, rowAlignment } = useColumnPlace(clientId);
  const size = contentStyle?.[clientId];
  // An empty column is a mere placeholder until it is selected. Hooks have to stay above this
  // return, or their number would change between renders.
  if (isEmpty && !isSelected) return <EmptyColumn isRowSelected={isRowSelected} size={size} />;
  // The chosen padding comes last and so wins over that of the box. "none" has no entry, and
  // spreading undefined adds nothing.
  const box = { ...getBoxStyle(style), ...paddings.get(attributes.padding) };
  // Only null or undefined falls back to the alignment of the row.
  const side = sides.get(attributes.verticalAlignment ?? rowAlignment);
  return (
    <View style={[styles.column, side, box, size]}>
      {isSelected && <ColumnControls {...props} />}
      <InnerBlocks
        blockWidth={getInnerWidth(blockWidth, box)}
        renderAppender={isSelected && InnerBlocks.ButtonBlockAppender}
        templateLock={false}
      />
      {isSelected && !isEmpty && <View style={styles.belowAppender} />}
    </View>
  );
}

function ColumnControls(props: EditProps<LayoutGridColumnAttributes>) {
  const { clientId, attributes, setAttributes } = props;
  const registry = useRegistry();
  // Not setAttributes, because aligning one column must also clear the alignment of the grid.
  const align = (value: string | undefined) => alignColumn(registry, clientId, value);
  return (
    <>
      <ColumnAlignment onChange={align} value={attributes.verticalAlignment} />
      <InspectorControls>
        <PanelBody title={__('Column Settings', 'layout-grid')}>
          <BottomSheetSelectControl
            label={__('Padding', 'layout-grid')}
            onChange={(padding) => setAttributes({ padding })}
            options={getPaddingValues()}
            value={attributes.padding}
          />
        </PanelBody>
      </InspectorControls>
    </>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1 },
  /** The "+" below blocks reaches out of their list: this keeps it in the column. */
  belowAppender: { height: 12 },
});
