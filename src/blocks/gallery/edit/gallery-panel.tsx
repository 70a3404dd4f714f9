import type { EditProps } from '@/canvas';
import { BottomSheetSelectControl, PanelBody, RangeControl, ToggleControl } from '@/controls';
import { InspectorControls } from '@/panels';
import { __ } from '@/platform';
import type { GalleryAttributes } from '../saved-form';

export const mostColumns = 8;

interface Choice {
  readonly value?: string;
  readonly options: readonly { readonly value: string; readonly label: string }[];
  readonly onChange: (value: string) => void;
}

/** What a person can set for a gallery and for all of its pictures. */
export interface GalleryPanelProps
  extends Pick<EditProps<GalleryAttributes>, 'attributes' | 'setAttributes'> {
  readonly imageCount: number;
  /** How many columns are shown where the gallery doesn't say. */
  readonly defaultColumns: number;
  readonly link: Choice;
  /** Absent where no picture has a link. */
  readonly newTab?: { readonly checked: boolean; readonly onChange: (isOn: boolean) => void };
  /** Without options where the site knows of no sizes. */
  readonly size: Choice & { readonly label: string; readonly help?: string };
  /** The pictures that the site has, as `useMediaRecords` takes them. */
  readonly ids: string;
}

export const getCropHelp = (isCropped: boolean): string =>
  isCropped ? __('Thumbnails are cropped to align.') : __('Thumbnails are not cropped.');

/** The settings of a gallery on a phone. */
export function GalleryPanel(props: GalleryPanelProps) {
  const { attributes, setAttributes, imageCount, defaultColumns, link, newTab, size } = props;
  const { columns, imageCrop } = attributes;
  return (
    <InspectorControls>
      <PanelBody title={__('Settings')}>
        {imageCount > 1 && (
          <RangeControl
            label={__('Columns')}
            max={Math.min(mostColumns, imageCount)}
            min={1}
            onChange={(count) => setAttributes({ columns: count })}
            type="stepper"
            value={columns || defaultColumns}
          />
        )}
        <ToggleControl
          checked={imageCrop}
          help={getCropHelp(imageCrop)}
          label={__('Crop images')}
          onChange={() => setAttributes({ imageCrop: !imageCrop })}
        />
        <BottomSheetSelectControl {...link} label={__('Link to')} separatorType="fullWidth" />
        {newTab && <ToggleControl {...newTab} label={__('Open in new tab')} />}
        {size.options.length > 0 && <BottomSheetSelectControl {...size} />}
      </PanelBody>
    </InspectorControls>
  );
}
