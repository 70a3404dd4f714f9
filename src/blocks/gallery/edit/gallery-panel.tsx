import type { ReactNode } from 'react';
import type { EditProps } from '@/canvas';
import { PanelBody, RangeControl, ToggleControl } from '@/controls';
import { InspectorControls } from '@/panels';
import { __ } from '@/platform';
import type { GalleryAttributes } from '../saved-form';

const mostColumns = 8;

interface GalleryPanelProps
  extends Pick<EditProps<GalleryAttributes>, 'attributes' | 'setAttributes'> {
  readonly imageCount: number;
  /** How many columns are shown where the gallery doesn't say. */
  readonly defaultColumns: number;
  /** Settings for the pictures themselves. */
  readonly children: ReactNode;
}

/** Settings for how a gallery lays its pictures out. */
export function GalleryPanel(props: GalleryPanelProps) {
  const { attributes, setAttributes, imageCount, defaultColumns, children } = props;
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
          help={
            imageCrop ? __('Thumbnails are cropped to align.') : __('Thumbnails are not cropped.')
          }
          label={__('Crop images')}
          onChange={() => setAttributes({ imageCrop: !imageCrop })}
        />
        {children}
      </PanelBody>
    </InspectorControls>
  );
}
