import { isOnPhone, type MediaRecord } from '@/blocks';
import type { EditProps } from '@/canvas';
import { PanelBody, ToggleControl, UnitControl } from '@/controls';
import { coreStore } from '@/entities';
import { InspectorControls } from '@/panels';
import { __, useSelect } from '@/platform';
import { AltTextRow } from '../../edit/alt-text-row';
import { ImageLinkSettings } from '../../edit/image-link-settings';
import { WIDTH_CONSTRAINT_PERCENTAGE } from '../media';
import type { MediaTextAttributes } from '../saved-form';

type SettingsProps = Pick<EditProps<MediaTextAttributes>, 'attributes' | 'setAttributes'>;

const noUnits = [] as const;

export function MediaTextSettings({ attributes, setAttributes }: SettingsProps) {
  const { mediaId, mediaUrl, mediaType, mediaAlt, mediaWidth, imageFill } = attributes;
  const record = useSelect(
    (select): MediaRecord | undefined =>
      mediaId && !isOnPhone(mediaUrl) ? select(coreStore).getMedia(mediaId) : undefined,
    [mediaId, mediaUrl],
  );
  if (!mediaUrl) return null;
  const isImage = mediaType === 'image';
  return (
    <InspectorControls>
      <PanelBody title={__('Settings')}>
        {isImage && (
          <ToggleControl
            checked={Boolean(imageFill)}
            label={__('Crop image to fill entire column')}
            onChange={(isFilled) => setAttributes({ imageFill: isFilled })}
          />
        )}
        <UnitControl
          label={__('Width')}
          max={100 - WIDTH_CONSTRAINT_PERCENTAGE}
          min={WIDTH_CONSTRAINT_PERCENTAGE}
          onChange={(width) => setAttributes({ mediaWidth: width })}
          unit="%"
          units={noUnits}
          value={mediaWidth}
        />
        {isImage && (
          <AltTextRow onChange={(alt) => setAttributes({ mediaAlt: alt })} value={mediaAlt} />
        )}
      </PanelBody>
      {isImage && (
        <ImageLinkSettings
          attributes={{ ...attributes, url: mediaUrl }}
          record={record}
          setAttributes={setAttributes}
        />
      )}
    </InspectorControls>
  );
}
