import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { type MediaItem, readFocalPoint } from '@/blocks';
import type { EditProps } from '@/canvas';
import { requestImageFullscreenPreview } from '@/host-bridge';
import { glyphs, Icon } from '@/icons';
import {
  askAboutUpload,
  BlockFile,
  describeFiles,
  Image,
  isMediaAddress,
  MediaPlaceholder,
  type UploadFlags,
} from '@/media';
import { __, useRegistry } from '@/platform';
import { useColors } from '@/platform/device';
import { Film } from '../../edit/film';
import { getPickedMediaAttributes } from '../media';
import type { MediaTextAttributes } from '../saved-form';

interface MediaContainerProps extends EditProps<MediaTextAttributes> {
  /** Whether the picture itself is selected, and not only the block. */
  readonly isMediaSelected: boolean;
  readonly onMediaSelected: () => void;
  /** Whether the picture stands above or below the other blocks. */
  readonly isStacked: boolean;
  /** Gets the function that asks for other media. */
  readonly openPicker: RefObject<(() => void) | undefined>;
}

const allowedTypes = ['image', 'video'] as const;

/** The picture or film beside the other blocks, or what stands in its place. */
export function MediaContainer(props: MediaContainerProps) {
  const { attributes, setAttributes, isSelected, openPicker } = props;
  const { mediaId: id, mediaUrl: url, mediaType, mediaAlt, imageFill } = attributes;
  const { text } = useColors();
  const registry = useRegistry();
  function receive(media: MediaItem) {
    setAttributes(getPickedMediaAttributes(media, attributes));
    // The host doesn't know the page of a picture, to which its link may lead.
    describeFiles(registry, props.clientId);
  }
  /** What is said of a picture is still right for a part of it. */
  const receiveEdited = (media: MediaItem) =>
    setAttributes({
      ...getPickedMediaAttributes({ ...media, type: 'image', alt: mediaAlt }, attributes),
      imageFill,
    });

  if (!url)
    return (
      <MediaPlaceholder
        allowedTypes={allowedTypes}
        icon={<Icon color={text} icon={glyphs.media} />}
        labels={{ title: __('Media area') }}
        onFocus={props.onFocus}
        onSelect={receive}
      />
    );
  return (
    <BlockFile
      allowedTypes={allowedTypes}
      id={id}
      isSelected={isSelected}
      onSelect={receive}
      url={url}
    >
      {(upload, replace) => {
        openPicker.current = replace;
        return mediaType === 'video' ? (
          <Film {...upload} id={id} isSelected={isSelected} url={url} />
        ) : (
          <Picture
            {...props}
            onEdited={receiveEdited}
            replace={replace}
            upload={upload}
            url={url}
          />
        );
      }}
    </BlockFile>
  );
}

interface PictureProps extends MediaContainerProps {
  readonly url: string;
  readonly upload: UploadFlags;
  readonly replace: () => void;
  readonly onEdited: (media: MediaItem) => void;
}

function Picture(props: PictureProps) {
  const { url, upload, attributes, isMediaSelected, isStacked } = props;
  const { mediaId: id, mediaAlt, imageFill, focalPoint } = attributes;
  function press() {
    if (askAboutUpload({ id, url }, upload.isUploadInProgress)) return;
    if (!isMediaSelected) props.onMediaSelected();
    else if (isMediaAddress(url)) requestImageFullscreenPreview(url);
  }
  const image = (
    <Image
      {...upload}
      alt={mediaAlt}
      editButton={isMediaSelected}
      focalPoint={imageFill ? readFocalPoint(focalPoint) : undefined}
      highlightSelected={isMediaSelected}
      isSelected={props.isSelected}
      onPress={press}
      onSelectMediaUploadOption={props.onEdited}
      openMediaOptions={props.replace}
      style={imageFill && StyleSheet.absoluteFill}
      url={url}
      width="100%"
    />
  );
  if (!imageFill) return image;
  return <View style={isStacked ? { height: 200 } : { flex: 1, minHeight: 100 }}>{image}</View>;
}
