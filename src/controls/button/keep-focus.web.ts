/** For touchables beside a text: pressing them would take the focus and the selection from it. */
export const keepFocus = {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
};
