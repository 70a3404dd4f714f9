import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import {
  BlockControls,
  BlockVerticalAlignmentToolbar,
  type EditProps,
  InnerBlocks,
} from '@/canvas';
import { FooterMessageControl, PanelBody } from '@/controls';
import { blockEditorStore } from '@/document';
import { InspectorControls } from '@/panels';
import { __, useRegistry, useSelect } from '@/platform';
import { createStyles } from '@/platform/device';
import { ColumnWidthControl } from '../../columns/edit/column-width-control';
import { useColumns } from '../../columns/edit/columns';
import { getBoxStyle, getInnerWidth } from '../../edit/block-look';
import type { ColumnAttributes } from '..';

const sides = { top: 'flex-start', center: 'center', bottom: 'flex-end' } as const;

export function ColumnEdit(props: EditProps<ColumnAttributes>) {
  const { clientId, attributes, setAttributes, isSelected, style, contentStyle, blockWidth } =
    props;
  const { verticalAlignment } = attributes;
  const { isEmpty, isRowSelected, rowAlignment } = useSelect(
    (select) => {
      const { getBlockCount, getBlockRootClientId, isBlockSelected, getBlockAttributes } =
        select(blockEditorStore);
      const row = getBlockRootClientId(clientId) ?? '';
      return {
        isEmpty: !getBlockCount(clientId),
        isRowSelected: isBlockSelected(row),
        rowAlignment: getBlockAttributes(row)?.verticalAlignment as string | undefined,
      };
    },
    [clientId],
  );
  const { changeUnasked } = useRegistry().dispatch(blockEditorStore);
  const alignWithRow = useEffectEvent(() => {
    if (!verticalAlignment && rowAlignment)
      changeUnasked(() => setAttributes({ verticalAlignment: rowAlignment }));
  });
  useEffect(() => alignWithRow(), []);

  const styles = useStyles();
  const size = contentStyle?.[clientId];
  if (isEmpty && !isSelected)
    return <View style={[styles.placeholder, isRowSelected && styles.withoutFrame, size]} />;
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
          <BlockControls>
            <BlockVerticalAlignmentToolbar
              isCollapsed={false}
              onChange={(side) => setAttributes({ verticalAlignment: side })}
              value={verticalAlignment}
            />
          </BlockControls>
          <ColumnSettings clientId={clientId} onChange={(width) => setAttributes({ width })} />
        </>
      )}
      <InnerBlocks
        blockWidth={getInnerWidth(blockWidth, style)}
        parentWidth={Number(size?.width) || undefined}
        renderAppender={
          isSelected &&
          (() => (
            <View style={isEmpty && { marginHorizontal: 8 }}>
              <InnerBlocks.ButtonBlockAppender />
            </View>
          ))
        }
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
  const columns = useColumns(row ?? '');
  const index = columns.findIndex((column) => column.clientId === clientId);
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

const useStyles = createStyles((colors) => ({
  column: { flexGrow: 1, flexShrink: 1 },
  selected: { marginBottom: 16 },
  placeholder: {
    flexGrow: 1,
    minHeight: 48,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 4,
    borderColor: colors.rule,
  },
  withoutFrame: { borderColor: 'transparent' },
}));
