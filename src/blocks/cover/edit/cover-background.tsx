import { StyleSheet, View } from 'react-native';
import { readFocalPoint } from '@/blocks';
import { Gradient, isMotionReduced } from '@/controls';
import { requestImageFullscreenPreview } from '@/host-bridge';
import {
  askAboutUpload,
  BlockTouchable,
  Image,
  isMediaAddress,
  PlayerView,
  type UploadFlags,
} from '@/media';
import { VIDEO_BACKGROUND_TYPE } from '../changes';
import type { CoverAttributes } from '../saved-form';
import { useGround } from './cover-look';

interface CoverBackgroundProps extends Pick<UploadFlags, 'isUploadInProgress' | 'isUploadFailed'> {
  readonly attributes: CoverAttributes;
  readonly isSelected: boolean;
}

/** The picture or film of a cover, and the colour over it. */
export function CoverBackground(props: CoverBackgroundProps) {
  const { attributes, isSelected, isUploadInProgress, isUploadFailed } = props;
  const { id, url, alt, backgroundType, focalPoint, dimRatio } = attributes;
  const { color, gradient } = useGround(attributes);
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
          isSelected={isSelected}
          isUploadFailed={isUploadFailed}
          isUploadInProgress={isUploadInProgress}
          onPress={press}
          style={StyleSheet.absoluteFill}
          url={url}
          width="100%"
        />
      )}
      {isVideo && isMediaAddress(url) && (
        <BlockTouchable isSelected={isSelected} onPress={press} style={StyleSheet.absoluteFill}>
          <PlayerView
            isMuted
            isPlaying={!isMotionReduced()}
            resizeMode="cover"
            style={StyleSheet.absoluteFill}
            url={url}
          />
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

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  /** The picture has one while it is selected. */
  insideFrame: { top: 2, right: 2, bottom: 2, left: 2 },
});
