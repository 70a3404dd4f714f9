import { useRef } from 'react';
import { View } from 'react-native';
import type { MediaItem } from '@/blocks';
import { keepFocus, Picker, type PickerInstance, type PickerOption } from '@/controls';
import { mediaSources, requestMediaEditor } from '@/host-bridge';
import { Icon, mediaGlyphs } from '@/icons';
import { __ } from '@/platform';
import { createStyles, isIOS, Touchable } from '@/platform/device';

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

/** The round button in the corner of a selected picture: edit it, replace it, take it away. */
export function ImageEditingButton(props: ImageEditingButtonProps) {
  const { url, onSelectMediaUploadOption, openMediaOptions, pickerOptions = [] } = props;
  const styles = useStyles();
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
      <Touchable
        {...keepFocus}
        accessibilityHint={
          isIOS()
            ? __('Double tap to open Action Sheet to edit, replace, or clear the image')
            : __('Double tap to open Bottom Sheet to edit, replace, or clear the image')
        }
        accessibilityLabel={__('Edit image')}
        accessibilityRole="button"
        hitSlop={2}
        onPress={() => picker.current?.presentPicker()}
        style={styles.corner}
      >
        <View style={styles.disc}>
          <Icon color={styles.glyph.color} icon={mediaGlyphs.tools} size={16} />
        </View>
      </Touchable>
      <Picker
        ref={picker}
        destructiveValue={options.find(({ destructiveButton }) => destructiveButton)?.value}
        hideCancelButton
        leftAlign
        onChange={(value) => options.find((option) => option.value === value)?.onPress()}
        options={options}
        title={__('Media options')}
      />
    </>
  );
}

const useStyles = createStyles((colors) => ({
  corner: { position: 'absolute', top: 0, right: 0, zIndex: 2, width: 44, height: 44 },
  disc: {
    position: 'absolute',
    top: 5,
    right: 5,
    width: 30,
    height: 30,
    padding: 7,
    borderRadius: 22,
    backgroundColor: colors.selected,
  },
  glyph: { color: colors.onSelected },
}));
