import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type Action,
  BottomSheet,
  BottomSheetContext,
  type CellProps,
  FooterMessageControl,
  type FooterMessageControlProps,
  PanelActions,
  PanelBody,
  TextControl,
  ToggleControl,
  useSettled,
} from '@/controls';
import { glyphs } from '@/icons';
import { completeAddress, isNewTab, openIn, useSelect } from '@/platform';
import { isIOS } from '@/platform/device';
import { editPostStore } from '@/post';
import { CopiedLinkRow } from './copied-link-row';
import { readCopiedLink } from './use-copied-link';

/** What blocks keep of a link. */
export interface LinkAttributes {
  readonly url?: string;
  readonly label?: string;
  readonly rel?: string;
  readonly linkTarget?: string;
}

interface TextOptions {
  readonly label?: string;
  readonly placeholder?: string;
}

/** The rows that a block wants; each is there only when it is named. */
export interface LinkSettingsOptions {
  readonly url: TextOptions & {
    /** Opens the keyboard at once; not on Android. */
    readonly autoFocus?: boolean;
    /** Offers the address on the clipboard where there is none. */
    readonly autoFill?: boolean;
    /** Stands in the place of the address, where that is chosen on a page of its own. */
    readonly valueMask?: string;
  };
  readonly linkLabel?: TextOptions;
  readonly openInNewTab?: Pick<TextOptions, 'label'>;
  readonly linkRel?: TextOptions;
  /** A note below the rows, in a sheet of their own. */
  readonly footer?: FooterMessageControlProps;
}

export interface LinkSettingsProps extends LinkAttributes {
  /** Gets only what changes; `undefined` takes it away. */
  readonly setAttributes: (changes: LinkAttributes) => void;
  readonly options: LinkSettingsOptions;
  /** Opens the page on which the address is chosen; absent: it is typed here. */
  readonly onLinkCellPressed?: () => void;
  /** The address that was chosen there, where the page is a caller's own: it counts at once. */
  readonly urlValue?: string;
  readonly onEmptyURL?: () => void;
  readonly isVisible?: boolean;
  /** What was typed has been handed over, for this time. */
  readonly onClose?: () => void;
  /** The rows have a sheet of their own, rather than a place among a block's settings. */
  readonly withBottomSheet?: boolean;
  readonly actions?: readonly Action[];
  readonly showIcon?: boolean;
}

/** A text to write in; it begins anew whenever the stored one changes. */
function useDraft(stored = '') {
  const [draft, setDraft] = useState({ stored, text: stored });
  const text = draft.stored === stored ? draft.text : stored;
  return [text, (text: string) => setDraft({ stored, text })] as const;
}

/** Gives what hands an address from another page to the block, at once. */
export function useChosenAddress({
  url = '',
  setAttributes,
  onEmptyURL,
}: Pick<LinkSettingsProps, 'url' | 'setAttributes' | 'onEmptyURL'>) {
  const settled = useSettled();
  return (chosen: string) => {
    if (!chosen) onEmptyURL?.();
    if (chosen === url) return;
    setAttributes({ url: chosen });
    settled();
  };
}

/**
 * The link of a block. What is typed goes to the block when the sheet closes, the rest at once.
 */
export function LinkSettings(props: LinkSettingsProps) {
  const { options, setAttributes, onLinkCellPressed, showIcon, withBottomSheet } = props;
  const [url, setURL] = useDraft(props.url);
  const [label, setLabel] = useDraft(props.label);
  const [rel, setRel] = useDraft(props.rel);
  const settled = useSettled();
  const { onHandleClosingBottomSheet } = useContext(BottomSheetContext);
  const isSidebarOpen = useSelect((select) => select(editPostStore).isEditorSidebarOpened(), []);
  const isOpen = props.isVisible || isSidebarOpen;

  /** Closing a sheet comes here on several ways: only the first counts. */
  const isFinished = useRef(true);
  function finish(address = url) {
    if (isFinished.current) return;
    isFinished.current = true;
    const { url: oldURL = '', label: oldLabel = '', rel: oldRel = '' } = props;
    if (address !== oldURL || label !== oldLabel || rel !== oldRel) {
      setAttributes({ url: completeAddress(address), label, rel });
      settled();
    }
    props.onClose?.();
  }
  const closeWithSheet = useEffectEvent(() => finish());
  // Only for another text: with every drawing it would throw out what another page wants to do.
  // biome-ignore lint/correctness/useExhaustiveDependencies: for another text
  useEffect(() => onHandleClosingBottomSheet(closeWithSheet), [url, label, rel]);

  const [copied, setCopied] = useState<string>();
  const change = useEffectEvent((isOpen: boolean) => {
    if (!isOpen) return finish();
    isFinished.current = false;
    if (options.url.autoFill) readCopiedLink().then(setCopied);
  });
  useEffect(() => change(Boolean(isOpen)), [isOpen]);

  const { urlValue } = props;
  const chooseAddress = useEffectEvent(useChosenAddress(props));
  useEffect(() => {
    if (urlValue !== undefined) chooseAddress(completeAddress(urlValue));
  }, [urlValue]);

  const icon = (glyph: CellProps['icon']) => (showIcon ? glyph : undefined);
  const address = {
    autoCapitalize: 'none',
    autoCorrect: false,
    onSubmit: () => finish(),
  } as const;
  const rows = (
    <>
      {onLinkCellPressed ? (
        <BottomSheet.LinkCell
          onPress={onLinkCellPressed}
          showIcon={showIcon}
          value={props.url}
          valueMask={options.url.valueMask}
        />
      ) : (
        <TextControl
          {...address}
          autoFocus={isIOS() && options.url.autoFocus}
          icon={icon(glyphs.link)}
          keyboardType="url"
          label={options.url.label}
          onChange={(text) => {
            if (!text) props.onEmptyURL?.();
            setURL(text);
          }}
          placeholder={options.url.placeholder}
          value={url}
        />
      )}
      {copied && url === '' && <CopiedLinkRow onLinkPicked={() => finish(copied)} url={copied} />}
      {options.linkLabel && (
        <TextControl {...options.linkLabel} onChange={setLabel} value={label} />
      )}
      {url !== '' && options.openInNewTab && (
        <ToggleControl
          checked={isNewTab(props.linkTarget)}
          icon={icon(glyphs.external)}
          label={options.openInNewTab.label}
          onChange={(isOn) => setAttributes(openIn(isOn, rel))}
        />
      )}
      {url !== '' && options.linkRel && (
        <TextControl
          {...address}
          {...options.linkRel}
          icon={icon(glyphs.linkRel)}
          onChange={setRel}
          value={rel}
        />
      )}
    </>
  );
  if (!withBottomSheet) return rows;
  return (
    <View style={styles.page}>
      <PanelBody style={styles.panel}>{rows}</PanelBody>
      {options.footer && <FooterMessageControl {...options.footer} />}
      {props.actions && <PanelActions actions={props.actions} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16 },
  panel: { paddingHorizontal: 0 },
});
