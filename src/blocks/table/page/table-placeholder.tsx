import { type SubmitEvent, useState } from 'react';
import { glyphs } from '@/icons';
import { Button, Flex, Placeholder, TextControl } from '@/page/controls';
import { __ } from '@/platform';

/** What somebody has typed; 2 for what is no number. */
const readCount = (text: string): number => Number.parseInt(text, 10) || 2;

export interface TableSize {
  readonly rowCount: number;
  readonly columnCount: number;
}

interface TablePlaceholderProps {
  readonly onCreate: (size: TableSize) => void;
}

/** Asks how large a new table is to be. */
export function TablePlaceholder({ onCreate }: TablePlaceholderProps) {
  const [columns, setColumns] = useState('2');
  const [rows, setRows] = useState('2');
  function submit(event: SubmitEvent) {
    event.preventDefault();
    onCreate({ rowCount: readCount(rows), columnCount: readCount(columns) });
  }
  const count = {
    className: 'blocks-table__placeholder-input page-block',
    min: '1',
    type: 'number',
  };
  return (
    <Placeholder
      icon={glyphs.blockTable}
      instructions={__('Insert a table for sharing data.')}
      label={__('Table')}
    >
      <form className="blocks-table__placeholder-form" onSubmit={submit}>
        <Flex align="end" wrap="wrap">
          <TextControl
            {...count}
            label={__('Column count')}
            onChange={setColumns}
            value={columns}
          />
          <TextControl {...count} label={__('Row count')} onChange={setRows} value={rows} />
          <Button className="blocks-table__placeholder-button" type="submit" variant="primary">
            {__('Create Table')}
          </Button>
        </Flex>
      </form>
    </Placeholder>
  );
}
