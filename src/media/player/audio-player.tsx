import { useRef } from 'react';
import { Text, View } from 'react-native';
import type { PhoneFile } from '@/content';
import { glyphs, Icon } from '@/icons';
import { __, getFilename, safeDecodeURI } from '@/platform';
import { createStyles, isIOS } from '@/platform/device';
import { BlockTouchable } from '../block-touchable';
import { askAboutUpload } from '../upload-dialogs';
import { isMediaAddress, openMedia, tellUnplayable } from './open-media';
import type { PlayerInstance } from './player';
import { PlayerView } from './player-view';

export interface AudioPlayerProps {
  /** What the audio block keeps. */
  readonly attributes: { readonly id?: PhoneFile['id']; readonly src?: string };
  readonly isUploadInProgress: boolean;
  readonly isUploadFailed: boolean;
  readonly isSelected: boolean;
  /** Called when the row is pressed while it is selected. */
  readonly onPress?: () => void;
}

/** What an address says of a sound: "My Song" and "MP3" for ".../My%20Song.mp3". */
export function parseAudioUrl(url: string) {
  const name = getFilename(safeDecodeURI(url).replace(/[?#].*$/s, '')) ?? '';
  const parts = name.split('.');
  return parts.length === 2
    ? { title: parts[0], extension: `${parts[1].toUpperCase()} ` }
    : { title: name, extension: '' };
}

/** A sound as a row: what it is called, and a button that plays it. */
export function AudioPlayer(props: AudioPlayerProps) {
  const { attributes, isUploadInProgress, isUploadFailed, isSelected, onPress } = props;
  const { id, src = '' } = attributes;
  const styles = useStyles();
  const player = useRef<PlayerInstance>(null);
  const { title, extension } = parseAudioUrl(src);
  const isReady = !isUploadInProgress && !isUploadFailed;
  const isPlayedHere = isIOS() && isMediaAddress(src);

  function open() {
    if (isPlayedHere) player.current?.playFullScreen();
    else if (src) openMedia(src, 'audio');
  }
  return (
    <View style={styles.row}>
      <BlockTouchable
        accessibilityRole="button"
        isSelected={isSelected}
        onPress={() => {
          onPress?.();
          askAboutUpload({ id, url: src }, isUploadInProgress);
        }}
        style={styles.file}
      >
        <View style={styles.disc}>
          <View style={!isReady && styles.dimmed}>
            <Icon color={styles.detail.color} icon={glyphs.audio} />
          </View>
        </View>
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {isUploadFailed ? (
            <View style={styles.failure}>
              <Icon color={styles.error.color} icon={glyphs.warning} size={16} />
              <Text style={[styles.detail, styles.error]}>
                {__('Failed to insert audio file. Please tap for options.')}
              </Text>
            </View>
          ) : (
            <Text style={styles.detail}>
              {isUploadInProgress ? __('Uploading…') : extension + __('audio file')}
            </Text>
          )}
        </View>
      </BlockTouchable>
      {isReady && (
        <BlockTouchable
          accessibilityHint={__('Double tap to listen the audio file')}
          accessibilityLabel={__('Audio Player')}
          accessibilityRole="button"
          hitSlop={8}
          isSelected={isSelected}
          onPress={open}
          style={styles.button}
        >
          <Text style={styles.buttonText}>{__('OPEN')}</Text>
        </BlockTouchable>
      )}
      {isSelected && isPlayedHere && isReady && (
        <PlayerView
          ref={player}
          onFail={() => tellUnplayable('audio')}
          style={styles.player}
          url={src}
        />
      )}
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 8,
    borderRadius: 4,
    backgroundColor: colors.segments,
  },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  disc: {
    width: 37,
    height: 37,
    marginEnd: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: colors.segments,
  },
  dimmed: { opacity: 0.25 },
  texts: { flex: 1 },
  title: { fontSize: 17, color: colors.fileName },
  detail: { flexShrink: 1, fontSize: 12, color: colors.fileDetail },
  failure: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  error: { color: colors.error },
  button: {
    marginStart: 8,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: colors.segments,
  },
  buttonText: { fontSize: 14, fontWeight: '500', color: colors.accent },
  player: { position: 'absolute', width: 1, height: 1, opacity: 0 },
}));
