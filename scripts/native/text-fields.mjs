// The kit's own text fields: each edits a text of its own, and tells the editor of it.

export const isField = ({ view }) => /TextInput/.test(view.name);

/**
 * `tell` sends an event of a field, `isFocused` says whether its window gets what is typed, and `takeKeyboard`
 * takes the keyboard from other texts. `reveal` has the list around the focused one show a part of it.
 */
export function createTextFields({ tell, isFocused, takeKeyboard, reveal }) {
  /** By its box, what each field holds. */
  const fields = new Map();
  let focused;
  /** At which height of the focused one the caret is. */
  let caret = 0;
  /** Android only opens it for a field in the focused window. */
  let hasKeyboard = false;

  const getMetrics = ({ text, eventCount }) => ({ text, eventCount });

  function blur() {
    const box = focused;
    focused = undefined;
    if (!box) return;
    tell(box, 'topEndEditing', getMetrics(fields.get(box)));
    tell(box, 'topBlur', {});
  }

  function focus(box) {
    hasKeyboard = isFocused(box);
    if (focused === box || box.props.editable === false) return;
    takeKeyboard();
    blur();
    focused = box;
    tell(box, 'topFocus', {});
  }

  function change(text) {
    const field = fields.get(focused);
    field.text = text;
    field.eventCount++;
    tell(focused, 'topChange', getMetrics(field));
  }

  return {
    /** The fields that are on the screen. */
    show(boxes) {
      for (const box of fields.keys()) if (!boxes.includes(box)) fields.delete(box);
      if (!fields.has(focused)) focused = undefined;
      for (const box of boxes) {
        const { height } = box.frame;
        const field = fields.get(box);
        if (field) {
          if (box === focused && height !== field.height) reveal(box, { y: caret, height: 20 });
          field.height = height;
          continue;
        }
        fields.set(box, { text: box.props.text ?? '', eventCount: 0, height });
        if (box.props.autoFocus) focus(box);
      }
    },
    command(box, name, args) {
      if (name === 'focus') focus(box);
      if (name === 'blur' && focused === box) blur();
      const field = fields.get(box);
      const [eventCount, text] = args;
      // What has been typed since then goes before it.
      if (name === 'setTextAndSelection' && eventCount === field.eventCount)
        field.text = text ?? field.text;
    },
    has: (box) => fields.has(box),
    touch(box, y) {
      caret = y;
      focus(box);
    },
    blur,
    isWrittenIn: () => Boolean(focused && hasKeyboard),
    type: (text) => change(fields.get(focused).text + text),
    submit() {
      const { submitBehavior } = focused.props;
      if (submitBehavior === 'newline') return change(`${fields.get(focused).text}\n`);
      tell(focused, 'topSubmitEditing', getMetrics(fields.get(focused)));
      if (submitBehavior === 'blurAndSubmit') blur();
    },
  };
}
