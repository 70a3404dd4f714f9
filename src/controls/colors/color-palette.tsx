import { uniq } from 'es-toolkit';
import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Platform,
  ScrollView,
  type StyleProp,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import type { ColorObject, GradientObject } from '@/document';
import { __, sprintf, useTimer } from '@/platform';
import { createStyles, isAndroid, Touchable } from '@/platform/device';
import { getChoiceProps } from '../button/choice-props';
import { ColorIndicator } from './color-indicator';
import { colorsUtils } from './solid-or-gradient';

export interface PaletteSettings {
  readonly colors?: readonly ColorObject[];
  readonly gradients?: readonly GradientObject[];
  /** The colours of every palette: one that isn't among them is the person's own. */
  readonly allColors?: readonly ColorObject[];
}

export interface ColorPaletteProps {
  readonly defaultSettings: PaletteSettings;
  /** A colour or a gradient. */
  readonly activeColor?: string;
  readonly isGradientColor?: boolean;
  readonly setColor: (value: string) => void;
  /** One of `colorsUtils.segments`: which of the two the row offers. */
  readonly currentSegment: string;
  readonly onCustomPress?: () => void;
  /** Gets false while a finger drags the row. */
  readonly shouldEnableBottomSheetScroll?: (isEnabled: boolean) => void;
  readonly enableCustomColor?: boolean;
  readonly shouldShowCustomLabel?: boolean;
  readonly shouldShowCustomVerticalSeparator?: boolean;
  /** For every swatch. */
  readonly customColorIndicatorStyles?: StyleProp<ViewStyle>;
  readonly label?: string;

  // For plug-ins alone.
  readonly shouldShowCustomIndicatorOption?: boolean;
  readonly customIndicatorWrapperStyles?: StyleProp<ViewStyle>;
}

const rainbow = [
  'linear-gradient(120deg, rgba(255,0,0,.8) 0%, rgba(255,255,255,1) 70.71%)',
  'linear-gradient(240deg, rgba(0,255,0,.8) 0%, rgba(0,255,0,0) 70.71%)',
  'linear-gradient(360deg, rgba(0,0,255,.8) 0%, rgba(0,0,255,0) 70.71%)',
];

interface Swatch {
  readonly value: string;
  readonly name?: string;
}

/** Themes come from outside: a preset may have no value, and two of them the same one. */
function getSwatches(settings: PaletteSettings, isGradientRow: boolean): readonly Swatch[] {
  const { colors = [], gradients = [], allColors = [] } = settings;
  const read = (presets: readonly ColorObject[]) =>
    presets.map(({ color, name }) => ({ value: color, name }));
  const offered = isGradientRow
    ? gradients.map(({ gradient, name }) => ({ value: gradient, name }))
    : read(colors);
  const named = isGradientRow ? offered : [...read(allColors), ...offered];
  const values = offered
    .map(({ value }) => value)
    .filter((value) => value && typeof value === 'string');
  return uniq(values).map((value) => named.find((preset) => preset.value === value)!);
}

const describe = ({ value, name }: Swatch): string =>
  // translators: %s: a colour as it is written, such as "#1f7f9b".
  name || sprintf(__('Unlabeled color. %s'), value);

const animation = { duration: 200, easing: Easing.ease, useNativeDriver: Platform.OS !== 'web' };

/** The mark of the swatch chosen last fades in while the swatch shrinks and comes back. */
function useChosenMark() {
  const [{ opacity, progress, scale }] = useState(() => {
    const progress = new Animated.Value(1);
    const scale = progress.interpolate({ inputRange: [1, 1.5, 2], outputRange: [1, 0.7, 1] });
    return { opacity: new Animated.Value(1), progress, scale };
  });
  const show = (isNew: boolean) => {
    if (isNew) opacity.setValue(0);
    Animated.parallel([
      Animated.timing(progress, { toValue: 2, ...animation }),
      Animated.timing(opacity, { toValue: 1, ...animation }),
    ]).start(() => {
      opacity.setValue(1);
      progress.setValue(1);
    });
  };
  return { opacity, scale, show };
}

/** A row of the colours or the gradients of one palette, and of the person's own one at its end. */
export function ColorPalette(props: ColorPaletteProps) {
  const {
    defaultSettings,
    activeColor,
    isGradientColor = false,
    setColor,
    currentSegment,
    onCustomPress,
    shouldEnableBottomSheetScroll,
    enableCustomColor = true,
    shouldShowCustomIndicatorOption = true,
    shouldShowCustomLabel = true,
    shouldShowCustomVerticalSeparator = true,
    customColorIndicatorStyles,
    customIndicatorWrapperStyles,
    label,
  } = props;
  const styles = useStyles();
  const { width: windowWidth } = useWindowDimensions();
  const mark = useChosenMark();
  const list = useRef<ScrollView>(null);
  const row = useRef({ width: 0, offset: 0, customWidth: 0 });
  const timer = useTimer();

  const isGradientRow = currentSegment === colorsUtils.segments[1];
  const swatches = getSwatches(defaultSettings, isGradientRow);
  const isCustomSelected =
    enableCustomColor &&
    Boolean(activeColor) &&
    isGradientRow === isGradientColor &&
    !defaultSettings.allColors?.some(({ color }) => color === activeColor);
  const showsCustom =
    enableCustomColor &&
    shouldShowCustomIndicatorOption &&
    (!isGradientRow || (isGradientColor && isCustomSelected));
  const swatchStyle = [styles.swatch, customColorIndicatorStyles];

  /** By then another colour may be chosen. */
  const isCustom = useRef(false);
  isCustom.current = isCustomSelected;
  function showCustom() {
    timer.start(() => {
      if (isCustom.current) list.current?.scrollToEnd();
    }, 200);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: a choice must not move the row
  useEffect(() => {
    if (!isCustomSelected) list.current?.scrollTo({ x: 0, y: 0 });
    showCustom();
  }, [currentSegment]);

  function press(value: string) {
    const { width, offset, customWidth } = row.current;
    // Without its own gradient the row gets shorter, and Android would jump.
    const isCustomLeaving = isGradientColor && isCustomSelected;
    if (isAndroid() && isCustomLeaving && width - offset - customWidth < windowWidth)
      list.current?.scrollTo({ x: offset - customWidth });
    mark.show(isCustomSelected || value !== activeColor);
    setColor(value);
  }

  return (
    <>
      {Boolean(label) && (
        <Text accessibilityRole="header" style={styles.header}>
          {label}
        </Text>
      )}
      <ScrollView
        ref={list}
        contentContainerStyle={styles.content}
        disableScrollViewPanResponder
        horizontal
        keyboardShouldPersistTaps="always"
        onContentSizeChange={(width) => {
          row.current.width = width;
          showCustom();
        }}
        onScroll={({ nativeEvent }) => {
          row.current.offset = nativeEvent.contentOffset.x;
        }}
        onScrollBeginDrag={() => shouldEnableBottomSheetScroll?.(false)}
        onScrollEndDrag={() => shouldEnableBottomSheetScroll?.(true)}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        testID={label ? `color-palette-${label}` : 'color-palette'}
      >
        {swatches.map((swatch) => {
          const { value } = swatch;
          const isSelected = !isCustomSelected && value === activeColor;
          return (
            <Touchable
              {...getChoiceProps(isSelected)}
              accessibilityHint={value}
              accessibilityLabel={describe(swatch)}
              key={value}
              onPress={() => press(value)}
              testID={value}
            >
              <Animated.View style={isSelected && { transform: [{ scale: mark.scale }] }}>
                <ColorIndicator
                  color={value}
                  isSelected={isSelected}
                  opacity={mark.opacity}
                  style={swatchStyle}
                />
              </Animated.View>
            </Touchable>
          );
        })}
        {showsCustom && (
          <View
            onLayout={({ nativeEvent }) => {
              row.current.customWidth = nativeEvent.layout.width;
            }}
            style={[styles.custom, customIndicatorWrapperStyles]}
          >
            {shouldShowCustomVerticalSeparator && <View style={styles.separator} />}
            <CustomSwatch
              gradient={isGradientRow ? activeColor : undefined}
              isSelected={isCustomSelected}
              onPress={onCustomPress}
              showsLabel={shouldShowCustomLabel}
              style={swatchStyle}
            />
          </View>
        )}
      </ScrollView>
    </>
  );
}

interface CustomSwatchProps {
  /** The person's own one; absent in a row of colours. */
  readonly gradient: string | undefined;
  readonly isSelected: boolean;
  readonly showsLabel: boolean;
  readonly style: StyleProp<ViewStyle>;
  readonly onPress: (() => void) | undefined;
}

function CustomSwatch({ gradient, isSelected, showsLabel, style, onPress }: CustomSwatchProps) {
  const styles = useStyles();
  const label = __('Custom');
  return (
    <Touchable
      {...getChoiceProps(isSelected)}
      accessibilityHint={
        gradient
          ? __('Navigates to customize the gradient')
          : __('Navigates to custom color picker')
      }
      accessibilityLabel={label}
      onPress={onPress}
      style={styles.custom}
    >
      <ColorIndicator
        color={gradient ?? rainbow}
        isSelected={isSelected}
        style={style}
        withCustomPicker={!gradient}
      />
      {showsLabel && <Text style={styles.customLabel}>{label}</Text>}
    </Touchable>
  );
}

const useStyles = createStyles((colors, phone) => ({
  header: {
    paddingTop: 8,
    paddingHorizontal: 16,
    fontSize: 14,
    fontWeight: '500',
    color: colors.groupTitle,
  },
  content: { flexDirection: 'row', paddingHorizontal: 16 },
  swatch: { marginVertical: 12 },
  custom: { flexDirection: 'row', alignItems: 'center' },
  separator: {
    height: 38,
    marginEnd: 8,
    alignSelf: 'center',
    borderWidth: 0.5,
    borderColor: colors.line,
  },
  customLabel: {
    fontSize: 16,
    color: colors.text,
    ...(phone === 'android' && {
      fontWeight: '500',
      letterSpacing: 1.25,
      textTransform: 'uppercase',
    }),
  },
}));
