import type { EditProps } from '@/canvas';
import { useCustomUnits } from '@/controls';
import { useSetting } from '@/document';
import { coreStore } from '@/entities';
import { useBlockProps } from '@/page';
import { Flex, SelectControl, UnitControl } from '@/page/controls';
import { __, useSelect } from '@/platform';
import { AttributeRange, AttributeToggle, SettingsPanel } from '../../page/attribute-settings';
import { ServerSideRenderView } from '../../page/server-side-render';
import type { TagCloudAttributes } from '..';
import { changeFontSize } from './font-sizes';

const allTaxonomies = { per_page: -1 };

/** The site's tags, the larger the more they are used, as the site draws them. */
export function TagCloudEdit(props: EditProps<TagCloudAttributes>) {
  const { attributes, setAttributes } = props;
  const taxonomies = useSelect((select) => select(coreStore).getTaxonomies(allTaxonomies), []);
  const units = useCustomUnits({
    availableUnits: useSetting('spacing.units') ?? ['%', 'px', 'em', 'rem'],
  });
  const drawSize = (name: 'smallestFontSize' | 'largestFontSize', label: string) => (
    <UnitControl
      className="page-block"
      label={label}
      max={100}
      min={0.1}
      onChange={(value) => setAttributes(changeFontSize(attributes, name, value))}
      units={units}
      value={attributes[name]}
    />
  );
  return (
    <div {...useBlockProps()}>
      <SettingsPanel>
        <SelectControl
          label={__('Taxonomy')}
          onChange={(taxonomy) => setAttributes({ taxonomy })}
          options={[
            { value: '', label: __('- Select -'), disabled: true },
            ...(taxonomies ?? [])
              .filter(({ show_cloud: isOffered }) => isOffered)
              .map(({ slug, name }) => ({ value: String(slug), label: String(name) })),
          ]}
          value={attributes.taxonomy}
        />
        <AttributeToggle {...props} label={__('Show post counts')} name="showTagCounts" />
        <AttributeRange
          {...props}
          label={__('Number of tags')}
          max={100}
          min={1}
          name="numberOfTags"
        />
        <Flex>
          {drawSize('smallestFontSize', __('Smallest size'))}
          {drawSize('largestFontSize', __('Largest size'))}
        </Flex>
      </SettingsPanel>
      <ServerSideRenderView
        attributes={attributes}
        block="core/tag-cloud"
        skipBlockSupportAttributes
      />
    </div>
  );
}
