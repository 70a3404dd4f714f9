import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { FocalPoint } from '@/blocks';
import { ownTouches, UnitControl, useDrag } from '@/controls';
import { Icon, mediaGlyphs } from '@/icons';
import { __ } from '@/platform';
import { createStyles } from '@/platform/device';
import { Image } from '../picture/image';
import { isMediaAddress } from '../player/open-media';
import { PlayerView } from '../player/player-view';
import { DragHint, useDragHint } from './drag-hint';
import { isVideoType } from './video-type';

export interface FocalPointPickerProps {
  readonly focalPoint: FocalPoint;
  readonly url: string;
  /** By the address when absent. */
  readonly isVideo?: boolean;
  /** Gets what has changed, as texts with two decimals: posts hold them like that. */
  readonly onChange: (changes: Partial<FocalPoint>) => void;
  /** Gets false while a finger drags the spot. */
  readonly shouldEnableBottomSheetScroll: (isEnabled: boolean) => void;
}

const mostHeight = 200;
const markerSize = 50;
const noUnits = [] as const;

const toText = (share: number) => (Math.round(100 * share) / 100).toFixed(2);

/** Shows a picture or film with the spot that stays in sight when it is cropped. */
export function FocalPointPicker(props: FocalPointPickerProps) {
  const { focalPoint, url, onChange, shouldEnableBottomSheetScroll } = props;
  const { isVideo = isVideoType(url) } = props;
  const { x, y } = focalPoint;
  const styles = useStyles();
  const hint = useDragHint();
  const [room, setRoom] = useState(0);
  /** Width by height of what is shown; nothing until it has been loaded. */
  const [ratio, setRatio] = useState<number>();
  /** The rows keep their number while it is typed; after a drag they are made anew. */
  const [dragCount, setDragCount] = useState(0);

  const height = ratio ? Math.min(mostHeight, room / ratio) : mostHeight;
  const width = ratio ? height * ratio : room;

  // Moved without drawing anything again.
  const [marker] = useState(() => new Animated.ValueXY());
  const dragged = useRef({ x: 0, y: 0 });
  function place(across: number, down: number) {
    dragged.current = { x: across, y: down };
    marker.setValue({ x: across * width, y: down * height });
  }
  useEffect(
    () => marker.setValue({ x: Number(x) * width, y: Number(y) * height }),
    [marker, x, y, width, height],
  );
  const drag = useDrag(
    {
      disabled: !ratio,
      onDragStart: () => shouldEnableBottomSheetScroll(false),
      onDragEnd() {
        shouldEnableBottomSheetScroll(true);
        onChange({ x: toText(dragged.current.x), y: toText(dragged.current.y) });
        setDragCount(dragCount + 1);
      },
    },
    place,
  );

  const renderRow = (axis: 'x' | 'y', label: string) => (
    <UnitControl
      key={`${axis}Axis-${dragCount}`}
      label={label}
      max={100}
      min={0}
      onChange={(percent) => onChange({ [axis]: toText(percent / 100) })}
      unit="%"
      units={noUnits}
      value={Math.round(100 * Number(focalPoint[axis]))}
    />
  );
  return (
    <View
      // Any touch ends the hint, and goes on to what it is for.
      onStartShouldSetResponderCapture={() => {
        hint.hide();
        return false;
      }}
      style={styles.column}
    >
      <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)} style={styles.ground}>
        <View {...drag} style={[ownTouches, { width, height }]} testID="focal-point">
          <View aria-hidden style={styles.media}>
            {!isVideo && (
              <Image
                editButton={false}
                height={height}
                onImageDataLoad={(size) => setRatio(size.aspectRatio)}
                resizeMode="contain"
                url={url}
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
          {ratio && (
            <Animated.View style={[styles.marker, { transform: marker.getTranslateTransform() }]}>
              <Icon icon={mediaGlyphs.focalPoint} size={markerSize} />
            </Animated.View>
          )}
        </View>
        {ratio && (
          <DragHint
            bottom={(1 - Number(y)) * height + markerSize / 2}
            isVisible={hint.isVisible}
            left={(room - width) / 2 + Number(x) * width}
            width={room}
          />
        )}
      </View>
      {renderRow('x', __('X-Axis Position'))}
      {renderRow('y', __('Y-Axis Position'))}
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  column: { paddingHorizontal: 16 },
  ground: { alignItems: 'center', backgroundColor: colors.segments },
  media: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  marker: {
    position: 'absolute',
    top: -markerSize / 2,
    left: -markerSize / 2,
    opacity: 0.8,
    pointerEvents: 'none',
  },
}));
