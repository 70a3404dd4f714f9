import {
  DefaultTheme,
  NavigationIndependentTree,
  NavigationContainer as RootContainer,
  type Theme,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { debounce } from 'es-toolkit';
import {
  Children,
  cloneElement,
  createContext,
  isValidElement,
  type ReactNode,
  useContext,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  Easing,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useColors } from '@/platform/device';
import { TouchableGround } from './bottom-sheet-view';
import { HeightMotionContext } from './height-motion';
import { BottomSheetContext } from './sheet-context';
import { SheetList } from './sheet-list';

type Height = number | '100%';

/** By name, with the parameters that a screen was opened with. */
type Screens = Record<string, Readonly<Record<string, unknown>> | undefined>;

interface BottomSheetNavigationValue {
  /** 1 until the first screen has been measured. */
  readonly currentHeight: Height;
  readonly setHeight: (height: Height) => void;
}

/** Through it a screen tells its container how high it is. */
export const BottomSheetNavigationContext = createContext<BottomSheetNavigationValue>({
  currentHeight: 1,
  setHeight: () => {},
});

/** How long one screen takes to give way to another, in milliseconds. */
export const fading = 200;
const timing = {
  animation: 'timing',
  config: { duration: fading, easing: Easing.ease },
} as const;

/** Screens lie on each other: one fades in while the other fades out. */
const screenOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  transitionSpec: { open: timing, close: timing },
  cardStyleInterpolator: ({ current }) => ({ cardStyle: { opacity: current.progress } }),
};

export interface NavigationScreenProps {
  readonly name: string;
  readonly children?: ReactNode;
  /** Takes the whole screen of the phone. */
  readonly fullScreen?: boolean;
  /** Makes a list of its own, from the sheet's `listProps`. */
  readonly isScrollable?: boolean;
  /** Set by a container inside another one: its screens scroll with the outer one. */
  readonly isNested?: boolean;

  // For plug-ins alone, as is whatever else the navigator takes.
  readonly initialParams?: Readonly<Record<string, unknown>>;
  readonly options?: StackNavigationOptions;
}

export interface NavigationContainerProps {
  /** `NavigationScreen`s; the first is shown first. */
  readonly children?: ReactNode;
  /** The outermost container of its sheet. */
  readonly main?: boolean;
  /** Has changes from one height to another run smoothly. */
  readonly animate?: boolean;

  // For plug-ins alone.
  readonly theme?: Theme;
  readonly style?: StyleProp<ViewStyle>;
}

/** Screens of a sheet, one at a time; the sheet is as high as the one that is shown. */
export function NavigationContainer(props: NavigationContainerProps) {
  const { children, main, animate, style } = props;
  const { surface } = useColors();
  const around = useContext(BottomSheetNavigationContext);
  const slide = useContext(HeightMotionContext);
  const [shown, setHeight] = useState({ height: around.currentHeight, isMoving: false });
  const { height } = shown;
  useLayoutEffect(() => {
    if (shown.isMoving) slide();
  }, [shown, slide]);
  const [Stack] = useState(() => createStackNavigator<Screens>());

  const theme = useMemo(
    () =>
      props.theme ?? {
        ...DefaultTheme,
        colors: { ...DefaultTheme.colors, background: surface },
      },
    [props.theme, surface],
  );

  const context = useMemo(
    (): BottomSheetNavigationValue => ({
      currentHeight: height,
      setHeight(next) {
        const isSame =
          typeof next === 'string'
            ? next === height
            : next <= 1 || (typeof height === 'number' && Math.round(next) === Math.round(height));
        if (isSame) return;
        const isMoving = next === '100%' || Boolean(animate && height !== 1);
        setHeight({ height: next, isMoving });
      },
    }),
    [height, animate],
  );

  const screens = useMemo(
    () =>
      Children.toArray(children)
        .filter((child) => isValidElement<NavigationScreenProps>(child))
        .map((child) => {
          const screen = main ? child : cloneElement(child, { isNested: true });
          return (
            <Stack.Screen {...child.props} key={child.props.name}>
              {() => screen}
            </Stack.Screen>
          );
        }),
    [children, main, Stack],
  );
  const stack = <Stack.Navigator screenOptions={screenOptions}>{screens}</Stack.Navigator>;

  return (
    <View style={[style, { height }]}>
      <BottomSheetNavigationContext value={context}>
        {main ? (
          <NavigationIndependentTree>
            <RootContainer documentTitle={{ enabled: false }} theme={theme}>
              {stack}
            </RootContainer>
          </NavigationIndependentTree>
        ) : (
          stack
        )}
      </BottomSheetNavigationContext>
    </View>
  );
}

export function NavigationScreen(props: NavigationScreenProps) {
  const { name, children, fullScreen, isScrollable, isNested } = props;
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const sheet = useContext(BottomSheetContext);
  const { currentHeight, setHeight } = useContext(BottomSheetNavigationContext);
  const measured = useRef(0);

  const latest = useRef(setHeight);
  latest.current = setHeight;
  const [reportHeight] = useState(() => debounce((height: number) => latest.current(height), 10));

  const goBack = useEffectEvent(() => {
    if (!navigation.canGoBack()) {
      sheet.onHandleHardwareButtonPress(null);
      return false;
    }
    sheet.shouldEnableBottomSheetMaxHeight(true);
    navigation.goBack();
    return true;
  });
  const show = useEffectEvent(() => {
    sheet.onHandleHardwareButtonPress(goBack);
    if (!fullScreen && !measured.current) return;
    sheet.setIsFullScreen(Boolean(fullScreen));
    setHeight(fullScreen ? '100%' : measured.current);
  });
  // Before the effects of what it holds, which may want the back button for itself.
  useLayoutEffect(() => {
    if (isFocused) show();
  }, [isFocused]);

  const isInList = !isScrollable && !isNested;
  const bottomRoom = isInList ? sheet.safeAreaBottomInset || 16 : 0;
  const { marginTop } = StyleSheet.flatten(sheet.listProps?.contentContainerStyle) ?? {};
  const aboveRows = isInList && typeof marginTop === 'number' ? marginTop : 0;
  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    // What a row puts on its page is drawn a moment after that: until then the sheet stays as it is.
    if (nativeEvent.layout.height < bottomRoom + 1 && currentHeight !== 1) return;
    const height = nativeEvent.layout.height + aboveRows;
    if (fullScreen || height === measured.current || !isFocused) return;
    const isFirst = !measured.current;
    measured.current = height;
    // Until it is known, nobody sees the sheet.
    if (isFirst) setHeight(height);
    else reportHeight(height);
  }

  const content = (
    <View
      onLayout={onLayout}
      // The list of such a page has to end where the screen does.
      style={fullScreen && isScrollable && { flex: 1 }}
      testID={`navigation-screen-${name}`}
    >
      {children}
      {isInList && <View style={{ height: bottomRoom }} />}
    </View>
  );
  if (!isInList) return content;
  return (
    <SheetList {...sheet.listProps} isLeft={!isFocused}>
      <TouchableGround>{content}</TouchableGround>
    </SheetList>
  );
}
