import { colord, extend } from 'colord';
import names from 'colord/plugins/names';
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, type TextStyle, useWindowDimensions, View } from 'react-native';
import { type Glyph, glyphs, Icon } from '@/icons';
import { __ } from '@/platform';
import { createStyles, fonts, isIOS, Touchable } from '@/platform/device';
import type { BottomSheetContextValue } from '../bottom-sheet/sheet-context';
import { getWidth } from '../bottom-sheet/sheet-height';
import { type HueAndShade, HueAndShadePicker, toHex } from './hue-and-shade';

extend([names]);

type SheetProps = Pick<
  BottomSheetContextValue,
  | 'isBottomSheetContentScrolling'
  | 'shouldEnableBottomSheetScroll'
  | 'shouldEnableBottomSheetMaxHeight'
  | 'onHandleClosingBottomSheet'
> &
  Partial<Pick<BottomSheetContextValue, 'onHandleHardwareButtonPress'>>;

export interface ColorPickerProps extends SheetProps {
  /** The colour to begin with, and to go back to. */
  readonly activeColor?: string;
  readonly isGradientColor?: boolean;
  /** Gets every colour on the way, and in the end the one that stays. */
  readonly setColor: (color: string | undefined) => void;
  readonly onNavigationBack: () => void;
  readonly onBottomSheetClosed?: () => void;
  /** In place of the colour's code. */
  readonly bottomLabelText?: string;
}

const standard: HueAndShade = { hue: 0, saturation: 0.5, value: 0.5 };

function readColor({ activeColor, isGradientColor }: ColorPickerProps): HueAndShade {
  if (isGradientColor || !activeColor) return standard;
  const { h, s, v } = colord(activeColor).toHsv();
  return { hue: h, saturation: s / 100, value: v / 100 };
}

const margin = 16;
const touchMargin = 22;
const fieldHeight = 200;
/** All that stands above and below the field of shades, in points, with letters of the usual size. */
const besideField = 220;

/**
 * A screen of a sheet on which one makes a colour of one's own. The post shows it at once; "Apply"
 * keeps it, and every other way out puts the first colour back.
 */
export function ColorPicker(props: ColorPickerProps) {
  const { setColor, isBottomSheetContentScrolling, bottomLabelText } = props;
  const [first] = useState(props.activeColor);
  const [place, setPlace] = useState(() => readColor(props));
  const [isMoved, setMoved] = useState(false);
  // The way to a place and back rounds: what nobody has touched stays as it is.
  const color = !isMoved && first && !props.isGradientColor ? first : toHex(place);
  const { height, fontScale } = useWindowDimensions();
  const styles = useStyles();

  function leave(kept?: string) {
    props.onNavigationBack();
    props.onHandleClosingBottomSheet(null);
    props.shouldEnableBottomSheetMaxHeight(true);
    setColor(kept);
    props.onBottomSheetClosed?.();
  }
  /** Says nothing to the sheet, which closes, too. */
  const pressBack = useEffectEvent(() => leave(first));
  const closeWithSheet = useEffectEvent(() => {
    setColor(first);
    props.onBottomSheetClosed?.();
  });
  const takeOverSheet = useEffectEvent(() => {
    props.shouldEnableBottomSheetMaxHeight(false);
    props.onHandleClosingBottomSheet(closeWithSheet);
    props.onHandleHardwareButtonPress?.(() => void pressBack());
  });
  useEffect(() => takeOverSheet(), []);

  function change(changes: Partial<HueAndShade>) {
    const next = { ...place, ...changes };
    setPlace(next);
    setMoved(true);
    setColor(toHex(next));
  }

  const button = (label: string, glyph: Glyph, look: TextStyle, onPress: () => void) => (
    <Touchable
      accessibilityLabel={label}
      accessibilityRole="button"
      hitSlop={touchMargin}
      onPress={onPress}
    >
      {isIOS() ? <Text style={look}>{label}</Text> : <Icon color={look.color} icon={glyph} />}
    </Touchable>
  );

  return (
    <>
      <View style={styles.area}>
        <HueAndShadePicker
          {...place}
          disabled={isBottomSheetContentScrolling}
          // On a phone that lies on its side, the buttons have to stay on the screen.
          height={Math.min(fieldHeight, height - besideField - 24 * (fontScale - 1))}
          onChange={change}
          onDragEnd={() => props.shouldEnableBottomSheetScroll(true)}
          onDragStart={() => props.shouldEnableBottomSheetScroll(false)}
          width={getWidth() - 2 * margin}
        />
      </View>
      <View style={styles.footer}>
        {button(__('Cancel'), glyphs.close, styles.cancel, () => leave(first))}
        {bottomLabelText ? (
          <Text style={styles.label}>{bottomLabelText}</Text>
        ) : (
          <Text selectable style={styles.code}>
            {color.toUpperCase()}
          </Text>
        )}
        {button(__('Apply'), glyphs.check, styles.apply, () => leave(color))}
      </View>
    </>
  );
}

const useStyles = createStyles((colors) => ({
  area: { padding: margin },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
    marginTop: 16,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  cancel: { fontSize: 17, color: colors.error },
  apply: { fontSize: 17, color: colors.action },
  code: { fontFamily: fonts.monospace, fontSize: 16, color: colors.code },
  label: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.hint },
}));
