import { mapValues } from 'es-toolkit';
import { BottomSheet, type BottomSheetProps } from '@/controls';
import { __ } from '@/platform';
import { BlockSheet } from '../block-sheet';
import { LinkPickerScreen, useLinkNavigation, usePickedLink } from './link-picker-screen';
import { LinkSettings, type LinkSettingsProps, useChosenAddress } from './link-settings';

const { NavigationScreen } = BottomSheet;

const screens = { settings: 'LinkSettingsScreen', picker: 'linkPicker' } as const;

export interface LinkSettingsScreenProps extends Omit<LinkSettingsProps, 'onLinkCellPressed'> {
  /** The address is chosen on a page of its own: that of the site's search, unless a caller has one. */
  readonly hasPicker?: boolean;
  readonly onLinkCellPressed?: (page: {
    readonly navigation: ReturnType<typeof useLinkNavigation>;
  }) => void;
}

/** The settings on a page of a sheet, to which another page brings the address back. */
export function LinkSettingsScreen(props: LinkSettingsScreenProps) {
  const { hasPicker, onLinkCellPressed, ...settings } = props;
  const navigation = useLinkNavigation();
  const chooseAddress = useChosenAddress(props);
  usePickedLink(({ url }) => chooseAddress(url));

  function choose() {
    if (onLinkCellPressed) onLinkCellPressed({ navigation });
    else navigation.navigate(screens.picker, { inputValue: props.url ?? '' });
  }
  return <LinkSettings {...settings} onLinkCellPressed={hasPicker ? choose : undefined} />;
}

export interface LinkSettingsNavigationProps
  extends LinkSettingsScreenProps,
    Pick<BottomSheetProps, 'onDismiss' | 'testID'> {}

/**
 * The link of a block, in a sheet of its own or, without `withBottomSheet`, as rows of the sheet around
 * it.
 */
export function LinkSettingsNavigation(props: LinkSettingsNavigationProps) {
  const { onDismiss, testID, ...given } = props;
  const settings: LinkSettingsScreenProps = {
    ...given,
    // An empty address would lead to the page itself.
    setAttributes: (link) => given.setAttributes(mapValues(link, (value) => value || undefined)),
  };
  if (!props.withBottomSheet) return <LinkSettingsScreen {...settings} />;
  return (
    <BlockSheet
      accessibilityLabel={__('Link settings')}
      isVisible={props.isVisible}
      onClose={props.onClose}
      onDismiss={onDismiss}
      testID={testID}
    >
      <NavigationScreen name={screens.settings}>
        <LinkSettingsScreen {...settings} />
      </NavigationScreen>
      <NavigationScreen fullScreen isScrollable name={screens.picker}>
        <LinkPickerScreen returnScreenName={screens.settings} />
      </NavigationScreen>
    </BlockSheet>
  );
}
