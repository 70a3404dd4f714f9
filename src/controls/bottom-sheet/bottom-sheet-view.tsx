import { type ReactNode, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StatusBar,
  type StyleProp,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { subscribeAndroidModalClosed } from '@/host-bridge';
import {
  getRootInsets,
  isAndroid,
  isIOS,
  onKeyboard,
  usePreferredColorSchemeStyle,
} from '@/platform/device';
import { followKeyboard, performLayoutAnimation } from './layout-animation';
import {
  type BackHandler,
  BottomSheetContext,
  type BottomSheetContextValue,
  type SheetListProps,
} from './sheet-context';
import { getHighestBody } from './sheet-height';
import { SheetModal, type SheetModalProps } from './sheet-modal';
import { bottomSheetStyles as styles } from './sheet-styles';

export interface BottomSheetProps
  extends Partial<Pick<SheetModalProps, 'animationInTiming' | 'animationOutTiming'>> {
  readonly isVisible?: boolean;
  /** The sheet asks to be hidden. May come twice for one closing. */
  readonly onClose?: () => void;
  /** The sheet has gone, whoever closed it. */
  readonly onDismiss?: () => void;
  readonly title?: string;
  /** What a screen reader says the sheet is, where it has no title. */
  readonly accessibilityLabel?: string;
  readonly leftButton?: ReactNode;
  readonly rightButton?: ReactNode;
  /** In place of the title and the buttons. */
  readonly header?: ReactNode;
  readonly hideHeader?: boolean;
  readonly withHeaderSeparator?: boolean;
  /** The content is a `NavigationContainer`, whose screens scroll by themselves. */
  readonly hasNavigation?: boolean;
  /** Counts when the sheet is made; later its content decides. */
  readonly isFullScreen?: boolean;
  /** Has a short content fill the sheet's greatest height, too. */
  readonly setMinHeightToMaxHeight?: boolean;
  readonly allowDragIndicator?: boolean;
  readonly onKeyboardShow?: () => void;
  readonly onKeyboardHide?: () => void;
  readonly contentStyle?: StyleProp<ViewStyle>;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly children?: ReactNode;
}

/** The panel that rises from the lower edge of the screen and holds settings, choices and menus. */
export function BottomSheetView(props: BottomSheetProps) {
  const { isVisible = false } = props;
  const [isDrawn, setDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setDrawn(true);
  // Rows and toolbars hold many sheets: a closed one costs nothing.
  return isDrawn && <OpenSheet {...props} isVisible={isVisible} onGone={() => setDrawn(false)} />;
}

/** Which height the keyboard covers while the sheet is visible. */
function useKeyboardHeight({ isVisible, onKeyboardShow, onKeyboardHide }: BottomSheetProps) {
  const [height, setHeight] = useState(0);
  const change = useEffectEvent((covered: number) => {
    setHeight(covered);
    if (covered) onKeyboardShow?.();
    else onKeyboardHide?.();
  });
  useEffect(() => {
    if (!isVisible) return;
    const [show, hide] = isIOS()
      ? (['keyboardWillShow', 'keyboardWillHide'] as const)
      : (['keyboardDidShow', 'keyboardDidHide'] as const);
    const subscriptions = [
      onKeyboard(show, (event) => {
        followKeyboard(event);
        change(event.endCoordinates.height);
      }),
      onKeyboard(hide, (event) => {
        followKeyboard(event);
        change(0);
      }),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
      setHeight(0);
    };
  }, [isVisible]);
  return height;
}

interface OpenSheetProps extends BottomSheetProps {
  readonly isVisible: boolean;
  /** It has left the screen. */
  readonly onGone: () => void;
}

function OpenSheet(props: OpenSheetProps) {
  const { isVisible, hasNavigation, hideHeader, contentStyle, children, testID } = props;
  const window = useWindowDimensions();
  const [insets, setInsets] = useState(getRootInsets);
  const keyboard = useKeyboardHeight(props);
  const [header, setHeader] = useState(0);
  const [bounces, setBounces] = useState(false);
  const [isScrolling, setScrolling] = useState(false);
  const [scrollEnabled, setScrollEnabled] = useState(true);
  const [isFullScreen, setFullScreen] = useState(props.isFullScreen ?? false);
  const [isHeightLimited, setHeightLimited] = useState(!isFullScreen);

  const latest = useRef(props);
  latest.current = props;
  const handlers = useRef<{ closing: (() => void) | null; back: BackHandler | null }>({
    closing: null,
    back: null,
  });

  /** A list that stood at its start when it was touched has nothing to scroll: the sheet moves. */
  const canSwipe = useRef(true);

  /** Runs when the sheet starts to close and again when it has gone, in case its owner closed it. */
  function close() {
    const { closing } = handlers.current;
    handlers.current.closing = null;
    closing?.();
    latest.current.onClose?.();
    setHeightLimited(true);
  }

  function pressBack() {
    if (!handlers.current.back?.()) latest.current.onClose?.();
  }

  const askToClose = useEffectEvent(() => props.onClose?.());
  useEffect(() => {
    const subscription = subscribeAndroidModalClosed(askToClose);
    return () => subscription?.remove();
  }, []);

  const statusBar = isAndroid() ? (StatusBar.currentHeight ?? 0) : 0;
  const bottomInset = insets.bottom;
  const highest = getHighestBody({ window, keyboard, statusBar, header, bottomInset });
  const { setMinHeightToMaxHeight } = props;

  const listProps = useMemo((): SheetListProps => {
    const limits = {
      maxHeight: highest,
      ...(setMinHeightToMaxHeight && { minHeight: highest }),
    };
    return {
      automaticallyAdjustContentInsets: false,
      bounces,
      contentContainerStyle: [
        styles.content,
        hideHeader && styles.emptyHeader,
        contentStyle,
        isFullScreen && { flexGrow: 1 },
      ],
      disableScrollViewPanResponder: true,
      keyboardShouldPersistTaps: 'handled',
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        setBounces(nativeEvent.contentOffset.y >= 10),
      onTouchStart: () => {
        canSwipe.current = !bounces;
      },
      onScrollBeginDrag: () => setScrolling(true),
      onScrollEndDrag: () => setScrolling(false),
      safeAreaBottomInset: bottomInset,
      scrollEnabled,
      scrollEventThrottle: 16,
      style: isFullScreen ? styles.flex : isHeightLimited && limits,
    };
  }, [
    highest,
    setMinHeightToMaxHeight,
    bounces,
    hideHeader,
    contentStyle,
    isFullScreen,
    isHeightLimited,
    bottomInset,
    scrollEnabled,
  ]);

  const context = useMemo(
    (): BottomSheetContextValue => ({
      isBottomSheetContentScrolling: isScrolling,
      shouldEnableBottomSheetScroll: setScrollEnabled,
      shouldEnableBottomSheetMaxHeight: setHeightLimited,
      onHandleClosingBottomSheet: (handler) => {
        handlers.current.closing = handler;
      },
      onHandleHardwareButtonPress: (handler) => {
        handlers.current.back = handler;
      },
      setIsFullScreen(wanted) {
        setFullScreen(wanted);
        setHeightLimited(!wanted);
      },
      listProps,
      safeAreaBottomInset: bottomInset,
    }),
    [isScrolling, listProps, bottomInset],
  );

  const panel = usePreferredColorSchemeStyle(styles.background, styles.backgroundDark);
  const fullScreenPanel = isFullScreen && [
    styles.flex,
    isIOS() ? { marginTop: insets.top } : styles.backgroundFullScreen,
  ];
  return (
    <SheetModal
      accessibilityLabel={props.accessibilityLabel ?? props.title}
      animationInTiming={props.animationInTiming}
      animationOutTiming={props.animationOutTiming}
      canSwipe={() => canSwipe.current}
      claimsSwipe={() => isIOS() && scrollEnabled}
      isVisible={isVisible}
      onBackButtonPress={pressBack}
      onBackdropPress={close}
      onInsetsChange={setInsets}
      onModalHide={() => {
        latest.current.onDismiss?.();
        close();
        latest.current.onGone();
      }}
      onSwipeComplete={close}
      style={isFullScreen && styles.flex}
      testID={testID}
    >
      <View
        style={[
          panel,
          { paddingBottom: isIOS() ? Math.max(0, keyboard - bottomInset) : 0 },
          fullScreenPanel,
          props.style,
        ]}
      >
        <SheetHeader
          {...props}
          isFullScreen={isFullScreen}
          onHeight={setHeader}
          onTouchStart={() => {
            canSwipe.current = true;
          }}
        />
        {hasNavigation ? (
          <View onTouchStart={listProps.onTouchStart} style={listProps.style}>
            <BottomSheetContext value={context}>{children}</BottomSheetContext>
          </View>
        ) : (
          <ScrollView {...listProps}>
            <BottomSheetContext value={context}>
              <TouchableGround>{children}</TouchableGround>
            </BottomSheetContext>
            <View style={{ height: bottomInset || styles.scrollableContent.height }} />
          </ScrollView>
        )}
      </View>
    </SheetModal>
  );
}

const takeTouches = () => true;

/** A list follows only fingers that touch something: this is what they touch between the rows. */
export const TouchableGround = ({ children }: { readonly children?: ReactNode }) => (
  <View onStartShouldSetResponder={takeTouches}>{children}</View>
);

interface SheetHeaderProps extends BottomSheetProps {
  readonly onHeight: (height: number) => void;
  readonly onTouchStart: () => void;
}

function SheetHeader(props: SheetHeaderProps) {
  const { title = '', leftButton, rightButton, header, hideHeader, isFullScreen } = props;
  const height = useRef(0);
  const indicator = usePreferredColorSchemeStyle(styles.dragIndicator, styles.dragIndicatorDark);
  const separator = usePreferredColorSchemeStyle(styles.separator, styles.separatorDark);
  const heading = usePreferredColorSchemeStyle(
    styles.bottomSheetHeaderTitle,
    styles.bottomSheetHeaderTitleDark,
  );

  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    const next = nativeEvent.layout.height;
    if (height.current && Math.round(next) !== Math.round(height.current)) performLayoutAnimation();
    height.current = next;
    props.onHeight(next);
  }

  return (
    <View
      onLayout={onLayout}
      onTouchStart={props.onTouchStart}
      style={styles.header}
      testID={`${props.testID || 'bottom-sheet'}-header`}
    >
      {(isIOS() || !isFullScreen || props.allowDragIndicator) && <View style={indicator} />}
      {!hideHeader && (
        <>
          {header ?? (
            <View style={styles.bottomSheetHeader}>
              <View style={styles.flex}>{leftButton}</View>
              <Text accessibilityRole="header" maxFontSizeMultiplier={3} style={heading}>
                {title}
              </Text>
              <View style={styles.flex}>{rightButton}</View>
            </View>
          )}
          {props.withHeaderSeparator && <View style={separator} />}
        </>
      )}
    </View>
  );
}
