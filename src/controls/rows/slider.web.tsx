import type { SliderProps } from '@react-native-community/slider';
import {
  type CSSProperties,
  type PointerEvent,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import { useColors } from '@/platform/device';
import './slider.css';

interface Touch {
  readonly x: number;
  readonly y: number;
  /** It goes along the slider, and doesn't scroll what that stands in. */
  slides: boolean;
  /** The number that it stands for if it turns out to be a tap. */
  tapped?: number;
}

/** The browser's own, with the thumb of an iPhone where no colour is asked for. */
export function Slider(props: SliderProps) {
  const { value = 0, minimumValue = 0, maximumValue = 1 } = props;
  const { thumb, thumbShadow } = useColors();
  const input = useRef<HTMLInputElement>(null);
  const touch = useRef<Touch>(undefined);
  const isSliding = useRef(false);
  const [last, setLast] = useState(value);
  const [current, setCurrent] = useState(value);
  if (value !== last) {
    setLast(value);
    setCurrent(value);
  }

  function slide(number: number) {
    if (!isSliding.current) props.onSlidingStart?.(current);
    isSliding.current = true;
    setCurrent(number);
    props.onValueChange?.(number);
  }

  function settle(number: number) {
    if (isSliding.current) props.onSlidingComplete?.(number);
    isSliding.current = false;
  }

  const end = useEffectEvent(() => settle(input.current!.valueAsNumber));
  useEffect(() => {
    const leaving = new AbortController();
    // React doesn't tell of the end.
    input.current!.addEventListener('change', () => end(), { signal: leaving.signal });
    return () => leaving.abort();
  }, []);

  /** A browser slides as soon as it is touched, and only then sees whether the finger scrolls. */
  function change(number: number) {
    if (!touch.current || touch.current.slides) slide(number);
    else touch.current.tapped = number;
  }

  function move({ clientX, clientY }: PointerEvent) {
    const from = touch.current;
    if (from && Math.abs(clientX - from.x) > Math.abs(clientY - from.y)) from.slides = true;
  }

  function leave({ type }: PointerEvent) {
    const { slides, tapped } = touch.current ?? {};
    touch.current = undefined;
    if (type === 'pointercancel' || slides || tapped === undefined) return;
    slide(tapped);
    settle(tapped);
  }

  const look = {
    '--share': (current - minimumValue) / (maximumValue - minimumValue || 1),
    '--track': props.minimumTrackTintColor,
    '--track-end': props.maximumTrackTintColor,
    '--thumb': props.thumbTintColor ?? thumb,
    '--thumb-shadow': thumbShadow,
  } as CSSProperties;
  return (
    <View style={props.style}>
      <input
        aria-label={props.accessibilityLabel}
        className="slider"
        data-testid={props.testID}
        disabled={props.disabled}
        max={maximumValue}
        min={minimumValue}
        onChange={({ target }) => change(target.valueAsNumber)}
        onPointerCancel={leave}
        onPointerDown={({ clientX: x, clientY: y, pointerType }) => {
          touch.current = { x, y, slides: pointerType === 'mouse' };
        }}
        onPointerMove={move}
        onPointerUp={leave}
        ref={input}
        step={props.step || 'any'}
        style={look}
        type="range"
        value={current}
      />
    </View>
  );
}
