import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { PlayerProps } from './player';

/** The browser's own player. */
export function PlayerView(props: PlayerProps) {
  const { ref, url, isPlaying = false, isMuted = false, resizeMode, onLoad, onFail, style } = props;
  const video = useRef<HTMLVideoElement>(null);

  useImperativeHandle(ref, () => ({
    playFullScreen() {
      const player = video.current!;
      if (player.error) return void onFail?.();
      const isFullScreen = () => document.fullscreenElement === player;
      function follow() {
        player.controls = isFullScreen();
        if (isFullScreen()) {
          player.play().catch(() => {
            // A film that was stopped before it began has no error.
            if (player.error) document.exitFullscreen().then(onFail);
          });
          return;
        }
        player.removeEventListener('fullscreenchange', follow);
        player.pause();
      }
      player.addEventListener('fullscreenchange', follow);
      // Refused without a person's touch.
      player
        .requestFullscreen()
        .catch(() => player.removeEventListener('fullscreenchange', follow));
    },
  }));

  useEffect(() => {
    const player = video.current!;
    // The element's attribute counts only when the page is read.
    player.muted = isMuted;
    if (isPlaying) player.play().catch(() => {});
    else player.pause();
  }, [isPlaying, isMuted]);

  return (
    <View style={[{ pointerEvents: 'none' }, style]}>
      {/* biome-ignore lint/a11y/useMediaCaption: the block has a caption */}
      <video
        ref={video}
        loop={isPlaying}
        onLoadedMetadata={({ currentTarget: { videoWidth: width, videoHeight: height } }) =>
          onLoad?.({ width, height })
        }
        playsInline
        preload="metadata"
        src={url}
        style={{ width: '100%', height: '100%', objectFit: resizeMode ?? 'contain' }}
        tabIndex={-1}
      />
    </View>
  );
}
