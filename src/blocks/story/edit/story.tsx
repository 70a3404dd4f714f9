/*
 * Draws the first file of a story as an upright card, or an invitation to add media when there is
 * none. The files are filtered from the attributes once and then serve the progress hook, the host
 * requests and the drawing. What the files are going through decides what a tap asks of the host:
 * to cancel, to retry or to open its editor.
 */
import { useEffect, useEffectEvent, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EditProps } from '@/canvas';
import { blockEditorStore } from '@/document';
import {
  type HostMedia,
  mediaFilesBlockReplaceSync,
  mediaSaveSync,
  mediaUploadSync,
  requestMediaFilesEditorLoad,
  requestMediaFilesFailedRetryDialog,
  requestMediaFilesSaveCancelDialog,
  requestMediaFilesUploadCancelDialog,
} from '@/host-bridge';
import { mediaGlyphs } from '@/icons';
import { BlockIcon } from '@/inserter';
import {
  BlockMediaUpdateProgress,
  BlockTouchable,
  CornerButton,
  Image,
  isMediaAddress,
  PlayerView,
  useFilesProgress,
} from '@/media';
import { __, useDispatch } from '@/platform';
import { createStyles } from '@/platform/device';
import { BlockCard } from '../../edit/block-card';
import { MissingFilm } from '../../edit/film';
import { getStoryFiles, type StoryAttributes, type StoryMediaFile } from '..';

/** The host keeps saves and uploads by the block, which it may have replaced. */
function useHostSync(files: readonly HostMedia[], clientId: string): void {
  // The empty dependency list sends both requests once after mounting, not at each render.
  useEffect(() => {
    mediaUploadSync();
    mediaSaveSync();
  }, []);
  // An effect event sees the files of the latest render without being a dependency. The host
  // therefore hears of a new clientId, and of the first one, but not of each change to the files.
  const tellBlock = useEffectEvent((id: string) => {
    mediaFilesBlockReplaceSync(files, id);
  });
  useEffect(() => tellBlock(clientId), [clientId]);
}

/** The story's first picture. People put the story together in the host, which opens by a tap. */
export function StoryEdit({ clientId, attributes, isSelected }: EditProps<StoryAttributes>) {
  const styles = useStyles();
  const { endStep } = useDispatch(blockEditorStore);
  // Filtering makes a new array each time; the memo keeps the same one until the attributes
  // change.
  const files = useMemo(() => getStoryFiles(attributes), [attributes]);
  const hostFiles = files as readonly HostMedia[];
  const { isUploadInProgress, isSaveInProgress, isUploadFailed } = useFilesProgress(files);
  useHostSync(hostFiles, clientId);

  function openEditor() {
    // What the person makes there is undone alone.
    endStep();
    requestMediaFilesEditorLoad(hostFiles, clientId);
  }
  // The order matters when files differ: with one failed and another still uploading, the tap
  // offers to cancel, and the retry comes up once nothing is running.
  function press() {
    if (isUploadInProgress) requestMediaFilesUploadCancelDialog(hostFiles);
    else if (isSaveInProgress) requestMediaFilesSaveCancelDialog(hostFiles);
    else if (isUploadFailed) requestMediaFilesFailedRetryDialog(hostFiles);
    else openEditor();
  }

  const title = __('Story', 'vantrel');
  const [cover] = files;
  // While files are running, a tap on the card cancels, and the button goes away. After a failed
  // upload it stays, as a way into the editor beside the retry that the card offers.
  const hasEditButton = isSelected && cover && !isUploadInProgress && !isSaveInProgress;
  return (
    <View>
      <BlockTouchable
        accessibilityLabel={title}
        accessibilityRole="button"
        isSelected={isSelected}
        onPress={press}
      >
        {cover ? (
          <View style={styles.card}>
            <View style={styles.clip}>
              <BlockMediaUpdateProgress
                mediaFiles={files}
                renderContent={({ retryMessage, ...is }) => {
                  // Cover knows one running state, so saving and uploading look the same there.
                  const isRunning = is.isUploadInProgress || is.isSaveInProgress;
                  return (
                    <Cover
                      file={cover}
                      // As long as others are on their way, a tap offers to stop those.
                      isUploadFailed={!isRunning && (is.isUploadFailed || is.isSaveFailed)}
                      isUploadInProgress={isRunning}
                      retryMessage={retryMessage}
                    />
                  );
                }}
              />
            </View>
          </View>
        ) : (
          <BlockCard
            action={__('ADD MEDIA', 'vantrel')}
            icon={<BlockIcon icon="story" />}
            title={title}
          />
        )}
      </BlockTouchable>
      {hasEditButton && (
        <View style={styles.corner}>
          <CornerButton
            accessibilityLabel={__('Edit')}
            icon={mediaGlyphs.tools}
            onPress={openEditor}
          />
        </View>
      )}
    </View>
  );
}

interface CoverProps {
  readonly file: StoryMediaFile;
  readonly isUploadInProgress: boolean;
  readonly isUploadFailed: boolean;
  readonly retryMessage: string;
}

/** The picture, or the beginning of the film; in its place or over it, what has gone wrong. */
function Cover({ file, ...progress }: CoverProps) {
  // getStoryFiles lets any primitive through as an address, so a number or null has to become text
  // here.
  const url = typeof file.url === 'string' ? file.url : '';
  // A file that names no type is drawn as a picture.
  if (file.type !== 'video')
    return (
      <Image
        {...progress}
        alt={file.alt}
        editButton={false}
        height="100%"
        resizeMode="cover"
        url={url}
      />
    );
  // The player lies over MissingFilm and would hide it. It is left out after a failed upload, so
  // that the message can be seen, and for an address that cannot be played.
  return (
    <>
      <MissingFilm {...progress} />
      {!progress.isUploadFailed && isMediaAddress(url) && (
        <PlayerView isMuted resizeMode="cover" style={StyleSheet.absoluteFill} url={url} />
      )}
    </>
  );
}

/**
 * Shared by the card and the strip with the button, which must stay equally wide to line up. 180
 * by 320 is the 9:16 of an upright phone screen.
 */
const size = { width: 180, height: 320, maxWidth: '100%', borderRadius: 15 } as const;

/**
 * The corner strip lies over the top of the card, outside its touchable. With box-none the strip
 * itself takes no taps: those beside the button reach the card.
 */
const useStyles = createStyles((colors) => ({
  card: {
    ...size,
    alignSelf: 'center',
    backgroundColor: colors.mediaGround,
    boxShadow: `0 2px 12px ${colors.lowShadow}`,
  },
  // Not the card itself, whose shadow would be cut off, too.
  clip: { flex: 1, borderRadius: size.borderRadius, overflow: 'hidden' },
  corner: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: size.width,
    maxWidth: '100%',
    height: 44,
    pointerEvents: 'box-none',
  },
}));
