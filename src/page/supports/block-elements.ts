import {
  type RefObject,
  useCallback,
  useContext,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { BlockRefs } from '@/canvas';

export type Refs = ReadonlyMap<RefObject<unknown>, string>;

/** Where several views show one block, the last that came counts. */
export const findElement = (refs: Refs, clientId: string): Element | null =>
  [...refs.keys()].reduce<Element | null>(
    (found, ref) => (refs.get(ref) === clientId && ref.current ? (ref.current as Element) : found),
    null,
  );

/** For the `ref` of a block's element: others find it by the client id. */
export function useBlockRefProvider(clientId: string) {
  const { refs, callbacks } = useContext(BlockRefs);
  const ref = useRef<Element>(null);
  useLayoutEffect(() => {
    refs.set(ref, clientId);
    return () => void refs.delete(ref);
  }, [refs, clientId]);
  return useCallback(
    (element: Element | null) => {
      ref.current = element;
      for (const [setElement, awaited] of callbacks) if (awaited === clientId) setElement(element);
    },
    [callbacks, clientId],
  );
}

/** The element of a block, looked up whenever it is read. */
export function useBlockRef(clientId: string): { readonly current: Element | null } {
  const { refs } = useContext(BlockRefs);
  const latest = useRef(clientId);
  latest.current = clientId;
  return useMemo(
    () => ({
      get current() {
        return findElement(refs, latest.current);
      },
    }),
    [refs],
  );
}

/** The element of a block; a view is drawn again when it comes. */
export function useBlockElement(clientId: string | undefined): Element | null {
  const { callbacks } = useContext(BlockRefs);
  const ref = useBlockRef(clientId ?? '');
  const [element, setElement] = useState<unknown>(null);
  useLayoutEffect(() => {
    if (!clientId) return;
    const wait = (next: unknown) => setElement(next);
    callbacks.set(wait, clientId);
    // A block that was drawn together with this view has its element already.
    wait(ref.current);
    return () => void callbacks.delete(wait);
  }, [callbacks, clientId, ref]);
  return ref.current ?? (element as Element | null);
}
