import { StyleSheet, View } from 'react-native';
import { type MediaItem, readFocalPoint } from '@/blocks';
import { requestImageFullscreenPreview } from '@/host-bridge';
import { askAboutUpload, Image, isMediaAddress, type UploadFlags } from '@/media';
import { Film } from '../../edit/film';
import { getPickedMediaAttributes } from '../media';
import { MediaArea, type MediaAreaProps } from './media-area';

interface MediaContainerProps extends Omit<MediaAreaProps, 'children'> {
  /** Whether the picture itself is selected, and not only the block. */
  readonly isMediaSelected: boolean;
  readonly onMediaSelected: () => void;
  /** Whether the picture stands above or below the other blocks. */
  readonly isStacked: boolean;
}

/** The picture or film of a block on a phone. */
export function MediaContainer(props: MediaContainerProps) {
  const { attributes, setAttributes, isSelected } = props;
  const { mediaId: id, mediaUrl: url = '', mediaType, mediaAlt, imageFill } = attributes;
  /** What is said of a picture is still right for a part of it. */
  const receiveEdited = (media: MediaItem) =>
    setAttributes({
      ...getPickedMediaAttributes({ ...media, type: 'image', alt: mediaAlt }, attributes),
      imageFill,
    });
  return (
    <MediaArea {...props}>
      {(upload, replace) =>
        mediaType === 'video' ? (
          <Film {...upload} id={id} isSelected={isSelected} url={url} />
        ) : (
          <Picture
            {...props}
            onEdited={receiveEdited}
            replace={replace}
            upload={upload}
            url={url}
          />
        )
      }
    </MediaArea>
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
