import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { useTimer } from '@/platform';

/** Milliseconds after which the window of a new `Modal` has the focus, also on a slow phone. */
const windowDelay = 300;

/** See the other form of this file. Until its window has the focus, Android opens no keyboard for a field. */
export function useFocusAtOnce() {
  const ref = useRef<TextInput>(null);
  const timer = useTimer();
  useEffect(() => timer.start(() => ref.current?.focus(), windowDelay), [timer]);
  return { ref };
}
