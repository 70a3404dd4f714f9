import { useEffect, useEffectEvent, useState } from 'react';
import { isOnPhone, type MediaRecord } from '@/blocks';
import type { EditProps } from '@/canvas';
import { ActionRow, BottomSheetSelectControl, PanelBody, ToggleControl } from '@/controls';
import { coreStore } from '@/entities';
import { glyphs } from '@/icons';
import { InspectorControls } from '@/panels';
import { __, useSelect, useTimer } from '@/platform';
import { useColors, writeClipboard } from '@/platform/device';
import { editPostStore } from '@/post';
import type { FileAttributes } from '../saved-form';

interface FileSettingsProps
  extends Pick<EditProps<FileAttributes>, 'attributes' | 'setAttributes'> {
  /** True as long as the file has no address on the site. */
  readonly isDisabled: boolean;
  /** Whether the person has asked for the link alone, and not for all settings. */
  readonly isLinkAlone: boolean;
  readonly onClose: () => void;
}

export function FileSettings(props: FileSettingsProps) {
  const { attributes, setAttributes, isDisabled, isLinkAlone, onClose } = props;
  const { id, href = '', textLinkHref, textLinkTarget, showDownloadButton } = attributes;
  const page = useSelect(
    (select): string | undefined => {
      const media: MediaRecord | undefined =
        id && !isOnPhone(href) ? select(coreStore).getMedia(id) : undefined;
      return media?.link;
    },
    [id, href],
  );
  const isOpen = useSelect((select) => select(editPostStore).isEditorSidebarOpened(), []);
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (isOpen) return () => close();
  }, [isOpen]);

  const destinations = page
    ? [
        { value: href, label: __('Media file') },
        { value: page, label: __('Attachment page') },
      ]
    : [{ value: href, label: __('URL') }];
  return (
    <InspectorControls>
      {!isLinkAlone && <PanelBody title={__('File block settings')} />}
      <PanelBody>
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
        {!isLinkAlone && (
          <ToggleControl
            checked={Boolean(showDownloadButton)}
            icon={glyphs.button}
            label={__('Show download button')}
            onChange={(isOn) => setAttributes({ showDownloadButton: isOn })}
          />
        )}
        <CopyRow href={href} isDisabled={isDisabled} />
      </PanelBody>
    </InspectorControls>
  );
}

/** Milliseconds that the row says that the address was copied. */
const thanks = 1500;

function CopyRow({ href, isDisabled }: { readonly href: string; readonly isDisabled: boolean }) {
  const [isCopied, setCopied] = useState(false);
  const timer = useTimer();
  const { text } = useColors();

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
