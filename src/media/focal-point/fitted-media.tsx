import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { createStyles } from '@/platform/device';
import { Image, type ImageProps } from '../picture/image';
import { isMediaAddress } from '../player/open-media';
import { PlayerView } from '../player/player-view';

export interface FittedMediaProps extends ViewProps {
  readonly url: string;
  /** By the address when absent. */
  readonly isVideo?: boolean;
  readonly mostHeight: number;
  /** What a picture offers. It only stands there when absent. */
  readonly image?: Partial<ImageProps>;
  /** Drawn over what is shown, and exactly as large, once that has been loaded. */
  readonly children?: ReactNode;
}

const extensions = /(?:^|\.)(?:avi|mpg|mpeg|mov|mp4|m4v|ogg|ogv|webm|wmv)$/;

/** Whether an address leads to a film, as far as the address tells. */
export const isVideoType = (url = ''): boolean =>
  url.startsWith('data:video/') || extensions.test(url);

/** All of a picture or film, as large as fits into a row. The other properties are its box's. */
export function FittedMedia(props: FittedMediaProps) {
  const { url, isVideo = isVideoType(url), mostHeight, image, children, style, ...box } = props;
  const styles = useStyles();
  const [room, setRoom] = useState(0);
  /** Width by height; nothing until it has been loaded. */
  const [ratio, setRatio] = useState<number>();
  const height = ratio ? Math.min(mostHeight, room / ratio) : mostHeight;
  return (
    <View
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      style={[styles.row, !ratio && { pointerEvents: 'none' }]}
    >
      <View {...box} style={[{ height, width: ratio ? height * ratio : room }, style]}>
        <View aria-hidden={!image} style={[StyleSheet.absoluteFill, !image && styles.untouchable]}>
          {!isVideo && (
            <Image
              editButton={false}
              height={height}
              onImageDataLoad={(size) => setRatio(size.aspectRatio)}
              resizeMode="contain"
              url={url}
              {...image}
            />
          )}
          {isVideo && isMediaAddress(url) && (
            <PlayerView
              isMuted
              onLoad={(size) => setRatio(size.width / size.height || 1)}
              resizeMode="contain"
              style={StyleSheet.absoluteFill}
              url={url}
            />
          )}
        </View>
        {ratio && children}
      </View>
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  row: { alignItems: 'center', backgroundColor: colors.segments },
  untouchable: { pointerEvents: 'none' },
}));
