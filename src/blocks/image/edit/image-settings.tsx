import { Text } from 'react-native';
import type { MediaRecord } from '@/blocks';
import type { EditProps } from '@/canvas';
import {
  BottomSheetSelectControl,
  BottomSheetTextControl,
  FooterMessageControl,
  FooterMessageLink,
  PanelBody,
  TextControl,
} from '@/controls';
import { store } from '@/document';
import { store as coreStore } from '@/entities';
import { setFeaturedImage } from '@/host-bridge';
import { glyphs } from '@/icons';
import { isOnPhone } from '@/media';
import { InspectorControls } from '@/panels';
import { __, useDispatch, useSelect } from '@/platform';
import { useColors } from '@/platform/device';
import { editPostStore } from '@/post';
import { getImageSizeAttributes, getSizeOptions } from '../picked-image';
import type { ImageAttributes } from '../saved-form';
import { MEDIA_ID_NO_FEATURED_IMAGE_SET } from './featured-image';

type SettingsProps = Pick<EditProps<ImageAttributes>, 'attributes' | 'setAttributes'>;

interface ImageSettingsProps extends SettingsProps {
  readonly isFeatured: boolean;
}

const altTutorial = 'https://www.w3.org/WAI/tutorials/images/decision-tree/';

export function ImageSettings({ attributes, setAttributes, isFeatured }: ImageSettingsProps) {
  const { id, url, alt } = attributes;
  const isOnSite = Boolean(id) && !isOnPhone(url);
  return (
    <InspectorControls>
      <PanelBody title={__('Settings')} />
      <PanelBody>
        {isOnSite && <SizeRow attributes={attributes} setAttributes={setAttributes} />}
        <BottomSheetTextControl
          footerNote={
            <Text>
              {__('Describe the purpose of the image. Leave empty if decorative.')}{' '}
              <FooterMessageLink href={altTutorial} value={__('What is alt text?')} />
            </Text>
          }
          icon={glyphs.textColor}
          initialValue={alt}
          label={__('Alt Text')}
          onChange={(text) => setAttributes({ alt: text })}
          placeholder={__('Add alt text')}
        />
      </PanelBody>
      {isOnSite && <FeaturedPanel id={id!} isFeatured={isFeatured} />}
    </InspectorControls>
  );
}

/** The sizes in which the site has the picture. */
function SizeRow({ attributes, setAttributes }: SettingsProps) {
  const { id, sizeSlug } = attributes;
  const image = useSelect(
    (select): MediaRecord | undefined => select(coreStore).getMedia(id),
    [id],
  );
  const { imageSizes, imageDefaultSize } = useSelect((select) => select(store).getSettings(), []);
  const options = image ? getSizeOptions([image], imageSizes) : [];
  const present = [sizeSlug || imageDefaultSize, 'full'].find((slug) =>
    options.some(({ value }) => value === slug),
  );
  if (!present) return null;
  return (
    <BottomSheetSelectControl
      icon={glyphs.fullscreen}
      label={__('Size')}
      onChange={(slug) => setAttributes(getImageSizeAttributes(image, slug))}
      options={options}
      value={present}
    />
  );
}

interface FeaturedPanelProps {
  readonly id: number;
  readonly isFeatured: boolean;
}

function FeaturedPanel({ id, isFeatured }: FeaturedPanelProps) {
  const { closeGeneralSidebar } = useDispatch(editPostStore);
  const { action, danger } = useColors();
  function choose() {
    setFeaturedImage(isFeatured ? MEDIA_ID_NO_FEATURED_IMAGE_SET : id);
    closeGeneralSidebar();
  }
  return (
    <PanelBody title={__('Featured Image')}>
      <TextControl
        label={isFeatured ? __('Remove as Featured Image') : __('Set as Featured Image')}
        labelStyle={{ color: isFeatured ? danger : action }}
        leftAlign
        onPress={choose}
        separatorType="none"
      />
      <FooterMessageControl
        label={__('Changes to featured image will not be affected by the undo/redo buttons.')}
      />
    </PanelBody>
  );
}
