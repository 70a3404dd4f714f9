import type { SliderProps } from '@react-native-community/slider';
import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { useColors } from '@/platform/device';
import './slider.css';

/** The browser's own, with the thumb of an iPhone where no colour is asked for. */
export function Slider(props: SliderProps) {
  const { value = 0, minimumValue = 0, maximumValue = 1 } = props;
  const { thumb, thumbShadow } = useColors();
  const input = useRef<HTMLInputElement>(null);
  /** The thumb jumps to a finger at once, which may only be about to scroll. */
  const mayScroll = useRef(false);
  /** Where that was, if it turns out to be a tap. */
  const tapped = useRef<number>(undefined);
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

  function change(number: number) {
    tapped.current = mayScroll.current ? number : undefined;
    if (!mayScroll.current) slide(number);
    mayScroll.current = false;
  }

  function letGo() {
    mayScroll.current = false;
    if (tapped.current === undefined) return;
    slide(tapped.current);
    settle(tapped.current);
    tapped.current = undefined;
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
        onPointerCancel={() => {
          tapped.current = undefined;
        }}
        onPointerDown={({ pointerType }) => {
          mayScroll.current = pointerType === 'touch';
        }}
        onPointerUp={letGo}
        ref={input}
        step={props.step || 'any'}
        style={look}
        type="range"
        value={current}
      />
    </View>
  );
}
