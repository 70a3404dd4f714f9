import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SandBox, useIsNearScreen } from '@/controls';
import { requestEmbedFullscreenPreview } from '@/host-bridge';
import { glyphs, Icon, mediaGlyphs } from '@/icons';
import { BlockTouchable } from '@/media';
import { __ } from '@/platform';
import { createStyles, isAndroid } from '@/platform/device';
import { getPlayerAddress } from '../../player-address';
import type { ReelcasterVideoAttributes } from '../../saved-form';
import { embedHtmlWithToken, usePlaybackToken } from './playback-token';
import { useMissingHeight, usePlayerPreview } from './player-preview';

export interface ReelcasterPlayerProps {
  readonly attributes: ReelcasterVideoAttributes;
  /** Whether the block is selected. */
  readonly isSelected: boolean;
}

/** A video in the player of its service. Nothing of one video is kept for the next. */
export const ReelcasterPlayer = (props: ReelcasterPlayerProps) => (
  <Player key={props.attributes.guid} {...props} />
);

function Player({ attributes, isSelected }: ReelcasterPlayerProps) {
  const { guid, title = '' } = attributes;
  const frame = useRef<View>(null);
  const isNear = useIsNearScreen(frame);
  const preview = usePlayerPreview(getPlayerAddress(attributes), isNear);
  const isFilmThere = useRef(false);
  const token = usePlaybackToken(guid, isNear, preview.page, isFilmThere);
  const page =
    isNear && preview.html && token !== undefined
      ? embedHtmlWithToken(preview.html, token)
      : undefined;
  const { isReady, isLoaded, listeners } = usePlayerProgress(page);
  // At once: a token may come in the moment that the film is there.
  useLayoutEffect(() => {
    isFilmThere.current = isLoaded;
  }, [isLoaded]);
  const isHeightMissing = useMissingHeight(preview, isLoaded);
  const styles = useStyles();
  const { aspectRatio } = preview;
  return (
    <View ref={frame} style={[styles.player, { aspectRatio }]}>
      {page && (
        <SandBox
          {...listeners}
          aspectRatio={aspectRatio}
          // It has the shape of its film, whatever the page says.
          customJS=""
          html={page}
          isFilm
          takesTouches={isSelected && !isAndroid()}
          testID="reelcaster-player"
          // The frame fills the page.
          type="qz-has-aspect-ratio"
          viewportProps="user-scalable=0"
        />
      )}
      {page && isAndroid() && (
        <BlockTouchable
          accessibilityLabel={__('Play video')}
          accessibilityRole="button"
          isSelected={isSelected}
          onPress={() => requestEmbedFullscreenPreview(page, title)}
          style={StyleSheet.absoluteFill}
        />
      )}
      {preview.isFailed ? (
        <BlockTouchable
          accessibilityRole="button"
          isSelected={isSelected}
          onPress={preview.retry}
          style={styles.cover}
        >
          <Icon color={styles.text.color} icon={mediaGlyphs.retry} size={80} />
          <Text style={styles.text}>{__('Failed to load the video.\nTap to try again.')}</Text>
        </BlockTouchable>
      ) : (
        (!isReady || isHeightMissing) && (
          <View style={styles.cover}>
            <Icon color={styles.text.color} icon={glyphs.ReelcasterIcon} size={100} />
            <Text style={styles.text}>{__('Loading', 'vantrel-reelcaster-pkg')}</Text>
          </View>
        )
      )}
    </View>
  );
}

/** How far the player has come on a page, and what hears of it. */
function usePlayerProgress(page: string | undefined) {
  const start = { page, isReady: false, isLoaded: false };
  const [progress, setProgress] = useState(start);
  if (progress.page !== page) setProgress(start);
  const [listeners] = useState(() => {
    const change = (changes: Partial<typeof start>) =>
      setProgress((present) => ({ ...present, ...changes }));
    return {
      onWindowEvents: {
        message({ event, state }: Readonly<Record<string, unknown>>) {
          if (event === 'reelcaster_ready') change({ isReady: true });
          if (event === 'reelcaster_loading_state') change({ isLoaded: state === 'loaded' });
        },
      },
      onLoadEnd() {
        if (isAndroid()) change({ isReady: true });
      },
    };
  });
  return { ...progress, listeners };
}

const useStyles = createStyles((colors) => ({
  player: { width: '100%', overflow: 'hidden' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: colors.film,
  },
  text: { textAlign: 'center', color: colors.onMedia },
}));
