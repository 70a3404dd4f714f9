import { mapValues } from 'es-toolkit';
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
import {
  BlockStyles,
  blockSettingsScreens,
  type ImageLinkRoute,
  InspectorControls,
  type LinkAttributes,
  LinkSettingsScreen,
} from '@/panels';
import { __, _x, useDispatch, useSelect } from '@/platform';
import { useColors } from '@/platform/device';
import { editPostStore } from '@/post';
import {
  getLinkDestination,
  LINK_DESTINATION_ATTACHMENT,
  LINK_DESTINATION_CUSTOM,
  LINK_DESTINATION_MEDIA,
  mapLinkChanges,
} from '../links';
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

const altTutorial = 'https://www.w3.org/WAI/tutorials/images/decision-tree/';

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
      {/* The row scrolls from edge to edge. */}
      <PanelBody style={{ paddingHorizontal: 0, paddingBottom: 8 }}>
        <BlockStyles clientId={clientId} url={url} />
      </PanelBody>
      <PanelBody>
        <SizeRow {...block} />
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
      <ImageLinkPanel {...block} />
      {isOnSite && <FeaturedPanel id={id!} isFeatured={isFeatured} />}
    </InspectorControls>
  );
}

/** The sizes in which the site has the picture. */
function SizeRow({ attributes: { sizeSlug }, setAttributes, record }: DescribedImageProps) {
  const { imageSizes, imageDefaultSize } = useSelect((select) => select(store).getSettings(), []);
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

const getDestinationNames = (): Readonly<Record<string, string>> => ({
  [LINK_DESTINATION_MEDIA]: __('Media File'),
  [LINK_DESTINATION_ATTACHMENT]: __('Attachment Page'),
  [LINK_DESTINATION_CUSTOM]: __('Custom URL'),
});

function ImageLinkPanel({ attributes, setAttributes, record }: DescribedImageProps) {
  const { url, href, rel, linkTarget } = attributes;
  const addresses = { url, link: record?.link };
  const linkDestination = attributes.linkDestination ?? getLinkDestination(href, addresses);
  function change({ label: _label, ...link }: LinkAttributes) {
    const destination = getLinkDestination(link.url, addresses);
    const changes = mapLinkChanges({ ...link, linkDestination: destination }, attributes);
    setAttributes(mapValues(changes, (value) => value || undefined) as typeof changes);
  }
  return (
    <PanelBody title={__('Link Settings')}>
      <LinkSettingsScreen
        hasPicker
        linkTarget={linkTarget}
        onLinkCellPressed={({ navigation }) => {
          const route: ImageLinkRoute = {
            inputValue: href,
            linkDestination,
            imageUrl: url,
            attachmentPageUrl: record?.link,
          };
          navigation.navigate(blockSettingsScreens.imageLinkDestinations, route);
        }}
        options={{
          url: { valueMask: getDestinationNames()[linkDestination] ?? __('None') },
          openInNewTab: { label: __('Open in new tab') },
          linkRel: {
            label: __('Link Rel'),
            placeholder: _x('None', 'Link rel attribute value placeholder'),
          },
        }}
        rel={rel}
        setAttributes={change}
        showIcon={false}
        url={href}
      />
    </PanelBody>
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
