import { useEffect, useRef, useState } from 'react';

/** The value of the render before; nothing in the first one. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  }, [value]);
  return previous.current;
}

/** The last value that was there: what a closing sheet still shows of something removed. */
export function useCachedTruthy<Value>(value: Value): Value {
  const [cached, setCached] = useState(value);
  useEffect(() => {
    if (value) setCached(() => value);
  }, [value]);
  return cached;
}
