import {
  cloneElement,
  createContext,
  type ReactElement,
  type ReactNode,
  type Ref,
  type RefObject,
  useCallback,
  useContext,
  useMemo,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { createSlotFill, type SlotProps } from '../slot-fill/slot-fill';
import { TooltipBubble } from './tooltip-bubble';

const { Fill, Slot } = createSlotFill('Tooltip');

/** What the screen and its tooltips know of one another. */
interface Layer {
  readonly view: RefObject<View | null>;
  /** Called once, at the next touch anywhere on the screen. */
  readonly onTouch: RefObject<(() => void) | undefined>;
}

const TooltipLayer = createContext<Layer>({
  view: { current: null },
  onTouch: { current: undefined },
});

interface TooltipSlotProps extends Omit<Partial<SlotProps>, 'children'> {
  readonly children?: ReactNode;
}

/** Stands around the screen: tooltips are drawn above it. */
function TooltipSlot({ children, ...slot }: TooltipSlotProps) {
  const view = useRef<View>(null);
  const onTouch = useRef<(() => void) | undefined>(undefined);
  const layer = useMemo(() => ({ view, onTouch }), []);
  return (
    <TooltipLayer value={layer}>
      <View
        ref={view}
        onTouchStart={() => {
          onTouch.current?.();
          onTouch.current = undefined;
        }}
        pointerEvents="box-none"
        style={StyleSheet.absoluteFill}
        testID="tooltip-overlay"
      >
        {children}
        <Slot {...slot} />
      </View>
    </TooltipLayer>
  );
}

type Anchor = ReactElement<{ readonly ref?: Ref<View>; readonly onLayout?: () => void }>;

export interface TooltipProps {
  readonly children: Anchor;
  readonly text?: string;
  /** Counts when the tooltip is created; once hidden, it stays hidden. */
  readonly visible?: boolean;
  /** Holds it back as long as its anchor can't be used. */
  readonly disabled?: boolean;
  /** The second word aligns it, as in "top right". It always stands above. */
  readonly position?: string;
}

/** A text above its anchor, until the next touch. */
export function Tooltip(props: TooltipProps) {
  const { children: anchor, text, visible = false, disabled, position } = props;
  const [isShown, setShown] = useState(visible);
  const isDrawn = isShown && !disabled;
  const [view, setView] = useState<View | null>(null);
  const [layouts, setLayouts] = useState(0);
  const layer = useContext(TooltipLayer);
  const { ref } = anchor.props;
  const shareView = useCallback(
    (mounted: View | null) => {
      setView(mounted);
      if (typeof ref === 'function') ref(mounted);
      else if (ref) ref.current = mounted;
    },
    [ref],
  );
  const onLayout = () => setLayouts((count) => count + 1);
  const onHidden = useCallback(() => setShown(false), []);
  return (
    <>
      {isDrawn ? cloneElement(anchor, { ref: shareView, onLayout }) : anchor}
      {isDrawn && (
        <Fill>
          <TooltipBubble
            anchor={view}
            isRightAligned={position?.split(' ')[1] === 'right'}
            layer={layer}
            layouts={layouts}
            onHidden={onHidden}
            text={text}
          />
        </Fill>
      )}
    </>
  );
}

Tooltip.Slot = TooltipSlot;
