import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
} from 'react';
import type { MediaItem } from '@/blocks';
import { useActionMenu } from '@/controls';
import { blockEditorStore } from '@/document';
import { getOtherMediaOptions, type MediaOption, requestMediaPicker } from '@/host-bridge';
import { __, useRegistry, useTimer } from '@/platform';
import { isIOS, showTextPrompt } from '@/platform/device';
import {
  getMediaSources,
  getPickerTitle,
  type MediaSourceOption,
  type MediaType,
  URL_SOURCE,
} from './sources';

/** Who gets the files that were chosen; a choice that was called off reaches nobody. */
export type MediaReceiver =
  | { readonly multiple?: false; readonly onSelect: (media: MediaItem) => void }
  | { readonly multiple: true; readonly onSelect: (media: readonly MediaItem[]) => void };

interface MediaChoice {
  readonly allowedTypes?: readonly MediaType[];
  /** Gets what was typed as an address, unchecked; absent, the block takes none. */
  readonly onSelectURL?: (text: string) => void;
  /** What is chosen takes the place of what the block has. */
  readonly isReplacingMedia?: boolean;
  /** Opens the list as soon as it is there. */
  readonly autoOpen?: boolean;
  readonly __experimentalOnlyMediaLibrary?: boolean;
}

interface MediaSources {
  /** Opens the list of sources. */
  readonly open: () => void;
  /** The list, to be placed somewhere in the block. */
  readonly getMediaOptions: () => ReactElement;
}

export type MediaUploadProps = MediaChoice &
  MediaReceiver & { readonly render: (sources: MediaSources) => ReactNode };

interface SourceMenuInstance {
  readonly open: () => void;
}

/** Lets people choose where new media comes from, and has the host fetch it from there. */
export function MediaUpload({ render, ...choice }: MediaUploadProps) {
  const menu = useRef<SourceMenuInstance>(null);
  return render({
    open: () => menu.current?.open(),
    getMediaOptions: () => <SourceMenu {...choice} ref={menu} />,
  });
}

/** Milliseconds in which a host has told of its own sources. */
const answerTime = 200;

type SourceMenuProps = MediaChoice & MediaReceiver & { readonly ref: Ref<SourceMenuInstance> };

/** Asks the host for its sources only where the menu is drawn: for blocks that are being edited. */
function SourceMenu({ ref, ...props }: SourceMenuProps) {
  const registry = useRegistry();
  const [menu, openMenu] = useActionMenu();
  const timer = useTimer();
  const hostOptions = useRef<readonly MediaOption[]>([]);
  // The block may have changed until the host answers.
  const latest = useRef({ ...props, isOpen: false });
  latest.current = { ...props, isOpen: Boolean(menu) };

  function offer() {
    const {
      allowedTypes = [],
      multiple: isMultiple,
      isReplacingMedia: isReplacing,
    } = latest.current;
    const { capabilities } = registry.select(blockEditorStore).getSettings();
    const sources = getMediaSources({
      allowedTypes,
      takesAddress: Boolean(latest.current.onSelectURL),
      isAudioUploadEnabled: capabilities?.isAudioBlockMediaUploadEnabled === true,
      isSiteLibraryOnly: latest.current.__experimentalOnlyMediaLibrary,
      hostOptions: hostOptions.current,
    });
    openMenu({
      title: getPickerTitle(allowedTypes, { isReplacing, isMultiple }),
      actions: sources.map((source) => ({ ...source, onPress: () => choose(source) })),
      testID: 'media-options-picker',
    });
  }

  useImperativeHandle(ref, () => ({ open: offer }));

  const begin = useEffectEvent(() => {
    getOtherMediaOptions(props.allowedTypes ?? [], (options) => {
      hostOptions.current = options ?? [];
      if (latest.current.isOpen) offer();
    });
    if (!props.autoOpen) return;
    // An iPhone's own list takes no more once it is open.
    if (isIOS()) timer.start(offer, answerTime);
    else offer();
  });
  useEffect(() => begin(), []);

  async function choose({ id, types }: MediaSourceOption) {
    // Each choice is undone alone, also one right after another.
    registry.dispatch(blockEditorStore).endStep();
    if (id === URL_SOURCE) {
      const text = await showTextPrompt({
        title: __('Type a URL'),
        keyboardType: 'url',
        cancelLabel: __('Cancel'),
        applyLabel: __('Apply'),
      });
      if (text !== undefined) latest.current.onSelectURL?.(text);
      return;
    }
    const { allowedTypes = [], multiple = false } = latest.current;
    const wanted = allowedTypes.filter((type) => types.includes(type));
    requestMediaPicker(id, wanted, multiple, (media) => {
      const receive = latest.current.onSelect as (media: unknown) => void;
      if (multiple ? Array.isArray(media) : media && 'id' in media && media.id) receive(media);
    });
  }
  return menu;
}
