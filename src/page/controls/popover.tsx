import {
  autoUpdate,
  flip,
  offset as keepDistance,
  shift as keepInSight,
  type Placement,
  type ReferenceType,
  size,
  useFloating,
} from '@floating-ui/react-dom';
import { clsx } from 'clsx';
import {
  type FocusEvent,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useState,
} from 'react';

/** Where a popover stands. */
export interface PopoverPlace {
  readonly placement?: Placement;
  /** Pixels from the anchor. */
  readonly offset?: number;
  /** Changes sides where there is no room. */
  readonly flip?: boolean;
  /** Moves along the anchor's edge to stay in sight. */
  readonly shift?: boolean;
  /** Gets no higher than there is room, and scrolls. */
  readonly resize?: boolean;
}

export interface PopoverProps extends PopoverPlace {
  readonly ref?: Ref<HTMLDivElement>;
  /** An element or anything else with a rectangle; the element around when absent. */
  readonly anchor?: ReferenceType | null;
  readonly className?: string;
  /** What it is called; a popover with a name is a dialog. */
  readonly label?: string;
  /** Takes the focus and gives it back when it goes. */
  readonly focusOnMount?: boolean;
  /** Somebody pressed Escape, or went on elsewhere. */
  readonly onClose?: () => void;
  /** "unstyled" leaves the frame out; "toolbar" has it look like a part of the toolbar. */
  readonly variant?: 'unstyled' | 'toolbar';
  readonly children?: ReactNode;
}

const firstStop = ':is(a[href], button, input, select, textarea):not(:disabled)';

/** From the edges of the window, in pixels. */
const padding = 8;

const isBeside = (placement: Placement) => /^(left|right)/.test(placement);

/** Takes the focus into an element, and gives it back if it is still there in the end. */
function useBorrowedFocus(element: HTMLElement | null, isWanted: boolean | undefined) {
  useLayoutEffect(() => {
    if (!element || !isWanted) return;
    const before = document.activeElement as HTMLElement | null;
    (element.querySelector<HTMLElement>(firstStop) ?? element).focus({ preventScroll: true });
    return () => {
      if (element.contains(document.activeElement)) before?.focus({ preventScroll: true });
    };
  }, [element, isWanted]);
}

/** Something beside its anchor and above all else, which goes along when the anchor moves. */
export function Popover(props: PopoverProps) {
  const { anchor, placement = 'bottom-start', offset = 0, className, label, variant } = props;
  const { flip: mayFlip = true, shift = true, resize = true, focusOnMount, onClose } = props;
  const [element, setElement] = useState<HTMLDivElement | null>(null);
  useImperativeHandle(props.ref, () => element!, [element]);
  const reference = anchor ?? element?.parentElement ?? null;
  const { floatingStyles } = useFloating({
    elements: { reference, floating: element },
    placement,
    strategy: 'fixed',
    transform: false,
    whileElementsMounted: autoUpdate,
    middleware: [
      // The distance to the side would tear it off from what it then stands below.
      keepDistance(({ placement: used }) =>
        isBeside(placement) && !isBeside(used) ? Math.min(offset, 4) : offset,
      ),
      // On a narrow screen there is no room at either side, but always above or below.
      mayFlip && flip({ padding, fallbackAxisSideDirection: isBeside(placement) ? 'end' : 'none' }),
      shift && keepInSight({ padding }),
      resize &&
        size({
          padding,
          apply({ availableHeight, elements }) {
            elements.floating.style.maxHeight = `${Math.max(120, availableHeight)}px`;
          },
        }),
    ],
  });

  // Nothing on the page lies above it, and no container cuts it off.
  useLayoutEffect(() => void element?.togglePopover(true), [element]);
  useBorrowedFocus(element, focusOnMount);

  function leaveFor(target: EventTarget | null) {
    const isHere = [element, reference].some(
      (place) => place instanceof Element && place.contains(target as Element),
    );
    if (target && !isHere) onClose?.();
  }
  const press = useEffectEvent(({ target }: Event) => leaveFor(target));
  useEffect(() => {
    const onPress = (event: Event) => press(event);
    document.addEventListener('pointerdown', onPress, true);
    return () => document.removeEventListener('pointerdown', onPress, true);
  }, []);
  const named = label && { role: 'dialog', 'aria-label': label };
  const leaving = onClose && {
    onBlur: ({ relatedTarget }: FocusEvent) => leaveFor(relatedTarget),
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== 'Escape') return;
      event.stopPropagation();
      onClose();
    },
  };

  return (
    <div
      ref={setElement}
      className={clsx(
        'page-popover',
        variant !== 'unstyled' && 'is-framed',
        variant === 'toolbar' && 'is-in-toolbar',
        className,
      )}
      popover="manual"
      style={floatingStyles}
      tabIndex={focusOnMount ? -1 : undefined}
      {...named}
      {...leaving}
    >
      {props.children}
    </div>
  );
}
