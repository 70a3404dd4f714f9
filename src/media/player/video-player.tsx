import { useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, mediaGlyphs } from '@/icons';
import { __ } from '@/platform';
import { createStyles, isIOS } from '@/platform/device';
import { BlockTouchable } from '../block-touchable';
import { isMediaAddress, openMedia, tellUnplayable } from './open-media';
import type { PlayerInstance } from './player';
import { PlayerView } from './player-view';

/** Width by height, for films whose shape isn't known. */
export const VIDEO_ASPECT_RATIO = 16 / 9;

export interface VideoPlayerProps {
  readonly source: { readonly uri?: string };
  readonly isSelected: boolean;
  /** In place of playing the film. */
  readonly onPress?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * A film's first frame. A press plays it on the whole screen, which on Android is another
 * application's.
 */
export function VideoPlayer({ source: { uri }, isSelected, onPress, style }: VideoPlayerProps) {
  const styles = useStyles();
  const player = useRef<PlayerInstance>(null);
  const isPlayable = isMediaAddress(uri);
  function play() {
    if (isIOS() && isPlayable) player.current?.playFullScreen();
    else if (uri) openMedia(uri, 'video');
  }
  return (
    <View style={style}>
      {isPlayable && (
        <PlayerView
          ref={player}
          onFail={() => tellUnplayable('video')}
          style={StyleSheet.absoluteFill}
          url={uri}
        />
      )}
      <BlockTouchable
        accessibilityLabel={__('Play video')}
        accessibilityRole="button"
        isSelected={isSelected}
        onPress={onPress ?? play}
        style={styles.overlay}
      >
        <View style={styles.shade} />
        <View style={styles.glyph}>
          <Icon color={styles.glyph.color} icon={mediaGlyphs.play} size={64} />
        </View>
      </BlockTouchable>
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: colors.dim, opacity: 0.4 },
  glyph: { opacity: 0.7, color: colors.onMedia },
}));
