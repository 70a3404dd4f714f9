import { useRef } from 'react';
import type { MediaItem } from '@/blocks';
import { Picker, type PickerInstance, type PickerOption } from '@/controls';
import { blockEditorStore } from '@/document';
import { mediaSources, requestMediaEditor } from '@/host-bridge';
import { mediaGlyphs } from '@/icons';
import { __, useDispatch } from '@/platform';
import { isIOS } from '@/platform/device';
import { CornerButton } from './corner-button';

/** A choice that the block adds. */
export interface MediaEditOption extends PickerOption {
  readonly onPress: () => void;
  readonly destructiveButton?: boolean;
}

export interface ImageEditingButtonProps {
  /** Absent while the host can't edit the picture. */
  readonly url?: string;
  /** Gets the edited picture. */
  readonly onSelectMediaUploadOption?: (media: MediaItem) => void;
  /** Asks where another picture is to come from. */
  readonly openMediaOptions?: () => void;
  readonly pickerOptions?: readonly MediaEditOption[];
}

export const MEDIA_EDITOR = 'MEDIA_EDITOR';

/** In the corner of a selected picture: edit it, replace it, take it away. */
export function ImageEditingButton(props: ImageEditingButtonProps) {
  const { url, onSelectMediaUploadOption, openMediaOptions, pickerOptions = [] } = props;
  const { endStep } = useDispatch(blockEditorStore);
  const picker = useRef<PickerInstance>(null);
  // The block may have changed until the host answers.
  const latest = useRef(onSelectMediaUploadOption);
  latest.current = onSelectMediaUploadOption;

  function edit() {
    requestMediaEditor(url!, (media) => {
      if (media?.id) latest.current?.(media as MediaItem);
    });
  }
  const options: readonly MediaEditOption[] = [
    ...(url ? [{ value: MEDIA_EDITOR, label: __('Edit'), onPress: edit }] : []),
    ...(openMediaOptions
      ? [{ value: mediaSources.deviceLibrary, label: __('Replace'), onPress: openMediaOptions }]
      : []),
    ...pickerOptions,
  ];
  return (
    <>
      <CornerButton
        accessibilityHint={
          isIOS()
            ? __('Double tap to open Action Sheet to edit, replace, or clear the image')
            : __('Double tap to open Bottom Sheet to edit, replace, or clear the image')
        }
        accessibilityLabel={__('Edit image')}
        icon={mediaGlyphs.tools}
        onPress={() => picker.current?.presentPicker()}
      />
      <Picker
        ref={picker}
        destructiveValue={options.find(({ destructiveButton }) => destructiveButton)?.value}
        hideCancelButton
        leftAlign
        onChange={(value) => {
          // What follows is undone alone, also right after a change of the same kind.
          endStep();
          options.find((option) => option.value === value)?.onPress();
        }}
        options={options}
        title={__('Media options')}
      />
    </>
  );
}
