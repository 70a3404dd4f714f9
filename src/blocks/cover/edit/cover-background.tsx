import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { type FocalPoint, readFocalPoint } from '@/blocks';
import { Gradient, isMotionReduced } from '@/controls';
import { requestImageFullscreenPreview } from '@/host-bridge';
import { glyphs, Icon } from '@/icons';
import {
  askAboutUpload,
  BlockTouchable,
  getImageWithFocalPointStyles,
  Image,
  isMediaAddress,
  PlayerView,
  type UploadFlags,
} from '@/media';
import { __ } from '@/platform';
import { type ColorScheme, useColors, useResizeObserver } from '@/platform/device';
import { VIDEO_BACKGROUND_TYPE } from '../background-type';
import type { CoverAttributes } from '../saved-form';
import type { Ground } from './cover-look';

interface CoverBackgroundProps extends Pick<UploadFlags, 'isUploadInProgress' | 'isUploadFailed'> {
  readonly attributes: CoverAttributes;
  readonly ground: Ground;
  /** Whether the texts on it need a light or a dark ground, as long as no picture is loaded. */
  readonly scheme: ColorScheme;
  readonly isSelected: boolean;
}

/** The picture or film of a cover, and the colour over it. */
export function CoverBackground(props: CoverBackgroundProps) {
  const { attributes, ground, scheme, isSelected, isUploadInProgress, isUploadFailed } = props;
  const { color, gradient } = ground;
  const { mediaGround, mediaGlyph } = useColors(scheme);
  const { id, url, alt, backgroundType, focalPoint, dimRatio } = attributes;
  const isVideo = backgroundType === VIDEO_BACKGROUND_TYPE;

  const isFramed = isSelected && url && !isVideo && !isUploadInProgress && !isUploadFailed;

  function press() {
    if (askAboutUpload({ id, url }, isUploadInProgress) || isVideo) return;
    if (isMediaAddress(url)) requestImageFullscreenPreview(url);
  }
  return (
    <>
      {url && !isVideo && (
        <Image
          alt={alt}
          editButton={false}
          focalPoint={readFocalPoint(focalPoint)}
          groundScheme={scheme}
          isSelected={isSelected}
          isUploadFailed={isUploadFailed}
          isUploadInProgress={isUploadInProgress}
          onPress={press}
          style={StyleSheet.absoluteFill}
          url={url}
          width="100%"
        />
      )}
      {url && isVideo && (
        <BlockTouchable
          accessibilityLabel={alt || __('Video')}
          isSelected={isSelected}
          onPress={press}
          style={StyleSheet.absoluteFill}
        >
          <View style={[styles.missing, { backgroundColor: mediaGround }]}>
            <Icon color={mediaGlyph} icon={glyphs.video} size={40} />
          </View>
          {isMediaAddress(url) && <PlayingFilm focalPoint={readFocalPoint(focalPoint)} url={url} />}
        </BlockTouchable>
      )}
      <View
        style={[
          styles.overlay,
          { opacity: url ? dimRatio / 100 : 1, backgroundColor: gradient ? undefined : color },
          isFramed && styles.insideFrame,
        ]}
      >
        {gradient && <Gradient gradientValue={gradient} style={StyleSheet.absoluteFill} />}
      </View>
    </>
  );
}

interface PlayingFilmProps {
  readonly url: string;
  readonly focalPoint: FocalPoint;
}

/** A film that fills its place, around the spot that has to stay in sight. */
function PlayingFilm({ url, focalPoint }: PlayingFilmProps) {
  const [observer, place] = useResizeObserver();
  const [film, setFilm] = useState<{ readonly width: number; readonly height: number }>();
  const { width, height } = place;
  const { resizeMode, ...crop } =
    film && width && height
      ? getImageWithFocalPointStyles(focalPoint, { width, height }, film)
      : { resizeMode: undefined };
  return (
    <>
      {observer}
      <PlayerView
        isMuted
        isPlaying={!isMotionReduced()}
        onLoad={setFilm}
        resizeMode="cover"
        style={{
          position: 'absolute',
          width: '100%',
          height: height ?? '100%',
          aspectRatio: film && film.width / film.height,
          ...(crop as ViewStyle),
        }}
        url={url}
      />
    </>
  );
}

const styles = StyleSheet.create({
  missing: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  /** Keeps the overlay inside the frame of a selected picture. */
  insideFrame: { top: 2, right: 2, bottom: 2, left: 2 },
});
