import { useEffect, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { getBlockType } from '@/content';
import { easeOut } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs, Icon } from '@/icons';
import { BlockIcon } from '@/inserter';
import { useSelect } from '@/platform';
import { createStyles } from '@/platform/device';
import type { Finger } from './auto-scroll';
import { FollowingView } from './following-view';

/** In points, so that the finger doesn't cover it. */
const distance = 32;

/** Follows the finger that drags a block, and shows which kind that is. */
export function DraggableChip({ finger }: { readonly finger: SharedValue<Finger> }) {
  const icon = useSelect((select) => {
    const { getDraggedBlockClientIds, getBlockName } = select(blockEditorStore);
    const [clientId] = getDraggedBlockClientIds();
    return clientId && getBlockType(getBlockName(clientId) ?? '')?.icon;
  }, []);
  const isDue = Boolean(icon);
  // While it leaves, it goes on showing the block that it was there for.
  const last = useRef(icon);
  if (icon) last.current = icon;

  const [isDrawn, setDrawn] = useState(false);
  if (isDue && !isDrawn) setDrawn(true);
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    easeOut(scale, isDue ? 1 : 0, { duration: isDue ? 200 : 150 }, () => setDrawn(isDue));
  }, [scale, isDue]);

  const size = useSharedValue({ width: 0, height: 0 });
  function measure({ nativeEvent }: LayoutChangeEvent) {
    const { width, height } = nativeEvent.layout;
    if (width && height) size.set({ width, height });
  }
  function getPlace() {
    'worklet';
    const { x, y } = finger.get();
    const { width, height } = size.get();
    return { x: x - width / 2, y: y - height - distance, opacity: width ? 1 : 0 };
  }
  const styles = useStyles();
  return (
    <FollowingView
      getPlace={getPlace}
      onLayout={measure}
      style={styles.place}
      values={[finger, size]}
    >
      {isDrawn && (
        <Animated.View style={[styles.chip, { transform: [{ scale }] }]} testID="draggable-chip">
          <Icon color={styles.glyph.color} icon={glyphs.dragHandle} />
          <BlockIcon fill={styles.glyph.color} icon={last.current} />
        </Animated.View>
      )}
    </FollowingView>
  );
}

const useStyles = createStyles((colors) => ({
  place: { zIndex: 10 },
  chip: {
    flexDirection: 'row',
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.surface,
    shadowColor: colors.shadow,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
    elevation: 5,
  },
  glyph: { color: colors.glyph },
}));
