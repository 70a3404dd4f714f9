import {
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  PanResponder,
  type PanResponderGestureState,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type View,
  type ViewStyle,
} from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import {
  type EdgeInsets,
  SafeAreaProvider,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import {
  coverLastTouch,
  createStyles,
  leaveModal,
  ReadingDirection,
  ScreenModal,
  Touchable,
  useBorrowedKeyboard,
} from '@/platform/device';
import { keepPress } from '../button/keep-press';
import { easeOut } from '../motion/ease-out';
import { firstFocus } from './first-focus';

export interface SheetModalProps {
  readonly isVisible: boolean;
  /** The content has its height: only then the sheet knows from where to slide in. */
  readonly isReady: boolean;
  readonly accessibilityLabel?: string;
  /** Milliseconds. */
  readonly animationInTiming?: number;
  readonly animationOutTiming?: number;
  readonly onBackdropPress: () => void;
  /** The phone's back button, and Escape. */
  readonly onBackButtonPress: () => void;
  /** The sheet has been pushed down far enough. */
  readonly onSwipeComplete: () => void;
  /** Whether the finger has touched something that doesn't scroll. */
  readonly canSwipe: () => boolean;
  /** Takes the drag from a list in the sheet, which follows it otherwise. */
  readonly claimsSwipe: () => boolean;
  /** How far notches and bars reach into the window that the sheet stands in. */
  readonly onInsetsChange: (insets: EdgeInsets) => void;
  /** Told when the sheet has slid out of sight. */
  readonly onModalHide: () => void;
  readonly onWindowLayout?: (event: LayoutChangeEvent) => void;
  /** For what stands in the window. */
  readonly windowStyle: StyleProp<ViewStyle>;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly children?: ReactNode;
}

const backdropTiming = 50;
const backdropOpacity = 0.2;
/** Points, and points a millisecond: beyond either, letting go closes the sheet. */
const farEnough = 100;
const fastEnough = 0.5;

const isDownwards = ({ dx, dy }: PanResponderGestureState) => dy > 3 && dy > Math.abs(dx);

function InsetsReporter({ onChange }: { readonly onChange: (insets: EdgeInsets) => void }): null {
  const insets = useSafeAreaInsets();
  useLayoutEffect(() => onChange(insets), [insets, onChange]);
  return null;
}

/** Something that slides up over the dimmed screen, and down again before it is taken away. */
export function SheetModal(props: SheetModalProps) {
  const { isVisible, isReady, animationInTiming = 400, animationOutTiming = 300 } = props;
  const isBorrowed = useBorrowedKeyboard();
  useLayoutEffect(() => (isVisible ? coverLastTouch : undefined), [isVisible]);
  const styles = useStyles();
  const latest = useRef(props);
  latest.current = props;
  const { height: windowHeight } = useWindowDimensions();
  const [{ offset, backdrop, swipe }] = useState(() => {
    /** How far below its place the sheet stands. */
    const offset = new Animated.Value(windowHeight);
    const backdrop = new Animated.Value(0);
    const end = (_event: GestureResponderEvent, { dy, vy }: PanResponderGestureState) => {
      if (dy > farEnough || (dy > 20 && vy > fastEnough)) latest.current.onSwipeComplete();
      else easeOut(offset, 0, { duration: 150 });
    };
    const swipe = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_event, gesture) =>
        isDownwards(gesture) && latest.current.canSwipe() && latest.current.claimsSwipe(),
      onMoveShouldSetPanResponder: (_event, gesture) =>
        isDownwards(gesture) && latest.current.canSwipe(),
      onPanResponderMove: (_event, { dy }) => offset.setValue(Math.max(0, dy)),
      onPanResponderRelease: end,
      onPanResponderTerminate: () => easeOut(offset, 0, { duration: 150 }),
    });
    return { offset, backdrop, swipe };
  });

  /** The height of the sheet; 0 until it has been laid out. */
  const height = useRef(0);
  const isIn = useRef(false);
  const [isAtRest, setAtRest] = useState(false);

  function slideIn() {
    isIn.current = true;
    offset.setValue(height.current);
    easeOut(offset, 0, { duration: animationInTiming }, () => setAtRest(true));
    easeOut(backdrop, backdropOpacity, { duration: backdropTiming });
  }

  function slideOut() {
    isIn.current = false;
    setAtRest(false);
    easeOut(backdrop, 0, { duration: backdropTiming });
    easeOut(offset, height.current || windowHeight, { duration: animationOutTiming }, () => {
      height.current = 0;
      leaveModal();
      latest.current.onModalHide();
    });
  }

  const place = useRef<View>(null);
  function enter(laidOutHeight: number) {
    height.current = laidOutHeight;
    const { isVisible, isReady } = latest.current;
    // A browser may tell of it late, when the sheet is on its way out.
    if (laidOutHeight && isVisible && isReady && !isIn.current) slideIn();
  }
  const changeVisibility = useEffectEvent((isVisible: boolean) => {
    // The next layout may take a few frames: asking for this one is quicker.
    if (isVisible) place.current?.measure((_x, _y, _width, height) => enter(height));
    else slideOut();
  });
  const isDrawn = isReady && isBorrowed;
  useEffect(() => {
    if (!isVisible || isDrawn) changeVisibility(isVisible);
  }, [isVisible, isDrawn]);
  if (!isBorrowed) return null;

  // On its way, another row may be under the finger than is meant, or a second tap chooses again.
  const takesTouches = isVisible && isAtRest;
  return (
    <ScreenModal
      accessibilityLabel={props.accessibilityLabel}
      onRequestClose={props.onBackButtonPress}
    >
      <GestureHandlerRootView onLayout={props.onWindowLayout} style={styles.screen}>
        <SafeAreaProvider>
          <InsetsReporter onChange={props.onInsetsChange} />
          <ReadingDirection {...keepPress} style={[styles.screen, props.windowStyle]}>
            <Animated.View style={[styles.backdrop, { opacity: backdrop }]} />
            <Touchable
              accessible={false}
              disabled={!takesTouches}
              focusable={false}
              onPress={props.onBackdropPress}
              style={StyleSheet.absoluteFill}
            />
            <Animated.View
              {...swipe.panHandlers}
              accessibilityViewIsModal
              onAccessibilityEscape={props.onSwipeComplete}
              ref={place}
              onLayout={({ nativeEvent }) => enter(nativeEvent.layout.height)}
              // On a wide screen there is room beside the sheet: a touch there is one outside.
              pointerEvents={takesTouches ? 'box-none' : 'none'}
              style={[
                styles.place,
                firstFocus.style,
                props.style,
                { transform: [{ translateY: offset }] },
              ]}
              tabIndex={firstFocus.tabIndex}
              testID={props.testID}
            >
              {props.children}
            </Animated.View>
          </ReadingDirection>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </ScreenModal>
  );
}

const useStyles = createStyles((colors) => ({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.dim },
  place: { alignItems: 'center', maxHeight: '100%' },
}));
