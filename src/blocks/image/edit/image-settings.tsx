import { type ReactNode, useState } from 'react';
import { isOnPhone, type MediaRecord } from '@/blocks';
import type { EditProps } from '@/canvas';
import { ActionRow, BottomSheetSelectControl, FooterMessageControl, PanelBody } from '@/controls';
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import { setFeaturedImage } from '@/host-bridge';
import { glyphs } from '@/icons';
import { BlockStyles, InspectorControls } from '@/panels';
import { __, useDispatch, useSelect } from '@/platform';
import { editPostStore } from '@/post';
import { AltTextRow } from '../../edit/alt-text-row';
import { ImageLinkSettings } from '../../edit/image-link-settings';
import { getImageSizeAttributes, getSizeOptions } from '../picked-image';
import type { ImageAttributes } from '../saved-form';
import { MEDIA_ID_NO_FEATURED_IMAGE_SET } from './featured-image';

type SettingsProps = Pick<EditProps<ImageAttributes>, 'attributes' | 'setAttributes'>;

interface DescribedImageProps extends SettingsProps {
  /** What the site knows of the picture. */
  readonly record?: MediaRecord;
}

interface ImageSettingsProps extends SettingsProps {
  readonly clientId: string;
  readonly isFeatured: boolean;
}

export function ImageSettings({
  clientId,
  attributes,
  setAttributes,
  isFeatured,
}: ImageSettingsProps) {
  const { id, url, alt } = attributes;
  const isOnSite = Boolean(id) && !isOnPhone(url);
  const record = useSelect(
    (select): MediaRecord | undefined => (isOnSite ? select(coreStore).getMedia(id) : undefined),
    [isOnSite, id],
  );
  const block = { attributes, setAttributes, record };
  return (
    <InspectorControls>
      <PanelBody title={__('Settings')} />
      {/* The row of styles scrolls from edge to edge. */}
      <PanelBody style={{ paddingHorizontal: 0, paddingBottom: 8 }}>
        <BlockStyles clientId={clientId} url={url} />
      </PanelBody>
      <PanelBody>
        <KnownAtOpening isKnown={Boolean(record)}>
          <SizeRow {...block} />
        </KnownAtOpening>
        <AltTextRow onChange={(text) => setAttributes({ alt: text })} value={alt} />
      </PanelBody>
      <ImageLinkSettings {...block} />
      <KnownAtOpening isKnown={isOnSite}>
        <FeaturedPanel id={id!} isFeatured={isFeatured} />
      </KnownAtOpening>
    </InspectorControls>
  );
}

interface KnownAtOpeningProps {
  readonly isKnown: boolean;
  readonly children: ReactNode;
}

/** What an upload brings waits until the sheet opens again: no row moves from under the finger. */
function KnownAtOpening({ isKnown, children }: KnownAtOpeningProps) {
  const [wasKnown] = useState(isKnown);
  return wasKnown && children;
}

/** A row to choose one of the sizes in which the site has the picture. */
function SizeRow({ attributes: { sizeSlug }, setAttributes, record }: DescribedImageProps) {
  const { imageSizes, imageDefaultSize } = useSelect(
    (select) => select(blockEditorStore).getSettings(),
    [],
  );
  const options = record ? getSizeOptions([record], imageSizes) : [];
  const present = [sizeSlug || imageDefaultSize, 'full'].find((slug) =>
    options.some(({ value }) => value === slug),
  );
  if (!present) return null;
  return (
    <BottomSheetSelectControl
      icon={glyphs.fullscreen}
      label={__('Size')}
      onChange={(slug) => setAttributes(getImageSizeAttributes(record, slug))}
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
  function choose() {
    setFeaturedImage(isFeatured ? MEDIA_ID_NO_FEATURED_IMAGE_SET : id);
    closeGeneralSidebar();
  }
  return (
    <PanelBody title={__('Featured Image')}>
      <ActionRow
        isDestructive={isFeatured}
        label={isFeatured ? __('Remove as Featured Image') : __('Set as Featured Image')}
        onPress={choose}
        separatorType="none"
      />
      <FooterMessageControl
        label={__('Changes to featured image will not be affected by the undo/redo buttons.')}
      />
    </PanelBody>
  );
}
