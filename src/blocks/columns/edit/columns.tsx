/*
 * Draws the columns block in the editor and changes its columns. `useColumns` reduces the store's
 * blocks to ids and widths, from which `ColumnsEdit` works out how many columns share a row and
 * how wide each is drawn. Changes go the other way: the stepper, the width controls, the alignment
 * button and the appender call the functions of `useColumnsActions`, which write to the block
 * editor store, and the new state comes back through `useColumns`. While the stepper is held,
 * `ColumnCount` joins its changes until the control settles.
 */
import { useCallback, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { type EditProps, fillsWindow, InnerBlocks } from '@/canvas';
import {
  FooterMessageControl,
  PanelBody,
  RangeControl,
  SettledContext,
  useSettled,
} from '@/controls';
import { blockEditorStore } from '@/document';
import { BlockVariationPicker } from '@/inserter';
import { InspectorControls } from '@/panels';
import { __, sprintf, useDispatch, useRegistry, useSelect } from '@/platform';
import { editPostStore } from '@/post';
import { convertUnitToMobile } from '@/styles/phone';
import { getBoxStyle } from '../../edit/block-look';
import { ColumnAlignment } from '../../edit/column-parts';
import { useLayoutSheet } from '../../edit/just-added';
import { calculateContainerWidth, getColumnsInRow, getContentWidths } from '../column-layout';
import { type ColumnRecord, changeColumnCount } from '../column-widths';
import type { ColumnsAttributes } from '../saved-form';
import { variations } from '../variations';
import { ColumnWidthControl } from './column-width-control';

const allowedBlocks = ['core/column'];

/** The columns with their widths alone: what is written in them doesn't lay them out again. */
export function useColumns(clientId: string): readonly ColumnRecord[] {
  // The widths travel as one JSON string because strings compare by value. An array built here
  // would be a new one on each run, and the memo below would give new columns each time.
  const { ids, widths } = useSelect(
    (select) => {
      const { getBlockOrder, getBlockAttributes } = select(blockEditorStore);
      const ids = getBlockOrder(clientId);
      return {
        ids,
        widths: JSON.stringify(ids.map((id) => getBlockAttributes(id)?.width ?? null)),
      };
    },
    [clientId],
  );
  return useMemo(() => {
    const all: readonly unknown[] = JSON.parse(widths);
    // JSON has no `undefined`, so a missing width travels as null and is turned back here; the
    // layout code tests for `undefined`.
    return ids.map((id, index) => ({
      clientId: id,
      attributes: { width: all[index] ?? undefined },
    }));
  }, [ids, widths]);
}

/** What buttons and settings do to the columns of one block. */
function useColumnsActions(clientId: string) {
  const registry = useRegistry();
  // The object stays the same for the same registry and block, so callbacks and memos can depend
  // on it.
  return useMemo(() => {
    const { replaceInnerBlocks, updateBlockAttributes, removeBlock } =
      registry.dispatch(blockEditorStore);
    // The selectors are called inside the actions, so each action works on the blocks as they are
    // at that moment and not as they were last drawn.
    const { getBlocks, getBlockOrder, getBlockAttributes } = registry.select(blockEditorStore);
    return {
      // Takes the new total, not a difference. Whole blocks are passed on, so the columns that
      // stay keep their contents. With two columns of 50%, a count of 3 adds one of 33.33% and
      // shrinks the others to 33.34% each. New columns take over the alignment of the block.
      setCount(count: number) {
        const { verticalAlignment } = getBlockAttributes(clientId) ?? {};
        replaceInnerBlocks(
          clientId,
          changeColumnCount(getBlocks(clientId), count, verticalAlignment),
        );
      },
      // `column` is the client id of a column. Its neighbours aren't adjusted, so the widths
      // needn't add up to 100 percent afterwards.
      setWidth: (column: string, width: string) => updateBlockAttributes(column, { width }),
      /** Aligns the columns: one step of undo for the block and everything in it. */
      align: (verticalAlignment: string | undefined) =>
        updateBlockAttributes([clientId, ...getBlockOrder(clientId)], { verticalAlignment }),
      remove: () => removeBlock(clientId),
    };
  }, [registry, clientId]);
}

export function ColumnsEdit(props: EditProps<ColumnsAttributes>) {
  const { clientId, attributes, isSelected, style, blockWidth } = props;
  const { select, dispatch } = useRegistry();
  const columns = useColumns(clientId);
  const count = columns.length;
  const actions = useColumnsActions(clientId);
  // Counts are read when this is called, without a subscription. It is also true while there are
  // no columns, since `every` holds for an empty list.
  const isEmpty = () =>
    columns.every((column) => !select(blockEditorStore).getBlockCount(column.clientId));
  // One sees the new columns before the sheet covers them.
  const layoutSheet = useLayoutSheet(props, isEmpty, 100);
  const window = useWindowDimensions();
  const isFullWidth = attributes.align === 'full';
  const box = getBoxStyle(style);
  // When the columns reach from edge to edge, their texts still keep off the edges of the screen.
  const edge = isFullWidth && fillsWindow(blockWidth, window) ? 16 : 0;
  // The block's own padding wins; the edge serves only where that is missing or zero.
  const paddingHorizontal = box.padding || edge;
  // Padding lies on both sides: 390 points with an edge of 16 leave 358 for the columns.
  const width = blockWidth - 2 * paddingHorizontal;

  const { changeUnasked } = dispatch(blockEditorStore);
  // A block that appears without columns gets two. The effect runs on mounting alone, so it
  // doesn't refill a block that is emptied later, and the effect event reads `count` and `actions`
  // without making them dependencies.
  const addMissing = useEffectEvent(() => {
    if (!count) changeUnasked(() => actions.setCount(2));
  });
  useEffect(() => addMissing(), []);

  // A width of 0 gives no answer, and one column per row stands until the width is known.
  const columnsInRow = getColumnsInRow(width, count) ?? 1;
  // Taken out of `style` so that the memo depends on the font size alone and other changes of
  // style don't lay out the columns again.
  const { fontSize } = style;
  const contentStyle = useMemo(
    () =>
      getContentWidths(columnsInRow, width, count, columns, (column, blockWidth) =>
        convertUnitToMobile({ width: blockWidth, height: 0 }, { fontSize }, column),
      ),
    [columnsInRow, width, count, columns, fontSize],
  );
  // The count is read on pressing, so the callback needn't change whenever a column comes or goes.
  const renderAppender = useCallback(
    () => (
      <InnerBlocks.ButtonBlockAppender
        onAddBlock={() => actions.setCount(select(blockEditorStore).getBlockCount(clientId) + 1)}
      />
    ),
    [actions, clientId, select],
  );
  const isBeside = columnsInRow > 1;
  return (
    <View style={[box, { paddingHorizontal }, isSelected && { marginBottom: 16 }]}>
      {isSelected && (
        <>
          <ColumnAlignment onChange={actions.align} value={attributes.verticalAlignment} />
          <ColumnsSettings actions={actions} columns={columns} />
        </>
      )}
      <InnerBlocks
        allowedBlocks={allowedBlocks}
        blockWidth={width}
        contentResizeMode="stretch"
        contentStyle={contentStyle}
        horizontal={isBeside}
        onDeleteBlock={count === 1 ? actions.remove : undefined}
        orientation={isBeside ? 'horizontal' : undefined}
        parentWidth={
          isFullWidth && !count
            ? Math.floor(window.width)
            : calculateContainerWidth(width, columnsInRow)
        }
        renderAppender={isSelected && renderAppender}
      />
      <BlockVariationPicker {...layoutSheet} clientId={clientId} variations={variations} />
    </View>
  );
}

interface ColumnCountProps {
  readonly count: number;
  readonly onChange: (count: number) => void;
}

/** However many columns come or go while a button is held, they are one step of undo. */
function ColumnCount({ count, onChange }: ColumnCountProps) {
  const { continueStep } = useDispatch(blockEditorStore);
  const settled = useSettled();
  const isGoingOn = useRef(false);
  function change(next: number) {
    // The first change makes a step of its own, and later ones go through `continueStep` until
    // `settle` resets the flag. Without that reset, the next press would join the previous step of
    // undo.
    if (isGoingOn.current) continueStep(() => onChange(next));
    else onChange(next);
    isGoingOn.current = true;
  }
  // This takes the place of the outer handler for the control inside, so it has to pass the call
  // on.
  function settle() {
    isGoingOn.current = false;
    settled();
  }
  return (
    <SettledContext value={settle}>
      <RangeControl
        label={__('Number of columns')}
        max={undefined}
        min={1}
        onChange={change}
        type="stepper"
        value={count}
      />
    </SettledContext>
  );
}

interface ColumnsSettingsProps {
  readonly columns: readonly ColumnRecord[];
  readonly actions: ReturnType<typeof useColumnsActions>;
}

function ColumnsSettings({ columns, actions }: ColumnsSettingsProps) {
  // Each width control draws a preview of all columns, so five columns mean 25 bars. They are
  // built only while the sidebar is open.
  const isOpen = useSelect((select) => select(editPostStore).isEditorSidebarOpened(), []);
  return (
    <InspectorControls>
      <PanelBody title={__('Columns Settings')}>
        <ColumnCount count={columns.length} onChange={actions.setCount} />
        {isOpen &&
          columns.map(({ clientId }, index) => (
            <ColumnWidthControl
              columns={columns}
              index={index}
              key={clientId}
              // translators: %d: a column's place in its row, counted from 1.
              label={sprintf(__('Column %d'), index + 1)}
              onChange={(width) => actions.setWidth(clientId, width)}
              settingLabel={__('Width')}
            />
          ))}
      </PanelBody>
      <PanelBody>
        <FooterMessageControl
          label={__('Note: Column layout may vary between themes and screen sizes')}
        />
      </PanelBody>
    </InspectorControls>
  );
}
