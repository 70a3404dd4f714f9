interface MouseDown {
  readonly target: unknown;
  readonly currentTarget: unknown;
  preventDefault(): void;
}

/** Not in a sheet that was opened from there, which the browser's events come from, too. */
const isInside = ({ target, currentTarget }: MouseDown): boolean =>
  (currentTarget as Element).contains(target as Element);

/** For touchables beside a text: pressing them would take the focus and the selection from it. */
export const keepFocus = {
  onMouseDown(event: MouseDown) {
    if (isInside(event)) event.preventDefault();
  },
};

export const isInText = (target: unknown): boolean =>
  (target as Element).closest('[role=textbox], input, textarea') !== null;

/** For the ground on which texts stand: only another text takes the focus from the edited one. */
export const keepFocusBesideTexts = {
  onMouseDown(event: MouseDown) {
    if (isInside(event) && !isInText(event.target)) event.preventDefault();
  },
};
