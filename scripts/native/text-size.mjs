/** Where nothing else is said, texts have this size. */
const defaultSize = 14;

/**
 * How large lines are, each with the size of its letters and their number, when a longer one goes on below. A
 * letter is half as wide as high.
 */
export function measureLines(lines, room = Infinity, mostLines = Infinity) {
  let [width, height, drawn] = [0, 0, 0];
  for (const { fontSize = defaultSize, lineHeight = 1.25 * fontSize, length } of lines) {
    const full = (length * fontSize) / 2;
    const needed = Math.min(Math.max(1, Math.ceil(full / room)), mostLines - drawn);
    width = Math.max(width, Math.min(full, room));
    height += needed * lineHeight;
    drawn += needed;
  }
  return { width, height };
}

/** The texts of the kit's own `Text`, and of those within it. */
function* getPieces({ name, props, children }, outer = {}) {
  if (name === 'RCTRawText') yield { ...outer, text: props.text ?? '' };
  const { fontSize = outer.fontSize, lineHeight = outer.lineHeight } = props;
  for (const child of children) yield* getPieces(child, { fontSize, lineHeight });
}

export const readText = (view) => Array.from(getPieces(view), ({ text }) => text).join('');

/** By the name of a view that has a size of its own, what that is in a given room. */
export const measures = {
  RCTText(view, room) {
    const lines = [];
    for (const { text, ...look } of getPieces(view)) {
      const [rest, ...others] = text.split('\n');
      if (lines.length) lines.at(-1).length += rest.length;
      else lines.push({ ...look, length: rest.length });
      for (const { length } of others) lines.push({ ...look, length });
    }
    return measureLines(lines, room, view.props.numberOfLines || undefined);
  },
  ...Object.fromEntries(
    ['RCTSinglelineTextInputView', 'RCTMultilineTextInputView', 'AndroidTextInput'].map((name) => [
      name,
      ({ props }, room) =>
        measureLines([{ ...props, length: (props.text || props.placeholder || '').length }], room),
    ]),
  ),
  RCTSwitch: () => ({ width: 51, height: 31 }),
  AndroidSwitch: () => ({ width: 48, height: 27 }),
  RNCSlider: () => ({ width: 0, height: 40 }),
};
