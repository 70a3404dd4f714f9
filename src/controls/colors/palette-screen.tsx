import { useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { Text, View } from 'react-native';
import { __, _x } from '@/platform';
import { createStyles, fonts, Touchable } from '@/platform/device';
import { useMobileGlobalStylesColors } from '@/styles';
import { NavBar } from '../bottom-sheet/nav-bar';
import { BottomSheetContext } from '../bottom-sheet/sheet-context';
import { PanelBody } from '../rows/panel';
import { SegmentedControl } from '../segmented-control/segmented-control';
import { ColorCell, isDrawable, spellColor } from './color-cell';
import { ColorChoiceContext } from './color-choice';
import { ColorIndicator } from './color-indicator';
import { ColorPalette } from './color-palette';
import { colorsUtils } from './solid-or-gradient';

/** What is chosen, and the way to have nothing chosen. */
function Footer() {
  const { value, segment, setSegment, clear, onGradientChange } = useContext(ColorChoiceContext);
  const styles = useStyles();
  const swatch = value && isDrawable(value) && (
    <ColorIndicator color={value} style={styles.swatch} />
  );
  const reset = value && (
    <Touchable
      accessibilityRole="button"
      hitSlop={{ top: 14, bottom: 14, left: 8, right: 8 }}
      onPress={clear}
    >
      <Text style={styles.reset}>{__('Reset')}</Text>
    </Touchable>
  );
  if (onGradientChange)
    return (
      <SegmentedControl
        addonLeft={swatch}
        addonRight={reset}
        segmentHandler={setSegment}
        segments={colorsUtils.segments}
        selectedIndex={colorsUtils.segments.indexOf(segment)}
      />
    );
  return (
    <View style={styles.footer}>
      <View style={[styles.side, swatch && styles.sideInUse]}>{swatch}</View>
      {value ? (
        <Text maxFontSizeMultiplier={2} selectable style={styles.code}>
          {spellColor(value).toUpperCase()}
        </Text>
      ) : (
        <Text maxFontSizeMultiplier={2} style={styles.hint}>
          {__('Select a color above')}
        </Text>
      )}
      <View style={[styles.side, reset && styles.sideInUse, styles.end]}>{reset}</View>
    </View>
  );
}

/** Appears below a gradient when that is chosen. */
function CustomizeRow({ onPress }: { readonly onPress: () => void }) {
  const styles = useStyles();
  return (
    <View>
      <View style={styles.line} />
      <PanelBody>
        <ColorCell label={__('Customize Gradient')} onPress={onPress} withColorIndicator={false} />
      </PanelBody>
    </View>
  );
}

/** The palettes of the theme, of the editor and of the person, with what is chosen below them. */
export function PaletteScreen() {
  const { defaultSettings, label, hideNavigation, value, isGradient, segment, choose } =
    useContext(ColorChoiceContext);
  const { shouldEnableBottomSheetScroll } = useContext(BottomSheetContext);
  const navigation = useNavigation<{ navigate(screen: string): void; goBack(): void }>();
  const styles = useStyles();
  const [solid] = colorsUtils.segments;
  const isSolid = segment === solid;
  const theme = _x('Theme', 'Indicates this palette comes from the theme.');
  const { picker, gradientPicker } = colorsUtils.screens;
  const customize = () => navigation.navigate(isSolid ? picker : gradientPicker);
  // One that another of its slug hides is offered all the same.
  const offered = defaultSettings.colors.flatMap(({ colors }) => colors);
  const allColors = [...useMobileGlobalStylesColors(), ...offered];
  const groups = isSolid ? defaultSettings.colors : defaultSettings.gradients;
  return (
    <>
      {!hideNavigation && (
        <NavBar>
          <NavBar.BackButton onPress={navigation.goBack} />
          <NavBar.Heading>{label}</NavBar.Heading>
        </NavBar>
      )}
      {groups.map(({ name, ...presets }) => (
        <ColorPalette
          activeColor={value}
          currentSegment={segment}
          defaultSettings={{ ...presets, allColors }}
          enableCustomColor={isSolid && name === theme}
          isGradientColor={isGradient}
          key={name}
          label={name}
          onCustomPress={customize}
          setColor={choose}
          shouldEnableBottomSheetScroll={shouldEnableBottomSheetScroll}
        />
      ))}
      {!isSolid && isGradient && <CustomizeRow onPress={customize} />}
      <View style={styles.line} />
      <Footer />
    </>
  );
}

const useStyles = createStyles((colors) => ({
  line: { height: 1, backgroundColor: colors.line },
  footer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', padding: 16 },
  /**
   * Both sides are as wide as most get, so that the code stands in the middle, and as high as with a swatch,
   * so that no colour moves when it is touched.
   */
  side: { flexGrow: 1, minHeight: 24, justifyContent: 'center' },
  sideInUse: { minWidth: 64 },
  end: { alignItems: 'flex-end' },
  swatch: { width: 24, height: 24 },
  code: { flexShrink: 1, fontFamily: fonts.monospace, fontSize: 16, color: colors.code },
  hint: { flexShrink: 1, fontSize: 16, textAlign: 'center', color: colors.groupTitle },
  reset: { fontSize: 16, color: colors.action },
}));
