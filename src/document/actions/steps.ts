import { type DocumentAction, type Procedure, plain } from './action';

/**
 * An action that runs `change` between two others, so that they hold for what it dispatches and for
 * nothing else.
 */
const changeBetween =
  (start: DocumentAction, stop: DocumentAction) =>
  (change: () => unknown): Procedure =>
  ({ dispatch, registry }) =>
    // Listeners to the store may change it, too. In a batch they do so only when this is over.
    registry.batch(() => {
      dispatch(start);
      try {
        change();
      } finally {
        dispatch(stop);
      }
    });

/**
 * Runs what a view adds or corrects by itself when it is shown: a missing first item, an attribute
 * in an old form. It is no step of undo, and the post counts as unchanged until somebody edits it.
 * Then it goes along, and an undo doesn't take it back.
 */
export const changeUnasked = changeBetween(
  { type: 'START_UNASKED_CHANGE' },
  { type: 'STOP_UNASKED_CHANGE' },
);

/**
 * Runs what follows from something that a person did, such as setting the size of a picture that
 * was chosen. It belongs to the last step of undo, and goes with it.
 */
export const continueStep = changeBetween(
  { type: 'START_CONTINUING_STEP' },
  { type: 'STOP_CONTINUING_STEP' },
);

/**
 * Ends the step of undo: what comes next is one by itself, also when it sets the same attribute
 * once more.
 */
export const endStep = plain('MARK_LAST_CHANGE_AS_PERSISTENT');

/** The name by which plug-ins know `endStep`. */
export const __unstableMarkLastChangeAsPersistent = endStep;
/** Like `continueStep`, for the next action alone, whatever that is. Only plug-ins use it. */
export const __unstableMarkNextChangeAsNotPersistent = plain('MARK_NEXT_CHANGE_AS_NOT_PERSISTENT');
