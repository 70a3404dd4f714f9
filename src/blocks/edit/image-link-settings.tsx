/*
 * Shows the link of a picture in a settings panel and writes changes back to the block. Edits made
 * in the panel pass through `change`, which works out the kind of destination anew from the link.
 * A press on the link's cell opens the `imageLinkDestinations` screen instead, which gets the
 * current link and both addresses to choose from.
 */
import { mapValues } from 'es-toolkit';
import {
  getDestinationLabels,
  getLinkDestination,
  type ImageAttributes,
  LINK_DESTINATION_NONE,
  type MediaRecord,
  mapLinkChanges,
} from '@/blocks';
import { PanelBody } from '@/controls';
import { type LinkAttributes, LinkSettingsScreen, useSettingsNavigation } from '@/panels';
import { __, _x } from '@/platform';

type LinkedImage = Pick<ImageAttributes, 'url' | 'href' | 'rel' | 'linkTarget' | 'linkDestination'>;

interface ImageLinkSettingsProps {
  readonly attributes: LinkedImage;
  /**
   * `url` is left out because these settings change the link and not the picture.
   */
  readonly setAttributes: (changes: Partial<Omit<LinkedImage, 'url'>>) => void;
  /** What the site knows of the picture. */
  readonly record?: MediaRecord;
}

/** Settings for what a picture links to. */
export function ImageLinkSettings({ attributes, setAttributes, record }: ImageLinkSettingsProps) {
  const { url, href, rel, linkTarget } = attributes;
  const { navigate } = useSettingsNavigation();
  // `link` is undefined as long as there is no record of the picture.
  const addresses = { url, link: record?.link };
  const labels = getDestinationLabels();
  // A stored destination wins; only a block without one has it derived from `href`.
  const linkDestination = attributes.linkDestination ?? getLinkDestination(href, addresses);
  function change({ label: _label, ...link }: LinkAttributes) {
    const destination = getLinkDestination(link.url, addresses);
    const changes = mapLinkChanges({ ...link, linkDestination: destination }, attributes);
    // Emptied values become undefined, so a cleared `rel` of '' is unset and not kept as an empty
    // string.
    setAttributes(mapValues(changes, (value) => value || undefined) as typeof changes);
  }
  return (
    <PanelBody title={__('Link Settings')}>
      <LinkSettingsScreen
        hasPicker
        linkTarget={linkTarget}
        onLinkCellPressed={() =>
          navigate('imageLinkDestinations', {
            inputValue: href,
            linkDestination,
            imageUrl: url,
            attachmentPageUrl: record?.link,
          })
        }
        options={{
          url: { valueMask: labels[linkDestination] ?? labels[LINK_DESTINATION_NONE] },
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
