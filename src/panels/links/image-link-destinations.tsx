import { BottomSheet, PanelBody, RowArrow } from '@/controls';
import { glyphs } from '@/icons';
import { __, sprintf } from '@/platform';
import { useColors } from '@/platform/device';
import { useSettingsNavigation, useSettingsRoute } from '../settings-screens';
import type { LinkRoute } from './link-picker-screen';

const { Cell, NavBar } = BottomSheet;

/** What the page is opened with. */
export interface ImageLinkRoute extends LinkRoute {
  /** What the link leads to: "none", "media", "attachment" or "custom". */
  readonly linkDestination?: string;
  readonly imageUrl?: string;
  /** The page that shows the picture alone; not every picture has one. */
  readonly attachmentPageUrl?: string;
}

/**
 * Where a picture links to. The choice goes to the settings as their `inputValue`, by way of the link
 * picker where an address has to be found.
 */
export function ImageLinkDestinationsScreen() {
  const navigation = useSettingsNavigation();
  const { action } = useColors();
  const { params } = useSettingsRoute<'imageLinkDestinations'>();
  const { inputValue = '', linkDestination, imageUrl = '', attachmentPageUrl } = params;
  const choose = (url: string) => navigation.popTo('Settings', { inputValue: url, text: '' });
  /** The tick keeps its place in every row, so that all labels begin in one line. */
  function getRow(destination: string, label: string) {
    const isCurrent = linkDestination === destination;
    return {
      // translators: %s: a value that can be chosen.
      accessibilityLabel: isCurrent ? sprintf(__('Selected: %s'), label) : label,
      icon: glyphs.check,
      iconStyle: { color: isCurrent ? action : 'transparent' },
      label,
      leftAlign: true,
      separatorType: 'leftMargin',
    } as const;
  }
  const customURL = linkDestination === 'custom' ? inputValue : '';
  return (
    <>
      <NavBar>
        <NavBar.BackButton onPress={navigation.goBack} />
        <NavBar.Heading>{__('Link To')}</NavBar.Heading>
      </NavBar>
      <PanelBody>
        <Cell {...getRow('none', __('None'))} onPress={() => choose('')} />
        <Cell {...getRow('media', __('Media File'))} onPress={() => choose(imageUrl)} />
        {attachmentPageUrl && (
          <Cell
            {...getRow('attachment', __('Attachment Page'))}
            onPress={() => choose(attachmentPageUrl)}
          />
        )}
        <Cell
          {...getRow('custom', __('Custom URL'))}
          onPress={() => navigation.navigate('linkPicker', { inputValue: customURL })}
          value={customURL}
        >
          <RowArrow />
        </Cell>
      </PanelBody>
    </>
  );
}
