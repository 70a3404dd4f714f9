import type { Procedure } from './procedure';

/**
 * For what a view adds or corrects by itself when it is shown: a missing first item, an attribute in
 * an old form. It is no step of undo, and the post counts as unchanged until somebody edits it. Then
 * it goes along, and an undo doesn't take it back. `change` dispatches as always, before it returns.
 */
export const changeUnasked =
  (change: () => unknown): Procedure =>
  ({ dispatch, registry }) =>
    registry.batch(() => {
      dispatch({ type: 'START_UNASKED_CHANGE' });
      try {
        change();
      } finally {
        dispatch({ type: 'STOP_UNASKED_CHANGE' });
      }
    });
