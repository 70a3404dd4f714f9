import type { EditProps } from '@/canvas';
import { blocksStore } from '@/content';
import { PageRow, PanelBody, RangeControl } from '@/controls';
import { blockEditorStore } from '@/document';
import { BlockStyles, InspectorControls } from '@/panels';
import { __, useSelect } from '@/platform';
import {
  getActiveStyleName,
  LAYOUT_CIRCLE,
  LAYOUT_STYLES,
  MAX_COLUMNS,
  MAX_ROUNDED_CORNERS,
} from '../layout-styles';
import type { TiledGalleryAttributes } from '../saved-form';

interface TiledGallerySettingsProps extends EditProps<TiledGalleryAttributes> {
  /** The client ids of its image blocks. */
  readonly images: readonly string[];
}

export function TiledGallerySettings(props: TiledGallerySettingsProps) {
  const { attributes, setAttributes, images } = props;
  const { columns, className, roundedCorners } = attributes;
  const count = images.length;
  const layoutStyle = getActiveStyleName(LAYOUT_STYLES, className);
  return (
    <InspectorControls>
      <PanelBody title={__('Tiled gallery settings', 'vantrel')}>
        <TiledGalleryStylePicker {...props} />
        <RangeControl
          label={__('Columns', 'vantrel')}
          max={Math.min(MAX_COLUMNS, count)}
          min={Math.min(1, count)}
          onChange={(chosen) => setAttributes({ columns: chosen })}
          type="stepper"
          value={Math.min(columns || MAX_COLUMNS, count)}
        />
        {layoutStyle !== LAYOUT_CIRCLE && (
          <RangeControl
            label={__('Rounded corners', 'vantrel')}
            max={MAX_ROUNDED_CORNERS}
            min={0}
            onChange={(chosen) => setAttributes({ roundedCorners: chosen })}
            value={roundedCorners}
          />
        )}
      </PanelBody>
    </InspectorControls>
  );
}

/** The row that tells the layout, and the page on which another one is chosen. */
function TiledGalleryStylePicker({
  name,
  clientId,
  attributes,
  images,
}: TiledGallerySettingsProps) {
  const { label, url } = useSelect(
    (select) => ({
      label: select(blocksStore)
        .getBlockStyles(name)
        ?.find((style) => attributes.className === `is-style-${style.name}`)?.label,
      url: select(blockEditorStore).getBlockAttributes(images[0])?.url,
    }),
    [name, attributes.className, images],
  );
  return (
    <PageRow
      accessibilityHint={__('Navigates to layout selection screen', 'vantrel')}
      label={__('Gallery style', 'vantrel')}
      value={label}
    >
      {() => <BlockStyles clientId={clientId} url={url} />}
    </PageRow>
  );
}
