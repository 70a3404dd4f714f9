import { type RefObject, useContext, useEffect, useState } from 'react';
import type { View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { ScrollAreaContext } from '@/controls';
import { blockEditorStore } from '@/document';
import { type Registry, useRegistry } from '@/platform';
import { afterTouch } from '@/platform/device';
import { easeShrinking } from './shrink';

/** Calls the listener when somebody writes, or changes the selected block in another way. */
function onWriting(registry: Registry, listener: () => void): () => void {
  const { getSelectedBlockClientId, getBlockAttributes } = registry.select(blockEditorStore);
  function look() {
    const clientId = getSelectedBlockClientId();
    return { clientId, attributes: clientId && getBlockAttributes(clientId) };
  }
  let last = look();
  return registry.subscribe(() => {
    const next = look();
    if (next.clientId === last.clientId && next.attributes !== last.attributes) listener();
    last = next;
  }, blockEditorStore);
}

/**
 * How high a block has to stay. With the selection it loses its controls, and a container still
 * more; what is below would move up under the finger that has just touched it. The room goes when
 * that disturbs nobody: once it is out of sight, or somebody writes.
 */
export function useLeastHeight(
  area: RefObject<View | HTMLElement | null>,
  isInSelection: boolean,
): number | undefined {
  const [height, setHeight] = useState<number>();
  const isHeld = height !== undefined;
  const isStill = useReducedMotion();
  const list = useContext(ScrollAreaContext);
  const registry = useRegistry();
  useEffect(() => {
    if (!list || !isInSelection) return;
    return list.onTouch((y) => {
      const box = area.current?.getBoundingClientRect();
      if (box && y > box.bottom) setHeight(box.height);
    });
  }, [area, isInSelection, list]);
  useEffect(() => {
    if (!list || !isHeld) return;
    function shrink() {
      if (area.current && !isStill) easeShrinking(area.current, 150);
      setHeight(undefined);
    }
    // The finger may only have scrolled.
    if (isInSelection) return afterTouch(() => setHeight(undefined));
    let callOff = () => {};
    const later = (run: () => void) => () => {
      callOff();
      callOff = afterTouch(run);
    };
    const stopListening = [
      onWriting(registry, later(shrink)),
      list.subscribe(later(() => !list.isInSight(area.current!) && setHeight(undefined))),
    ];
    return () => {
      callOff();
      for (const stop of stopListening) stop();
    };
  }, [area, isHeld, isInSelection, isStill, list, registry]);
  return height;
}
