import { Text, View } from 'react-native';
import { createUpgradedEmbedBlock, type MediaItem } from '@/blocks';
import { BlockIcon, type EditProps } from '@/canvas';
import { glyphs, Icon, mediaGlyphs } from '@/icons';
import {
  askAboutUpload,
  BlockTouchable,
  MediaPlaceholder,
  MediaUpload,
  MediaUploadProgress,
  type UploadFlags,
  VIDEO_ASPECT_RATIO,
  VideoPlayer,
} from '@/media';
import { store as noticesStore } from '@/notices';
import { __, isURL, useDispatch } from '@/platform';
import { createStyles } from '@/platform/device';
import { BlockCaption } from '@/text';
import { ReplaceButton, useMediaSelection, useWasJustAdded } from '../../edit/media-block';
import { UnsupportedBlockEdit } from '../../missing/edit/unsupported-block';
import type { VideoAttributes } from '../saved-form';
import { PlaybackSettings } from './playback-settings';

type VideoEditProps = EditProps<VideoAttributes>;

export function VideoEdit(props: VideoEditProps) {
  const { clientId, attributes, setAttributes, isSelected, onReplace } = props;
  const { id, src, guid } = attributes;
  const { createErrorNotice } = useDispatch(noticesStore);
  const { isMediaSelected, selectMedia } = useMediaSelection(props);
  const wasJustAdded = useWasJustAdded(props);
  const styles = useStyles();

  const source = {
    allowedTypes: ['video'],
    onSelect: ({ id, url }: MediaItem) => setAttributes({ id, src: url, poster: undefined }),
    onSelectURL(url: string) {
      if (!isURL(url)) return void createErrorNotice(__('Invalid URL.'));
      const embed = onReplace && createUpgradedEmbedBlock({ attributes: { url } });
      if (embed) onReplace([embed]);
      else setAttributes({ src: url, id: undefined, poster: undefined });
    },
  } as const;

  // The hosting service's films have no file that could be shown or replaced here.
  if (guid) return <UnsupportedBlockEdit {...props} attributes={{ originalName: props.name }} />;
  if (!src)
    return (
      <MediaPlaceholder
        {...source}
        autoOpenMediaUpload={wasJustAdded}
        icon={<BlockIcon icon="video" />}
        onFocus={props.onFocus}
      />
    );
  return (
    <>
      {isSelected && <PlaybackSettings attributes={attributes} setAttributes={setAttributes} />}
      <MediaUpload
        {...source}
        isReplacingMedia
        render={({ open, getMediaOptions }) => (
          <>
            {isSelected && getMediaOptions()}
            {isMediaSelected && <ReplaceButton onClick={open} title={__('Edit video')} />}
          </>
        )}
      />
      <MediaUploadProgress
        mediaId={id}
        mediaUrl={src}
        renderContent={(upload) =>
          isURL(src) && !upload.isUploadInProgress && !upload.isUploadFailed ? (
            <View>
              <VideoPlayer
                isSelected={isSelected}
                onPress={isMediaSelected ? undefined : selectMedia}
                source={{ uri: src }}
                style={styles.film}
              />
              {isMediaSelected && <View style={styles.frame} />}
            </View>
          ) : (
            <BlockTouchable
              accessibilityRole="button"
              isSelected={isSelected}
              onPress={() => {
                selectMedia();
                askAboutUpload({ id, url: src }, upload.isUploadInProgress);
              }}
              style={styles.film}
            >
              <MissingFilm {...upload} />
            </BlockTouchable>
          )
        }
      />
      <BlockCaption
        clientId={clientId}
        insertBlocksAfter={props.insertBlocksAfter}
        kind={__('Video caption')}
      />
    </>
  );
}

/** Stands in the place of a film that is on its way, or can't be shown. */
function MissingFilm({ isUploadFailed, retryMessage }: UploadFlags) {
  const styles = useStyles();
  return (
    <View style={styles.missing}>
      {isUploadFailed ? (
        <>
          <Icon color={styles.message.color} icon={mediaGlyphs.retry} size={80} />
          <Text style={styles.message}>{retryMessage}</Text>
        </>
      ) : (
        <Icon color={styles.glyph.color} icon={glyphs.video} size={40} />
      )}
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  film: { width: '100%', aspectRatio: VIDEO_ASPECT_RATIO, backgroundColor: colors.film },
  frame: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    borderWidth: 2,
    borderColor: colors.mediaFrame,
    pointerEvents: 'none',
  },
  missing: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.mediaGround,
  },
  glyph: { color: colors.mediaGlyph },
  message: { marginTop: 5, textAlign: 'center', fontSize: 14, color: colors.text },
}));
