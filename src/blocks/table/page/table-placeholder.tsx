/*
 * Shows a form for the number of columns and rows, and reports the size when it is submitted. The
 * typed texts belong to the parent: each change goes up through onType and comes back as counts.
 * They become numbers on submitting.
 */
import type { SubmitEvent } from 'react';
import { glyphs } from '@/icons';
import { Button, Flex, Placeholder, TextControl } from '@/page/controls';
import { __ } from '@/platform';

/** What somebody has typed; 2 for what is no number. */
const readCount = (text: string): number => Number.parseInt(text, 10) || 2;

/** What stands in the fields. */
export interface TypedCounts {
  /**
   * Text and not a number, so that a field can be empty while somebody types.
   */
  readonly columns: string;
  readonly rows: string;
}

export interface TableSize {
  readonly rowCount: number;
  readonly columnCount: number;
}

interface TablePlaceholderProps {
  readonly counts: TypedCounts;
  readonly onType: (counts: TypedCounts) => void;
  readonly onCreate: (size: TableSize) => void;
}

/** Asks how large a new table is to be. */
export function TablePlaceholder({ counts, onType, onCreate }: TablePlaceholderProps) {
  // "3.7" gives 3, and "0" gives 2 just like an empty field, since 0 is falsy, too.
  function submit(event: SubmitEvent) {
    // Otherwise the browser would send the form and load a page.
    event.preventDefault();
    onCreate({ rowCount: readCount(counts.rows), columnCount: readCount(counts.columns) });
  }
  const getField = (name: keyof TypedCounts) => ({
    className: 'blocks-table__placeholder-input page-block',
    min: '1',
    // The other count has to be copied, as onType gets both.
    onChange: (typed: string) => onType({ ...counts, [name]: typed }),
    // Browsers would refuse 3.7, which makes 3.
    step: 'any',
    type: 'number',
    value: counts[name],
  });
  return (
    <Placeholder
      icon={glyphs.blockTable}
      instructions={__('Insert a table for sharing data.')}
      label={__('Table')}
    >
      <form className="blocks-table__placeholder-form" onSubmit={submit}>
        <Flex align="end" wrap="wrap">
          <TextControl {...getField('columns')} label={__('Column count')} />
          <TextControl {...getField('rows')} label={__('Row count')} />
          <Button className="blocks-table__placeholder-button" type="submit" variant="primary">
            {__('Create Table')}
          </Button>
        </Flex>
      </form>
    </Placeholder>
  );
}
