import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { MediaItem } from '@/blocks';
import { Picker, type PickerInstance } from '@/controls';
import { blockEditorStore } from '@/document';
import { getOtherMediaOptions, type MediaOption, requestMediaPicker } from '@/host-bridge';
import { __, useDispatch, useSelect } from '@/platform';
import { isIOS, showTextPrompt } from '@/platform/device';
import { getMediaSources, getPickerTitle, type MediaType, URL_SOURCE } from './sources';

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

/** Lets people choose where new media comes from, and has the host fetch it from there. */
export function MediaUpload({ render, ...choice }: MediaUploadProps) {
  const picker = useRef<PickerInstance>(null);
  return render({
    open: () => picker.current?.presentPicker(),
    getMediaOptions: () => <SourcePicker {...choice} ref={picker} />,
  });
}

/** A block that was just added opens its list while the list that it came from still closes. */
const closingTime = 200;

type SourcePickerProps = MediaChoice & MediaReceiver & { readonly ref: Ref<PickerInstance> };

/** Asks the host for its sources only where the list is drawn: for blocks that are being edited. */
function SourcePicker({ ref, ...props }: SourcePickerProps) {
  const { allowedTypes = [], isReplacingMedia, autoOpen, multiple = false } = props;
  const [hostOptions, setHostOptions] = useState<readonly MediaOption[]>([]);
  const isAudioUploadEnabled = useSelect(
    (select) =>
      select(blockEditorStore).getSettings().capabilities?.isAudioBlockMediaUploadEnabled === true,
    [],
  );
  const { endStep } = useDispatch(blockEditorStore);
  const picker = useRef<PickerInstance>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The block may have changed until the host answers.
  const latest = useRef(props);
  latest.current = props;

  function presentPicker() {
    clearTimeout(timer.current);
    if (autoOpen && isIOS())
      timer.current = setTimeout(() => picker.current?.presentPicker(), closingTime);
    else picker.current?.presentPicker();
  }
  useImperativeHandle(ref, () => ({ presentPicker }));

  const begin = useEffectEvent(() => {
    getOtherMediaOptions(allowedTypes, (options) => setHostOptions(options ?? []));
    if (autoOpen) presentPicker();
  });
  useEffect(() => {
    begin();
    return () => clearTimeout(timer.current);
  }, []);

  const sources = getMediaSources({
    allowedTypes,
    takesAddress: Boolean(props.onSelectURL),
    isAudioUploadEnabled,
    isSiteLibraryOnly: props.__experimentalOnlyMediaLibrary,
    hostOptions,
  });

  async function choose(value: string) {
    const source = sources.find((option) => option.value === value);
    if (!source) return;
    // Each choice is undone alone, also one right after another.
    endStep();
    if (source.id === URL_SOURCE) {
      const text = await showTextPrompt({
        title: __('Type a URL'),
        keyboardType: 'url',
        cancelLabel: __('Cancel'),
        applyLabel: __('Apply'),
      });
      if (text !== undefined) latest.current.onSelectURL?.(text);
      return;
    }
    const types = allowedTypes.filter((type) => source.types.includes(type));
    requestMediaPicker(source.id, types, multiple, (media) => {
      const receive = latest.current.onSelect as (media: unknown) => void;
      if (multiple ? Array.isArray(media) : media && 'id' in media && media.id) receive(media);
    });
  }

  return (
    <Picker
      ref={picker}
      hideCancelButton
      onChange={choose}
      options={sources}
      testID="media-options-picker"
      title={getPickerTitle(allowedTypes, {
        isReplacing: isReplacingMedia,
        isMultiple: multiple,
      })}
    />
  );
}
