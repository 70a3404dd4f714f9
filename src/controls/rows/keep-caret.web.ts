/**
 * Call this before the owner of a text hears of a change. The caret goes to the end where the owner puts
 * another character in the place of the typed one.
 */
export function keepCaret(field: unknown): void {
  const input = field as HTMLInputElement;
  const { value, selectionStart: caret } = input;
  queueMicrotask(() => {
    if (caret !== null && input.value !== value && input.value.length === value.length)
      input.setSelectionRange(caret, caret);
  });
}
