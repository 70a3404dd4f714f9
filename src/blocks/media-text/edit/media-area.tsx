import type { ReactNode, RefObject } from 'react';
import type { MediaItem } from '@/blocks';
import type { EditProps } from '@/canvas';
import { glyphs, Icon } from '@/icons';
import { BlockFile, describeFiles, MediaPlaceholder, type UploadFlags } from '@/media';
import { __, useRegistry } from '@/platform';
import { useColors } from '@/platform/device';
import { getPickedMediaAttributes } from '../media';
import type { MediaTextAttributes } from '../saved-form';

export interface MediaAreaProps extends EditProps<MediaTextAttributes> {
  /** Gets the function that asks for other media. */
  readonly openPicker: RefObject<(() => void) | undefined>;
  /** Draws the picture or film. `replace` asks for another one. */
  readonly children: (upload: UploadFlags, replace: () => void) => ReactNode;
}

const allowedTypes = ['image', 'video'] as const;

/** The picture or film beside the other blocks, or what stands in its place. */
export function MediaArea(props: MediaAreaProps) {
  const { clientId, attributes, setAttributes, isSelected, onFocus, openPicker, children } = props;
  const { mediaId, mediaUrl } = attributes;
  const { text } = useColors();
  const registry = useRegistry();
  function receive(media: MediaItem) {
    setAttributes(getPickedMediaAttributes(media, attributes));
    // The host doesn't know the page of a picture, to which its link may lead.
    describeFiles(registry, clientId);
  }
  if (!mediaUrl)
    return (
      <MediaPlaceholder
        allowedTypes={allowedTypes}
        icon={<Icon color={text} icon={glyphs.media} />}
        labels={{ title: __('Media area') }}
        onFocus={onFocus}
        onSelect={receive}
      />
    );
  return (
    <BlockFile
      allowedTypes={allowedTypes}
      id={mediaId}
      isSelected={isSelected}
      onSelect={receive}
      url={mediaUrl}
    >
      {(upload, replace) => {
        openPicker.current = replace;
        return children(upload, replace);
      }}
    </BlockFile>
  );
}
