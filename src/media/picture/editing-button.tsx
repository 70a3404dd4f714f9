import { useRef } from 'react';
import type { MediaItem } from '@/blocks';
import { type Action, useActionMenu } from '@/controls';
import { blockEditorStore } from '@/document';
import { requestMediaEditor } from '@/host-bridge';
import { mediaGlyphs } from '@/icons';
import { __, useDispatch } from '@/platform';
import { isIOS } from '@/platform/device';
import { CornerButton } from './corner-button';

export interface PictureAction extends Omit<Action, 'onPress'> {
  /** Absent where another picture is to be chosen. */
  readonly onPress?: () => void;
  /** What plug-ins call `isDestructive`. */
  readonly destructiveButton?: boolean;
}

export interface ImageEditingButtonProps {
  /** Absent while the host can't edit the picture. */
  readonly url?: string;
  /** Gets the edited picture. */
  readonly onSelectMediaUploadOption?: (media: MediaItem) => void;
  /** Asks where another picture is to come from. */
  readonly openMediaOptions?: () => void;
  /** What else the block offers, such as to take the picture away. */
  readonly pickerOptions?: readonly PictureAction[];
}

/** In the corner of a selected picture: edit it, replace it, take it away. */
export function ImageEditingButton(props: ImageEditingButtonProps) {
  const { url, onSelectMediaUploadOption, openMediaOptions, pickerOptions = [] } = props;
  const { endStep } = useDispatch(blockEditorStore);
  const [menu, openMenu] = useActionMenu();
  // The block may have changed until the host answers.
  const latest = useRef(onSelectMediaUploadOption);
  latest.current = onSelectMediaUploadOption;

  function edit() {
    requestMediaEditor(url!, (media) => {
      if (media?.id) latest.current?.(media as MediaItem);
    });
  }
  function open() {
    const actions: readonly PictureAction[] = [
      ...(url ? [{ label: __('Edit'), onPress: edit }] : []),
      ...(openMediaOptions ? [{ label: __('Replace') }] : []),
      ...pickerOptions,
    ];
    openMenu({
      title: __('Media options'),
      actions: actions.map(({ onPress = openMediaOptions, destructiveButton, ...action }) => ({
        isDestructive: destructiveButton,
        ...action,
        onPress() {
          // What follows is undone alone, also right after a change of the same kind.
          endStep();
          onPress?.();
        },
      })),
    });
  }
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
        onPress={open}
      />
      {menu}
    </>
  );
}
