import { useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { revealControls } from './reveal-controls';
import { ScrollAreaContext } from './scroll-area';

/**
 * For controls that stand under the edited text: the list shows them, too, when they appear and when
 * the keyboard comes.
 */
export function useControlsInSight() {
  const controls = useRef<View>(null);
  const area = useContext(ScrollAreaContext);
  useEffect(() => {
    const reveal = () => revealControls(controls.current);
    reveal();
    let height = area?.getVisiblePart().height;
    return area?.subscribe(() => {
      const isResized = area.getVisiblePart().height !== height;
      height = area.getVisiblePart().height;
      // The caret goes first.
      if (isResized) queueMicrotask(reveal);
    });
  }, [area]);
  return controls;
}
