/*
 * Draws one column in the native editor with its inner blocks and, while it is selected, the
 * controls for its vertical alignment and width. What useColumnPlace tells of the row decides the
 * look of an empty column and the alignment that a new one takes over. The width depends on the
 * neighbours, so ColumnSettings looks up the row and finds the column's index among its columns.
 */
import { useCallback, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { type EditProps, InnerBlocks } from '@/canvas';
import { FooterMessageControl, PanelBody } from '@/controls';
import { blockEditorStore } from '@/document';
import { InspectorControls } from '@/panels';
import { __, useRegistry, useSelect } from '@/platform';
import { ColumnWidthControl } from '../../columns/edit/column-width-control';
import { useColumns } from '../../columns/edit/columns';
import { getBoxStyle, getInnerWidth } from '../../edit/block-look';
import { ColumnAlignment, EmptyColumn, useColumnPlace } from '../../edit/column-parts';
import type { ColumnAttributes } from '..';

/**
 * An alignment that isn't listed here, or none, gives undefined and so sets no justifyContent.
 */
const sides = { top: 'flex-start', center: 'center', bottom: 'flex-end' } as const;

export function ColumnEdit(props: EditProps<ColumnAttributes>) {
  const { clientId, attributes, setAttributes, isSelected, style, contentStyle, blockWidth } =
    props;
  const { verticalAlignment } = attributes;
  const { isEmpty, isRowSelected, rowAlignment } = useColumnPlace(clientId);
  const { changeUnasked } = useRegistry().dispatch(blockEditorStore);
  // An effect event sees the values of the latest render without being a dependency, so the effect
  // below can do without any.
  const alignWithRow = useEffectEvent(() => {
    // An alignment of the column's own is kept. The change goes through changeUnasked because it
    // comes from mounting and not from something the person did.
    if (!verticalAlignment && rowAlignment)
      changeUnasked(() => setAttributes({ verticalAlignment: rowAlignment }));
  });
  // Runs on mounting only, so a later change of the row's alignment doesn't reach the column from
  // here.
  useEffect(() => alignWithRow(), []);

  // The function stays the same until isEmpty changes. For a column with content the style is
  // false, which React Native ignores.
  const renderAppender = useCallback(
    () => (
      <View style={isEmpty && { marginHorizontal: 8 }}>
        <InnerBlocks.ButtonBlockAppender />
      </View>
    ),
    [isEmpty],
  );

  // Sizes are looked up by client id. Without an entry, or with a width such as '50%', Number
  // gives NaN and parentWidth below becomes undefined.
  const size = contentStyle?.[clientId];
  // This return has to stay below the hooks, which React needs in the same order at each render.
  if (isEmpty && !isSelected) return <EmptyColumn isRowSelected={isRowSelected} size={size} />;
  return (
    <View
      style={[
        styles.column,
        { justifyContent: sides[verticalAlignment as keyof typeof sides] },
        getBoxStyle(style),
        isSelected && !isEmpty && styles.selected,
        size,
      ]}
    >
      {isSelected && (
        <>
          <ColumnAlignment
            onChange={(side) => setAttributes({ verticalAlignment: side })}
            value={verticalAlignment}
          />
          <ColumnSettings clientId={clientId} onChange={(width) => setAttributes({ width })} />
        </>
      )}
      <InnerBlocks
        blockWidth={getInnerWidth(blockWidth, style)}
        parentWidth={Number(size?.width) || undefined}
        renderAppender={isSelected && renderAppender}
      />
    </View>
  );
}

interface ColumnSettingsProps {
  readonly clientId: string;
  readonly onChange: (width: string) => void;
}

function ColumnSettings({ clientId, onChange }: ColumnSettingsProps) {
  const row = useSelect(
    (select) => select(blockEditorStore).getBlockRootClientId(clientId),
    [clientId],
  );
  // The row's id may be missing, but the hook must be called all the same, so the way out comes
  // after it.
  const columns = useColumns(row ?? '');
  const index = columns.findIndex((column) => column.clientId === clientId);
  // The index is -1 when the column isn't among those of the row, and the width control would then
  // have no column to work on.
  if (index < 0) return null;
  return (
    <InspectorControls>
      <PanelBody title={__('Column settings')}>
        <ColumnWidthControl
          columns={columns}
          index={index}
          label={__('Width')}
          onChange={onChange}
        />
      </PanelBody>
      <PanelBody>
        <FooterMessageControl
          label={__('Note: Column layout may vary between themes and screen sizes')}
        />
      </PanelBody>
    </InspectorControls>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1 },
  selected: { marginBottom: 16 },
});
