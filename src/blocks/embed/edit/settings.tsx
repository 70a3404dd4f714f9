import { useState } from 'react';
import { FooterMessageLink, PanelBody, ToggleControl } from '@/controls';
import { coreStore } from '@/entities';
import { noticesStore } from '@/notices';
import { InspectorControls, LinkSettingsNavigation, type LinkSettingsOptions } from '@/panels';
import { __, isURL, isWebAddress, sprintf, useDispatch, useSelect } from '@/platform';
import { editPostStore } from '@/post';

interface LinkProps {
  readonly url?: string;
  /** The provider's name. */
  readonly label: string;
  /** Gets an address of the web, or an empty text. */
  readonly onChange: (url: string) => void;
}

const getOptions = (label: string, autoFocus = false): LinkSettingsOptions => ({
  url: {
    // translators: %s: the name of a provider of embedded content, such as "YouTube".
    label: sprintf(__('%s link'), label),
    placeholder: __('Add link'),
    autoFocus,
    autoFill: true,
  },
  footer: {
    label: (
      <FooterMessageLink
        href={__('https://corvana.example/documentation/article/embeds/')}
        value={__('Learn more about embeds')}
      />
    ),
    separatorType: 'topFullWidth',
  },
});

/** Gives a function that accepts an address if it can be embedded, and else says that it can't. */
function useAccepting({ url: present = '', onChange }: LinkProps) {
  const { createErrorNotice } = useDispatch(noticesStore);
  return (url = '') => {
    if (url === present) return;
    if (url === '' || (isURL(url) && isWebAddress(url))) onChange(url);
    else createErrorNotice(__('Invalid URL. Please enter a valid URL.'));
  };
}

interface EmbedLinkSheetProps extends LinkProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

/** A sheet that asks for the address. What was typed counts when the sheet has gone. */
export function EmbedLinkSheet(props: EmbedLinkSheetProps) {
  const { url = '', label, isVisible, onClose } = props;
  const accept = useAccepting(props);
  const [typed, setTyped] = useState<string>();
  return (
    <LinkSettingsNavigation
      isVisible={isVisible}
      onClose={onClose}
      onDismiss={() => {
        accept(typed ?? url);
        setTyped(undefined);
      }}
      options={getOptions(label, true)}
      setAttributes={(link) => setTyped(link.url)}
      showIcon
      testID="embed-edit-url-modal"
      url={typed ?? url}
      withBottomSheet
    />
  );
}

interface EmbedInspectorControlsProps extends LinkProps {
  readonly isResponsive: boolean;
  readonly allowsResponsive: boolean;
  readonly onToggleResponsive: () => void;
}

export function EmbedInspectorControls(props: EmbedInspectorControlsProps) {
  const { url, label, isResponsive, allowsResponsive, onToggleResponsive } = props;
  const accept = useAccepting(props);
  const { closeGeneralSidebar } = useDispatch(editPostStore);
  const isThemeResponsive = useSelect(
    (select) => Boolean(select(coreStore).getThemeSupports()?.['responsive-embeds']),
    [],
  );
  return (
    <InspectorControls>
      {isThemeResponsive && isResponsive && (
        <PanelBody title={__('Media settings')}>
          <ToggleControl
            checked={allowsResponsive}
            help={
              allowsResponsive
                ? __('This embed will preserve its aspect ratio when the browser is resized.')
                : __('This embed may not preserve its aspect ratio when the browser is resized.')
            }
            label={__('Resize for smaller devices')}
            onChange={onToggleResponsive}
          />
        </PanelBody>
      )}
      <PanelBody title={__('Link settings')}>
        <LinkSettingsNavigation
          options={getOptions(label)}
          setAttributes={(link) => {
            closeGeneralSidebar();
            accept(link.url);
          }}
          showIcon
          url={url}
        />
      </PanelBody>
    </InspectorControls>
  );
}
