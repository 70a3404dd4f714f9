import { BlockAlignmentToolbar, BlockControls, type EditProps } from '@/canvas';
import { useBlockProps } from '@/page';
import { __, deprecated, sprintf } from '@/platform';
import { RichText } from '@/text';
import { AttributeRange, SettingsPanel } from '../../page/attribute-settings';
import type { TextColumnsAttributes } from '..';
import { setText } from './texts';

/** Texts side by side, as they were before columns could hold blocks. */
export function TextColumnsEdit({ attributes, setAttributes }: EditProps<TextColumnsAttributes>) {
  const { width, content, columns } = attributes;
  deprecated('The Text Columns block', { since: '5.3', alternative: 'the Columns block' });
  return (
    <div {...useBlockProps({ className: `align${width} columns-${columns}` })}>
      <BlockControls>
        <BlockAlignmentToolbar
          controls={['center', 'wide', 'full']}
          onChange={(next) => setAttributes({ width: next })}
          value={width}
        />
      </BlockControls>
      <SettingsPanel>
        <AttributeRange
          {...{ attributes, setAttributes }}
          label={__('Columns')}
          max={4}
          min={2}
          name="columns"
        />
      </SettingsPanel>
      {Array.from({ length: columns }, (_, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place
        <div key={column} className="qz-block-column">
          <RichText
            kind={
              // translators: %d: column index (starting with 1)
              sprintf(__('Column %d text'), column + 1)
            }
            onChange={(text) => setAttributes({ content: setText(content, column, text) })}
            placeholder={__('New Column')}
            tagName="p"
            value={content?.[column]?.children}
          />
        </div>
      ))}
    </div>
  );
}
