interface MouseDown {
  readonly target: unknown;
  preventDefault(): void;
}

/** For touchables beside a text: pressing them would take the focus and the selection from it. */
export const keepFocus = { onMouseDown: (event: MouseDown) => event.preventDefault() };

export const isInText = (target: unknown): boolean =>
  (target as Element).closest('[role=textbox], input, textarea') !== null;

/** For the ground on which texts stand: only another text takes the focus from the edited one. */
export const keepFocusBesideTexts = {
  onMouseDown(event: MouseDown) {
    if (!isInText(event.target)) event.preventDefault();
  },
};
