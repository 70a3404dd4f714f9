import { ActivityIndicator } from 'react-native';
import { readQueries } from '@/blocks/edit/image-records';
import { coreStore } from '@/entities';
import { BaseControl, Flex, SelectControl, ToggleControl } from '@/page/controls';
import { __, useSelect } from '@/platform';
import { AttributeRange, SettingsPanel } from '../../page/attribute-settings';
import { type GalleryPanelProps, getCropHelp, mostColumns } from '../edit/gallery-panel';

/** The settings of a gallery in a web page. */
export function GalleryPagePanel(props: GalleryPanelProps) {
  const { attributes, setAttributes, imageCount, link, newTab, size, ids } = props;
  const { imageCrop, columns } = attributes;
  const isFetching = useSelect(
    (select) =>
      readQueries(ids).some((query) => select(coreStore).isResolving('getMediaItems', [query])),
    [ids],
  );
  return (
    <SettingsPanel>
      {imageCount > 1 && (
        <AttributeRange
          attributes={{ ...attributes, columns: columns || props.defaultColumns }}
          label={__('Columns')}
          max={Math.min(mostColumns, imageCount)}
          min={1}
          name="columns"
          setAttributes={setAttributes}
        />
      )}
      <ToggleControl
        checked={imageCrop}
        help={getCropHelp(imageCrop)}
        label={__('Crop images')}
        onChange={(isCropped) => setAttributes({ imageCrop: isCropped })}
      />
      <SelectControl {...link} label={__('Link to')} />
      {newTab && <ToggleControl {...newTab} label={__('Open in new tab')} />}
      {size.options.length > 0 && <SelectControl {...size} />}
      {!size.options.length && isFetching && (
        <BaseControl>
          <BaseControl.VisualLabel>{size.label}</BaseControl.VisualLabel>
          <Flex>
            <ActivityIndicator />
            {__('Loading options…')}
          </Flex>
        </BaseControl>
      )}
    </SettingsPanel>
  );
}
