/*
 * Shows a film in one of two forms. The player appears when the address is a URL and no upload is
 * running or has failed; otherwise a pressable card of the same shape takes its place, so the
 * layout keeps its height when one gives way to the other. The upload flags decide between the
 * two, and go on to the card to choose what it draws.
 */
import { Text, View } from 'react-native';
import { type Glyph, glyphs, Icon, mediaGlyphs } from '@/icons';
import {
  askAboutUpload,
  BlockTouchable,
  type UploadFlags,
  VIDEO_ASPECT_RATIO,
  VideoPlayer,
} from '@/media';
import { __, isURL } from '@/platform';
import { createStyles } from '@/platform/device';

interface FilmProps extends UploadFlags {
  readonly id?: number;
  readonly url: string;
  /** Whether the block is selected. */
  readonly isSelected: boolean;
  /**
   * Draws a border over the player; the card of an upload gets none.
   */
  readonly isFramed?: boolean;
  /** What a press does, in place of playing the film. */
  readonly onPress?: () => void;
}

/** The film of a block, or how its upload is going. */
export function Film({ id, url, isSelected, isFramed, onPress, ...upload }: FilmProps) {
  const styles = useStyles();
  if (isURL(url) && !upload.isUploadInProgress && !upload.isUploadFailed)
    return (
      <View>
        <VideoPlayer
          isSelected={isSelected}
          onPress={onPress}
          source={{ uri: url }}
          style={styles.film}
        />
        {isFramed && <View style={styles.frame} />}
      </View>
    );
  return (
    <BlockTouchable
      accessibilityLabel={
        upload.isUploadFailed ? `${__('Video')}. ${upload.retryMessage}` : __('Video')
      }
      accessibilityRole="button"
      isSelected={isSelected}
      onPress={() => {
        // In the player `onPress` replaces playing, but here it comes on top of the question about
        // the upload: the block's own handler runs first, then the question is asked.
        onPress?.();
        askAboutUpload({ id, url }, upload.isUploadInProgress);
      }}
      style={styles.film}
    >
      <MissingFilm {...upload} />
    </BlockTouchable>
  );
}

interface MissingFilmProps extends Pick<UploadFlags, 'isUploadFailed' | 'retryMessage'> {
  readonly icon?: Glyph;
}

/** A card in the place of a film that is on its way, or can't be shown. */
export function MissingFilm({ isUploadFailed, retryMessage, icon }: MissingFilmProps) {
  // A failed upload outranks `icon`: the retry glyph and the message are drawn whatever the caller
  // passed.
  const styles = useStyles();
  return (
    <View style={styles.missing}>
      {isUploadFailed ? (
        <>
          <Icon color={styles.message.color} icon={mediaGlyphs.retry} size={80} />
          <Text style={styles.message}>{retryMessage}</Text>
        </>
      ) : (
        <Icon color={styles.glyph.color} icon={icon ?? glyphs.video} size={40} />
      )}
    </View>
  );
}

/**
 * `frame` lies over the whole player, so without `pointerEvents: 'none'` it would catch the
 * presses meant for it. `missing` has no height of its own and fills its parent.
 */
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
