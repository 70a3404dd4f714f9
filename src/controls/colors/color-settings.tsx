import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { __ } from '@/platform';
import { NavBar } from '../bottom-sheet/nav-bar';
import { NavigationContainer, NavigationScreen } from '../bottom-sheet/navigation';
import { BottomSheetContext } from '../bottom-sheet/sheet-context';
import { SettledContext, useSettled } from '../rows/settled';
import {
  ColorChoiceContext,
  type ColorSettingsParams,
  type ColorSettingsProps,
  useColorChoice,
} from './color-choice';
import { ColorPicker } from './color-picker';
import { CustomGradientPicker } from './custom-gradient-picker';
import { PaletteScreen } from './palette-screen';
import { colorsUtils } from './solid-or-gradient';

function ColorPickerScreen() {
  const { value, isGradient, tryOut } = useContext(ColorChoiceContext);
  const { listProps, safeAreaBottomInset, ...sheet } = useContext(BottomSheetContext);
  const { goBack } = useNavigation();
  return (
    <ColorPicker
      {...sheet}
      activeColor={value}
      isGradientColor={isGradient}
      onBottomSheetClosed={useSettled()}
      onNavigationBack={goBack}
      setColor={tryOut}
    />
  );
}

function GradientPickerScreen() {
  const { value, isGradient, tryOut } = useContext(ColorChoiceContext);
  const { goBack } = useNavigation();
  return (
    <>
      <NavBar>
        <NavBar.BackButton onPress={goBack} />
        <NavBar.Heading>{__('Customize Gradient')}</NavBar.Heading>
      </NavBar>
      <CustomGradientPicker currentValue={value} isGradientColor={isGradient} setColor={tryOut} />
    </>
  );
}

/**
 * The screens on which a colour or a gradient is chosen: the palettes, and behind them a picker for
 * colours of one's own and an editor for gradients. It stands on a screen of a sheet.
 */
export function ColorSettings(props: ColorSettingsProps) {
  const { params } = useRoute<RouteProp<Record<string, ColorSettingsParams | undefined>>>();
  const choice = useColorChoice({ ...props, ...params });
  const sheet = useContext(BottomSheetContext);
  const resetSheet = useEffectEvent(() => {
    sheet.shouldEnableBottomSheetMaxHeight(true);
    sheet.onHandleClosingBottomSheet(null);
  });
  useEffect(() => resetSheet(), []);
  // Made once: while a finger makes a colour, only what shows it is drawn again.
  const [screens] = useState(() => (
    <NavigationContainer>
      <NavigationScreen name={colorsUtils.screens.palette}>
        <PaletteScreen />
      </NavigationScreen>
      <NavigationScreen name={colorsUtils.screens.picker}>
        <ColorPickerScreen />
      </NavigationScreen>
      <NavigationScreen name={colorsUtils.screens.gradientPicker}>
        <GradientPickerScreen />
      </NavigationScreen>
    </NavigationContainer>
  ));
  return (
    <ColorChoiceContext value={choice}>
      <SettledContext value={choice.settle}>{screens}</SettledContext>
    </ColorChoiceContext>
  );
}
