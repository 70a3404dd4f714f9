import { useEffect, useState } from 'react';

/** The last value that was there: what a closing sheet still shows of something removed. */
export function useCachedTruthy<Value>(value: Value): Value {
  const [cached, setCached] = useState(value);
  useEffect(() => {
    if (value) setCached(() => value);
  }, [value]);
  return cached;
}
