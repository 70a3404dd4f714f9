/*
 * Connects the table to the editor's store. The cell with the caret isn't kept here: it is found
 * from the attribute key of the selection, which is the name of a cell. Typing goes through
 * `write`, the tools through `tools.onChange`, and both end in `update`, which sets the
 * attributes. Without any cells a placeholder takes the place of toolbar, grid and caption.
 */
import { useCallback, useRef, useState } from 'react';
import type { EditProps } from '@/canvas';
import { blockEditorStore } from '@/document';
import { useBlockProps } from '@/page';
import { __, useRegistry, useSelect } from '@/platform';
import { getElementClassName } from '@/styles';
import { BlockCaption } from '@/text';
import type { TableAttributes } from '../saved-form';
import { findCell, firstCell, nameCell } from './cell-names';
import { TableGrid } from './table-grid';
import { TablePlaceholder } from './table-placeholder';
import { createTable, getFirstRow, type TableState, updateSelectedCell } from './table-state';
import { TableSettings, TableToolbar, type TableToolsProps } from './table-tools';

/** A table that people write in, and change around the cell with the caret. */
export function TableEdit(props: EditProps<TableAttributes>) {
  const { clientId, attributes, setAttributes, insertBlocksAfter } = props;
  const registry = useRegistry();
  const { selectionChange, endStep } = registry.dispatch(blockEditorStore);
  const field = useSelect(
    (select) => {
      const { isBlockSelected, getSelectionStart } = select(blockEditorStore);
      // Undefined while another block is selected, so a selection elsewhere is never looked up as
      // a cell of this table.
      return isBlockSelected(clientId) ? getSelectionStart().attributeKey : undefined;
    },
    [clientId],
  );

  // They stay for when the last row or column has gone.
  const [counts, setCounts] = useState({ columns: '2', rows: '2' });

  /** What was typed in a cell may come after another change: the latest table counts. */
  const update = useCallback(
    (change: (table: TableState) => TableState) =>
      setAttributes(change(registry.select(blockEditorStore).getBlockAttributes(clientId)!)),
    [registry, clientId, setAttributes],
  );
  // The name of the cell written in last. Further text in that cell joins its step, while text for
  // another cell ends the step first. As a ref it changes without a new render.
  const written = useRef('');
  const write = useCallback(
    (name: string, content: string) => {
      // What is typed in one cell is a step of undo.
      if (written.current !== name) endStep();
      written.current = name;
      update((table) => {
        // The name is looked up in the latest table, not in the rendered one. If the cell is no
        // longer found, the table stays unchanged.
        const cell = findCell(table, name);
        return updateSelectedCell(table, cell && { type: 'cell', ...cell }, (latest) => ({
          ...latest,
          content,
        }));
      });
    },
    [update, endStep],
  );
  const tools: TableToolsProps = {
    attributes,
    cell: findCell(attributes, field),
    onChange(change) {
      // Ending the step on both sides keeps the change apart from the typing before it and after
      // it.
      endStep();
      update(change);
      endStep();
    },
    onMove: (next) =>
      next ? selectionChange(clientId, nameCell(next), 0, 0) : selectionChange(clientId),
  };

  return (
    <figure {...useBlockProps({ role: 'figure' })}>
      <TableSettings {...tools} />
      {getFirstRow(attributes) ? (
        <>
          <TableToolbar {...tools} />
          <TableGrid attributes={attributes} field={field} onWrite={write} />
          <figcaption className={getElementClassName('caption')}>
            <BlockCaption
              clientId={clientId}
              insertBlocksAfter={insertBlocksAfter}
              kind={__('Table caption text')}
            />
          </figcaption>
        </>
      ) : (
        <TablePlaceholder
          counts={counts}
          onCreate={(size) => {
            // The table has to exist before the caret can go into its first cell.
            tools.onChange(() => createTable(size));
            tools.onMove(firstCell);
          }}
          onType={setCounts}
        />
      )}
    </figure>
  );
}
