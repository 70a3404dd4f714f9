import { useImperativeHandle, useRef, useState } from 'react';
import Video, { type VideoRef } from 'react-native-video';
import type { PlayerProps } from './player';

/** Sound and film, with no controls in the post. */
export function PlayerView(props: PlayerProps) {
  const { ref, url, isPlaying = false, isMuted, resizeMode, onLoad, onFail, style } = props;
  const video = useRef<VideoRef>(null);
  const [isFullScreen, setFullScreen] = useState(false);
  const hasFailed = useRef(false);
  useImperativeHandle(ref, () => ({
    playFullScreen: () =>
      hasFailed.current ? onFail?.() : video.current?.presentFullscreenPlayer(),
  }));
  return (
    <Video
      ref={video}
      controls={false}
      disableFocus={isMuted}
      ignoreSilentSwitch="ignore"
      muted={isMuted}
      onError={() => {
        hasFailed.current = true;
      }}
      onFullscreenPlayerDidDismiss={() => setFullScreen(false)}
      onFullscreenPlayerWillPresent={() => setFullScreen(true)}
      onLoad={({ naturalSize }) => {
        hasFailed.current = false;
        onLoad?.(naturalSize);
      }}
      paused={!isPlaying && !isFullScreen}
      repeat={isPlaying}
      resizeMode={resizeMode}
      source={{ uri: url }}
      style={style}
    />
  );
}
