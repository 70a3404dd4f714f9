import { useState } from 'react';
import { readWholeNumber } from '@/blocks';
import type { EditProps } from '@/canvas';
import { PanelBody, TextControl, ToggleControl } from '@/controls';
import { InspectorControls } from '@/panels';
import { __ } from '@/platform';
import type { ListAttributes } from '../saved-form';

type Numbering = Pick<ListAttributes, 'start' | 'reversed'>;

/** Settings for the number with which a list begins, and for the direction in which it counts. */
export function ListNumberingSettings({
  start,
  reversed,
  setAttributes,
}: Numbering & { readonly setAttributes: EditProps<Numbering>['setAttributes'] }) {
  // A minus alone is no number yet, and of "7.9" only the 7 counts: both stay as they were typed.
  const [typed, setTyped] = useState('');
  const stored = Number.isInteger(start) ? String(start) : '';
  return (
    <InspectorControls>
      <PanelBody title={__('Ordered list settings')}>
        <TextControl
          label={__('Start value')}
          onChange={(text) => {
            setTyped(/^\s*[-+]?\d*(?:[.,]\d*)?/.exec(text)![0]);
            setAttributes({ start: readWholeNumber(text) });
          }}
          step={1}
          type="number"
          value={readWholeNumber(typed) === start ? typed : stored}
        />
        <ToggleControl
          checked={Boolean(reversed)}
          label={__('Reverse list numbering')}
          onChange={(isReversed) => setAttributes({ reversed: isReversed || undefined })}
        />
      </PanelBody>
    </InspectorControls>
  );
}
