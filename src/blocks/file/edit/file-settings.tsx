/*
 * Offers the settings of a file block: where its name links to, whether the link opens a new tab,
 * whether the download button shows, and a row that copies the file's address. `FileSettings` puts
 * all of them in the inspector and `FileLinkSheet` shows the link's part in a sheet of its own;
 * both share `LinkRows` and `CopyRow`. Changes go straight to the block through `setAttributes`,
 * while the copied state lives in `CopyRow` alone.
 */
import { useState } from 'react';
import { isOnPhone, type MediaRecord } from '@/blocks';
import type { EditProps } from '@/canvas';
import {
  ActionRow,
  BottomSheet,
  BottomSheetSelectControl,
  PanelBody,
  ToggleControl,
} from '@/controls';
import { coreStore } from '@/entities';
import { glyphs } from '@/icons';
import { BlockSheet, InspectorControls } from '@/panels';
import { __, useSelect, useTimer } from '@/platform';
import { useColors, writeClipboard } from '@/platform/device';
import type { FileAttributes } from '../saved-form';

const { NavigationScreen, SubSheet } = BottomSheet;

type FileProps = Pick<EditProps<FileAttributes>, 'attributes' | 'setAttributes'>;

interface FileSettingsProps extends FileProps {
  /** True as long as the file has no address on the site. */
  readonly isDisabled: boolean;
}

/**
 * Here `isDisabled` reaches the copy row alone; the link and the button can be set up during an
 * upload.
 */
export function FileSettings({ isDisabled, ...file }: FileSettingsProps) {
  const { attributes, setAttributes } = file;
  return (
    <InspectorControls>
      <PanelBody title={__('File block settings')} />
      <PanelBody>
        <LinkRows {...file} />
        <ToggleControl
          checked={Boolean(attributes.showDownloadButton)}
          icon={glyphs.button}
          label={__('Show download button')}
          onChange={(isOn) => setAttributes({ showDownloadButton: isOn })}
        />
        <CopyRow href={attributes.href} isDisabled={isDisabled} />
      </PanelBody>
    </InspectorControls>
  );
}

interface FileLinkSheetProps extends FileSettingsProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

/** The link's settings alone. */
export const FileLinkSheet = ({ isDisabled, isVisible, onClose, ...file }: FileLinkSheetProps) => (
  <BlockSheet accessibilityLabel={__('Link settings')} isVisible={isVisible} onClose={onClose}>
    <NavigationScreen name="Settings">
      <PanelBody>
        <LinkRows {...file} />
        <CopyRow href={file.attributes.href} isDisabled={isDisabled} />
      </PanelBody>
    </NavigationScreen>
    <NavigationScreen name={SubSheet.screenName}>
      <SubSheet.Slot />
    </NavigationScreen>
  </BlockSheet>
);

function LinkRows({ attributes, setAttributes }: FileProps) {
  const { id, href = '', textLinkHref, textLinkTarget } = attributes;
  // Looked up anew when the id or the address changes, for instance once an upload gives the file
  // its address on the site.
  const page = useSelect(
    (select): string | undefined => {
      // The site is asked only about a file that has an id and whose address isn't on the phone.
      const media: MediaRecord | undefined =
        id && !isOnPhone(href) ? select(coreStore).getMedia(id) : undefined;
      return media?.link;
    },
    [id, href],
  );
  // Without an attachment page, or until the file's record has loaded, the file's own address is
  // the one choice.
  const destinations = page
    ? [
        { value: href, label: __('Media file') },
        { value: page, label: __('Attachment page') },
      ]
    : [{ value: href, label: __('URL') }];
  // Turning off the new tab clears the target instead of writing another value.
  return (
    <>
      <BottomSheetSelectControl
        icon={glyphs.link}
        label={__('Link to')}
        onChange={(address) => setAttributes({ textLinkHref: address })}
        options={destinations}
        separatorType="leftMargin"
        value={textLinkHref}
      />
      <ToggleControl
        checked={textLinkTarget === '_blank'}
        icon={glyphs.external}
        label={__('Open in new tab')}
        onChange={(isOn) => setAttributes({ textLinkTarget: isOn ? '_blank' : undefined })}
      />
    </>
  );
}

/** Milliseconds that the row says that the address was copied. */
const thanks = 1500;

function CopyRow({
  href = '',
  isDisabled,
}: {
  readonly href?: string;
  readonly isDisabled: boolean;
}) {
  const [isCopied, setCopied] = useState(false);
  const timer = useTimer();
  const { text } = useColors();

  // Copies the address, then changes the label for 1500 milliseconds. Presses in between are
  // ignored, so they neither copy again nor prolong the message.
  function copy() {
    if (isCopied) return;
    writeClipboard(href);
    setCopied(true);
    timer.start(() => setCopied(false), thanks);
  }
  return (
    <ActionRow
      disabled={isDisabled}
      label={isCopied ? __('Copied!') : __('Copy file URL')}
      labelStyle={isCopied && { color: text }}
      onPress={copy}
    />
  );
}
