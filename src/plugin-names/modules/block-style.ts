/** Where a value stands in a style: "color.text", or its keys in a list. */
type Path = string | readonly string[];

/** The style without these values. It is a copy, unless the given one may change. */
export function omitStyle<Style>(
  style: Style,
  paths: Path | readonly Path[],
  isInPlace = false,
): Style {
  if (!style) return style;
  const left = isInPlace ? style : JSON.parse(JSON.stringify(style));
  for (const path of [paths].flat()) {
    const keys = typeof path === 'string' ? path.split('.') : path;
    const group = keys.slice(0, -1).reduce((part, key) => part?.[key], left);
    if (group) delete group[keys.at(-1)!];
  }
  return left;
}
