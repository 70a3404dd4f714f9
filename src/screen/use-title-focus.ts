import { useCallback, useLayoutEffect, useRef } from 'react';
import { subscribeSetFocusOnTitle } from '@/host-bridge';
import type { TitleField } from './post-title';

/**
 * Focuses the title when the host asks for it, or as soon as there is a title. Gives the function
 * that the field calls with itself when it has mounted.
 */
export function useTitleFocus(): (title: TitleField) => void {
  const field = useRef<TitleField | undefined>(undefined);
  const isWanted = useRef(false);

  useLayoutEffect(() => {
    const subscription = subscribeSetFocusOnTitle(() => {
      if (field.current) field.current.focus();
      else isWanted.current = true;
    });
    return () => subscription.remove();
  }, []);

  return useCallback((title) => {
    field.current = title;
    if (isWanted.current) title.focus();
    isWanted.current = false;
  }, []);
}
