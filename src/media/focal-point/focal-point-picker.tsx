import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { FocalPoint } from '@/blocks';
import { ownTouches, UnitControl, useDrag } from '@/controls';
import { __ } from '@/platform';
import { DragHint, useDragHint } from './drag-hint';
import { FittedMedia, type FittedMediaProps } from './fitted-media';
import { FocalPointMark, useMovingPoint } from './focal-point-mark';

export interface FocalPointPickerProps extends Pick<FittedMediaProps, 'url' | 'isVideo'> {
  readonly focalPoint: FocalPoint;
  /** Gets what has changed, as texts with two decimals: posts hold them like that. */
  readonly onChange: (changes: Partial<FocalPoint>) => void;
  /** Gets false while a finger drags the spot. */
  readonly shouldEnableBottomSheetScroll: (isEnabled: boolean) => void;
}

const noUnits = [] as const;

const toText = (share: number) => (Math.round(100 * share) / 100).toFixed(2);

/** Shows a picture or film with the spot that stays in sight when it is cropped. */
export function FocalPointPicker(props: FocalPointPickerProps) {
  const { focalPoint, url, isVideo, onChange, shouldEnableBottomSheetScroll } = props;
  const hint = useDragHint();
  const point = useMovingPoint(focalPoint);
  const dragged = useRef({ x: 0, y: 0 });
  /** The rows keep their number while it is typed; after a drag they are made anew. */
  const [dragCount, setDragCount] = useState(0);
  const drag = useDrag(
    {
      onDragStart: () => shouldEnableBottomSheetScroll(false),
      onDragEnd() {
        shouldEnableBottomSheetScroll(true);
        onChange({ x: toText(dragged.current.x), y: toText(dragged.current.y) });
        setDragCount(dragCount + 1);
      },
    },
    (x, y) => {
      dragged.current = { x, y };
      point.setValue({ x, y });
    },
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
      style={{ paddingHorizontal: 16 }}
    >
      <FittedMedia
        {...drag}
        isVideo={isVideo}
        mostHeight={200}
        style={ownTouches}
        testID="focal-point"
        url={url}
      >
        <FocalPointMark point={point} />
        <DragHint {...focalPoint} isVisible={hint.isVisible} />
      </FittedMedia>
      {renderRow('x', __('X-Axis Position'))}
      {renderRow('y', __('Y-Axis Position'))}
    </View>
  );
}
