import type { EditProps } from '@/canvas';
import { useBlockProps } from '@/page';
import { SelectControl } from '@/page/controls';
import { __ } from '@/platform';
import { AttributeToggle, SettingsPanel } from '../../page/attribute-settings';
import { ServerSideRenderView } from '../../page/server-side-render';
import type { ArchivesAttributes } from '..';

/** The site's posts by date, as the site lists them. */
export function ArchivesEdit(props: EditProps<ArchivesAttributes>) {
  const { attributes, setAttributes } = props;
  return (
    <div {...useBlockProps()}>
      <SettingsPanel>
        <AttributeToggle {...props} label={__('Display as dropdown')} name="displayAsDropdown" />
        {attributes.displayAsDropdown && (
          <AttributeToggle {...props} label={__('Show label')} name="showLabel" />
        )}
        <AttributeToggle {...props} label={__('Show post counts')} name="showPostCounts" />
        <SelectControl
          label={__('Group by:')}
          onChange={(type) => setAttributes({ type })}
          options={[
            { value: 'yearly', label: __('Year') },
            { value: 'monthly', label: __('Month') },
            { value: 'weekly', label: __('Week') },
            { value: 'daily', label: __('Day') },
          ]}
          value={attributes.type}
        />
      </SettingsPanel>
      <ServerSideRenderView
        attributes={attributes}
        block="core/archives"
        skipBlockSupportAttributes
      />
    </div>
  );
}
