import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** For sound and film alike. */
export interface PlayerProps {
  readonly ref?: Ref<PlayerInstance>;
  readonly url: string;
  /** In its place in the post, over and over; it shows the first frame otherwise. */
  readonly isPlaying?: boolean;
  /** Leaves the sound of other applications alone. */
  readonly isMuted?: boolean;
  /** How a film fills a place of another shape. */
  readonly resizeMode?: 'contain' | 'cover';
  /** Gets the size of the film when it can be shown, in pixels. */
  readonly onLoad?: (size: { readonly width: number; readonly height: number }) => void;
  /** Called when it is to fill the screen and can't be played. */
  readonly onFail?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

export interface PlayerInstance {
  /** Plays on the whole screen, until the person leaves that. */
  playFullScreen(): void;
}
