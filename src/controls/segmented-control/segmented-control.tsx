import { sum } from 'es-toolkit';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, Text, View } from 'react-native';
import { createStyles, Touchable } from '@/platform/device';
import { getChoiceProps } from '../button/choice-props';
import { isMotionReduced } from '../motion/ease-out';
import { performLayoutAnimation } from '../motion/layout-animation';

export interface SegmentedControlProps {
  readonly segments: readonly string[];
  /** Gets the chosen text, also the one that is chosen from the start. */
  readonly segmentHandler: (segment: string) => void;
  /** Counts when the control is made. */
  readonly selectedIndex?: number;
  readonly addonLeft?: ReactNode;
  readonly addonRight?: ReactNode;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

/** A few texts side by side, one of them chosen. */
export function SegmentedControl(props: SegmentedControlProps) {
  const { segments, segmentHandler, selectedIndex = 0, addonLeft, addonRight } = props;
  const [active, setActive] = useState(selectedIndex);
  const [sizes, setSizes] = useState<Readonly<Record<number, Size>>>({});
  const [position] = useState(() => new Animated.Value(0));
  const styles = useStyles();

  const tellFirst = useEffectEvent(() => segmentHandler(segments[active]));
  useEffect(() => tellFirst(), []);

  const getStart = (index: number) =>
    styles.segments.paddingHorizontal +
    sum(segments.slice(0, index).map((_, before) => sizes[before]?.width ?? 0));
  const placeMarker = useEffectEvent(() => position.setValue(getStart(active)));
  // biome-ignore lint/correctness/useExhaustiveDependencies: it slides when another one is chosen
  useEffect(() => placeMarker(), [sizes]);

  function choose(index: number) {
    performLayoutAnimation(200);
    setActive(index);
    segmentHandler(segments[index]);
    Animated.timing(position, {
      toValue: getStart(index),
      duration: isMotionReduced() ? 0 : 200,
      easing: Easing.ease,
      useNativeDriver: false,
    }).start();
  }

  const side = [styles.side, Boolean(addonLeft || addonRight) && styles.sideWithAddon];
  return (
    <View style={styles.row}>
      <View style={side}>{addonLeft}</View>
      <View style={styles.segments}>
        <Animated.View style={[styles.marker, sizes[active], { start: position }]} />
        {segments.map((segment, index) => {
          const isActive = index === active;
          return (
            <Touchable
              {...getChoiceProps(isActive)}
              accessibilityHint={`${index + 1} on ${segments.length}`}
              accessibilityLabel={segment}
              hitSlop={{ top: 8, bottom: 8 }}
              key={segment}
              onLayout={({ nativeEvent }) => {
                const { width, height } = nativeEvent.layout;
                setSizes((known) => ({ ...known, [index]: { width, height } }));
              }}
              onPress={() => choose(index)}
            >
              <View style={[styles.segment, isActive && styles.activeSegment]}>
                <Text
                  maxFontSizeMultiplier={2}
                  style={[styles.text, isActive && styles.activeText]}
                >
                  {segment}
                </Text>
              </View>
            </Touchable>
          );
        })}
      </View>
      <View style={[side, styles.end]}>{addonRight}</View>
    </View>
  );
}

const useStyles = createStyles((colors, phone) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 8, paddingHorizontal: 16 },
  side: { flexGrow: 1, justifyContent: 'center' },
  /** As wide as most, so that the segments stand in the middle. */
  sideWithAddon: { minWidth: 64 },
  end: { alignItems: 'flex-end' },
  segments: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 32,
    paddingHorizontal: phone === 'ios' ? 2.5 : 3,
    borderRadius: phone === 'ios' ? 8 : 16,
    backgroundColor: colors.segments,
  },
  marker: {
    position: 'absolute',
    minHeight: 27,
    borderWidth: phone === 'ios' ? 0.5 : 1,
    borderRadius: phone === 'ios' ? 7 : 16,
    borderColor: colors.segmentLine,
    backgroundColor: colors.segment,
  },
  segment: {
    marginVertical: phone === 'ios' ? 2.5 : 3,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: phone === 'ios' ? 7 : 14,
  },
  activeSegment: phone === 'ios' ? { boxShadow: `0 0 8px ${colors.segmentShadow}` } : {},
  text: { fontSize: 12, fontWeight: '600', textAlign: 'center', color: colors.segmentText },
  activeText: { color: colors.segmentTextChosen },
}));
