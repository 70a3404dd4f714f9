import equal from 'fast-deep-equal';
import { useContext, useEffect, useRef, useState } from 'react';
import { Text } from 'react-native';
import type { RichTextValue } from '@/content';
import { BottomSheet, BottomSheetContext, PagedSheet, PanelBody } from '@/controls';
import { glyphs } from '@/icons';
import { LinkPickerScreen, useLinkNavigation, usePickedLink } from '@/panels';
import { __, speak } from '@/platform';
import { createStyles } from '@/platform/device';
import { changeLink, getLink, type Link, type LinkedText } from './linked-text';
import { isValidHref } from './valid-href';

const { Cell, LinkCell, NavigationScreen, SwitchCell } = BottomSheet;

export const linkFormatScreens = { settings: 'linkSettings', picker: 'linkPicker' } as const;

interface LinkFormatSettingsProps {
  /** As it was when the sheet opened: all changes are made to this. */
  readonly linked: LinkedText;
  readonly onChange: (value: RichTextValue) => void;
  readonly onClose: () => void;
}

export interface LinkFormatSheetProps extends LinkFormatSettingsProps {
  readonly isVisible: boolean;
}

/** Sets the link of the selected words, or of those around the caret. */
export const LinkFormatSheet = ({ isVisible, ...settings }: LinkFormatSheetProps) => (
  <PagedSheet
    accessibilityLabel={__('Link settings')}
    isVisible={isVisible}
    onClose={settings.onClose}
    showsSubject
  >
    <NavigationScreen name={linkFormatScreens.settings}>
      <LinkFormatSettings {...settings} />
    </NavigationScreen>
    <NavigationScreen fullScreen isScrollable name={linkFormatScreens.picker}>
      <LinkPickerScreen returnScreenName={linkFormatScreens.settings} />
    </NavigationScreen>
  </PagedSheet>
);

const getWarning = () =>
  __('Warning: the link has been inserted but may have errors. Please test it.');

function announce(url: string, wasLink: boolean): void {
  const message = () => {
    if (!url) return __('Link removed.');
    if (!isValidHref(url)) return getWarning();
    return wasLink ? __('Link edited.') : __('Link inserted');
  };
  speak(message(), 'assertive');
}

/**
 * An address that is chosen is in the text at once, so that leaving the sheet in any way keeps it. The
 * rest follows when the sheet closes.
 */
function LinkFormatSettings({ linked, onChange, onClose }: LinkFormatSettingsProps) {
  const [present] = useState(() => getLink(linked));
  const [set, setLink] = useState<Partial<Link>>({});
  const link: Link = { ...present, ...set };
  const navigation = useLinkNavigation();
  const sheet = useContext(BottomSheetContext);
  const styles = useStyles();

  const written = useRef(present);
  function write(next: Link) {
    const { url: formerURL } = written.current;
    if (equal(next, written.current) || !(next.url || formerURL)) return;
    written.current = next;
    onChange(changeLink(linked, next));
    announce(next.url, formerURL !== '');
  }

  const isPicture = present.text === '' && linked.start < linked.end;
  /** The text that came with the address, and goes with it unless somebody has changed it. */
  const brought = useRef(present.url || undefined);
  usePickedLink(({ url, title }) => {
    const isFree = link.text === brought.current || (link.text === '' && !isPicture);
    const next = { ...link, url, text: isFree ? title : link.text };
    if (isFree) brought.current = title;
    setLink(next);
    write(next);
  });
  useEffect(() => sheet.onHandleClosingBottomSheet(() => write(link)));

  function remove() {
    const none = { ...link, url: '' };
    setLink(none);
    write(none);
    onClose();
  }
  return (
    <PanelBody>
      <LinkCell
        onPress={() => navigation.navigate(linkFormatScreens.picker, { inputValue: link.url })}
        value={link.url}
      />
      {link.url !== '' && !isValidHref(link.url) && (
        <Text style={styles.warning}>{getWarning()}</Text>
      )}
      <Cell
        icon={glyphs.textColor}
        label={__('Link text')}
        onChangeValue={(text) => setLink((set) => ({ ...set, text }))}
        onSubmit={() => {
          write(link);
          onClose();
        }}
        separatorType={link.url ? undefined : 'none'}
        value={link.text}
        valuePlaceholder={__('Add link text')}
      />
      {link.url !== '' && (
        <>
          <SwitchCell
            icon={glyphs.external}
            label={__('Open in new tab')}
            onValueChange={(opensInNewTab) => setLink((set) => ({ ...set, opensInNewTab }))}
            separatorType="fullWidth"
            value={link.opensInNewTab}
          />
          <Cell
            label={__('Remove link')}
            labelStyle={styles.removal}
            onPress={remove}
            separatorType="none"
          />
        </>
      )}
    </PanelBody>
  );
}

const useStyles = createStyles((colors) => ({
  removal: { color: colors.danger },
  warning: { paddingVertical: 8, fontSize: 13, color: colors.warning },
}));
