import { mapValues } from 'es-toolkit';
import { useEffect, useEffectEvent } from 'react';
import { BottomSheet, type BottomSheetProps, SettledContext, useSettled } from '@/controls';
import { blockEditorStore } from '@/document';
import { useDispatch } from '@/platform';
import { LinkPickerScreen, useLinkNavigation, useLinkRoute } from './link-picker-screen';
import { LinkSettings, type LinkSettingsProps } from './link-settings';

const { NavigationContainer, NavigationScreen } = BottomSheet;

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
  const { inputValue: picked } = useLinkRoute();
  const settled = useSettled();

  const take = useEffectEvent((url: string) => {
    if (!url) props.onEmptyURL?.();
    if (url === (props.url ?? '')) return;
    props.setAttributes({ url });
    settled();
  });
  useEffect(() => {
    if (picked !== undefined) take(picked);
  }, [picked]);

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
  const { endStep } = useDispatch(blockEditorStore);
  if (!props.withBottomSheet) return <LinkSettingsScreen {...settings} />;
  return (
    <BottomSheet
      hasNavigation
      hideHeader
      isVisible={props.isVisible}
      onClose={props.onClose}
      onDismiss={onDismiss}
      testID={testID}
    >
      <SettledContext value={endStep}>
        <NavigationContainer animate main>
          <NavigationScreen name={screens.settings}>
            <LinkSettingsScreen {...settings} />
          </NavigationScreen>
          <NavigationScreen fullScreen isScrollable name={screens.picker}>
            <LinkPickerScreen returnScreenName={screens.settings} />
          </NavigationScreen>
        </NavigationContainer>
      </SettledContext>
    </BottomSheet>
  );
}
