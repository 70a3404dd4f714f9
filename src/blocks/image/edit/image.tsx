import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isOnPhone, isSameFile, type MediaItem } from '@/blocks';
import { BlockAlignmentToolbar, BlockControls, type EditProps } from '@/canvas';
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import { requestImageFullscreenPreview } from '@/host-bridge';
import { glyphs } from '@/icons';
import { BlockIcon } from '@/inserter';
import {
  askAboutUpload,
  Badge,
  BlockFile,
  describeFiles,
  Image,
  isMediaAddress,
  MediaPlaceholder,
  offerUpload,
  type UploadFlags,
} from '@/media';
import { __, useRegistry, useSelect } from '@/platform';
import { createStyles } from '@/platform/device';
import { editorStore } from '@/post';
import { BlockCaption } from '@/text';
import { describeCaption } from '../../edit/caption-label';
import { useWasJustAdded } from '../../edit/just-added';
import { ReplaceButton, useMediaSelection } from '../../edit/media-block';
import { getSideOfScreen } from '../../edit/side-of-screen';
import { getEditedImageAttributes, getPickedImageAttributes } from '../picked-image';
import type { ImageAttributes } from '../saved-form';
import { keepFeatured } from './featured-image';
import { ImageSettings } from './image-settings';
import { useTypedAddress } from './typed-address';

type ImageEditProps = EditProps<ImageAttributes>;

const isWider = (align: string | undefined) => align === 'wide' || align === 'full';

/** What a gallery tells the pictures in it. */
interface GalleryContext {
  readonly imageCrop?: boolean;
  /** In points; true for the height that pictures have in most galleries. */
  readonly fixedHeight?: boolean | number;
}

function usePicking({ clientId, attributes, setAttributes }: ImageEditProps) {
  const registry = useRegistry();
  const { imageDefaultSize } = registry.select(blockEditorStore).getSettings();
  const typed = useTypedAddress((url) =>
    setAttributes({
      url,
      id: undefined,
      width: undefined,
      height: undefined,
      sizeSlug: imageDefaultSize,
    }),
  );
  function take(media: MediaItem, changes: Partial<ImageAttributes>) {
    typed.forget();
    const featured = registry.select(editorStore).getEditedPostAttribute('featured_media');
    setAttributes(changes);
    if (isSameFile(media, attributes)) return;
    describeFiles(registry, clientId);
    if (featured && featured === attributes.id) keepFeatured(registry, clientId);
  }
  return {
    receive: (media: MediaItem) =>
      take(media, getPickedImageAttributes(media, attributes, imageDefaultSize)),
    receiveEdited: (media: MediaItem) => take(media, getEditedImageAttributes(media, attributes)),
    typed,
  };
}

/**
 * What stands over a picture on the phone for which the host has no id: the post has named it, or
 * the person has just pasted it.
 */
const getPhoneSign = ({ isUploadInProgress, isUploadFailed }: UploadFlags) =>
  !isUploadInProgress &&
  !isUploadFailed && {
    isUploadFailed: true,
    retryIcon: glyphs.mobile,
    retryMessage: __('This picture is only on a phone.\nTap to upload it.'),
  };

export function ImageEdit(props: ImageEditProps) {
  const { clientId, attributes, isSelected } = props;
  const { id, url, align, width, height, className } = attributes;
  const registry = useRegistry();
  const { isMediaSelected, selectMedia } = useMediaSelection(props);
  const wasJustAdded = useWasJustAdded(props);
  const { receive, receiveEdited, typed } = usePicking(props);
  const isFeatured = useSelect(
    (select) =>
      Boolean(id) &&
      !isOnPhone(url) &&
      select(editorStore).getEditedPostAttribute('featured_media') === id,
    [id, url],
  );
  const isCached = useSelect(
    (select) => select(blockEditorStore).getSettings().capabilities?.shouldUseFastImage === true,
    [],
  );
  const styles = useStyles();
  const source = {
    allowedTypes: ['image'],
    onSelect: receive,
    onSelectURL: typed.insert,
  } as const;
  const loading = typed.isLoading && (
    <View style={styles.loading}>
      <ActivityIndicator accessibilityLabel={__('Loading')} color={styles.loading.color} />
    </View>
  );

  if (!url)
    return (
      <View>
        <MediaPlaceholder
          {...source}
          autoOpenMediaUpload={wasJustAdded}
          icon={<BlockIcon icon="image" />}
          onFocus={props.onFocus}
        />
        {loading}
      </View>
    );

  const isLeftOnPhone = !id && isOnPhone(url);

  function press(isUploadInProgress: boolean) {
    const isAsked = askAboutUpload({ id, url }, isUploadInProgress);
    if (!isMediaSelected) return selectMedia();
    if (isLeftOnPhone && !isUploadInProgress) offerUpload(registry, url);
    if (isAsked || isLeftOnPhone || !isMediaAddress(url)) return;
    const original = id && registry.select(coreStore).getMedia(id)?.source_url;
    requestImageFullscreenPreview(url, original || undefined);
  }
  const { imageCrop, fixedHeight } = props.context as GalleryContext;
  return (
    <>
      {isSelected && <ImageSettings {...props} isFeatured={isFeatured} />}
      <Badge
        label={isFeatured ? __('Featured') : __('GIF')}
        show={isFeatured || /\.gif/i.test(url)}
      >
        <BlockFile
          {...source}
          containerStyle={
            fixedHeight
              ? [styles.fixed, fixedHeight !== true && { height: fixedHeight }]
              : undefined
          }
          id={id || url}
          isSelected={isSelected}
          url={url}
        >
          {(upload, replace) => (
            <>
              {isMediaSelected && <ImageToolbar {...props} replace={replace} />}
              <Image
                {...upload}
                {...(isLeftOnPhone && getPhoneSign(upload))}
                // The place of a picture that is narrower than the post.
                align={getSideOfScreen(align) ?? (align ? 'center' : undefined)}
                alt={attributes.alt}
                editButton={isMediaSelected}
                highlightSelected={isMediaSelected}
                isSelected={isSelected}
                knownSize={width && height ? { width, height } : undefined}
                onPress={() => press(upload.isUploadInProgress)}
                onSelectMediaUploadOption={receiveEdited}
                openMediaOptions={replace}
                shapeStyle={className === 'is-style-rounded' && styles.rounded}
                shouldUseFastImage={isCached}
                url={url}
                width={isWider(align) ? '100%' : width}
                {...(fixedHeight && {
                  height: '100%',
                  resizeMode: imageCrop ? 'cover' : 'contain',
                })}
              />
            </>
          )}
        </BlockFile>
        {loading}
      </Badge>
      <BlockCaption
        accessibilityLabelCreator={describeCaption.image}
        clientId={clientId}
        insertBlocksAfter={props.insertBlocksAfter}
      />
    </>
  );
}

interface ImageToolbarProps extends Pick<ImageEditProps, 'attributes' | 'setAttributes'> {
  readonly replace: () => void;
}

const ImageToolbar = ({ attributes, setAttributes, replace }: ImageToolbarProps) => (
  <>
    <ReplaceButton onClick={replace} title={__('Edit image')} />
    <BlockControls>
      <BlockAlignmentToolbar
        onChange={(align) =>
          setAttributes({
            align,
            ...(isWider(align) && { width: undefined, height: undefined }),
          })
        }
        value={attributes.align}
      />
    </BlockControls>
  </>
);

const useStyles = createStyles((colors) => ({
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.mediaShade,
    color: colors.onMedia,
  },
  // A neighbour with a caption makes the row higher, not the picture.
  fixed: { flexGrow: 0, height: 150 },
  rounded: { borderRadius: 9999 },
}));
