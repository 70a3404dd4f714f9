import { debounce } from 'es-toolkit';

/** A pause in typing that ends a step, in milliseconds. */
const pause = 1000;

/** Parts the changes of a text into steps that are undone one by one. */
export class UndoSteps {
  /** The text when the last step ended; nothing when the editor has changed it since. */
  private last: string | undefined;

  constructor(
    private readonly getText: () => string,
    private readonly onEnd: () => void,
  ) {
    this.last = getText();
  }

  readonly end = (): void => {
    const text = this.getText();
    if (text === this.last) return;
    this.onEnd();
    this.last = text;
  };

  /** The editor has changed the text, perhaps to undo a step that is now typed again. */
  forget(): void {
    this.last = undefined;
  }

  readonly endAfterPause = debounce(this.end, pause);
}
