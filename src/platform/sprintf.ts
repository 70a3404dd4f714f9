/**
 * Fills the placeholders %s and %d, plain ones in order, %1$s by position. A translation may leave
 * some out, reorder them, or write %s for a number; a placeholder without a value stays as it is.
 */
export function sprintf(format: string, ...args: readonly unknown[]): string {
  let next = 0;
  return format.replace(/%(?:%|(?:(\d+)\$)?([sd]))/g, (placeholder, position, kind) => {
    if (placeholder === '%%') return '%';
    const index = position ? position - 1 : next++;
    if (!(index in args)) return placeholder;
    return String(kind === 'd' ? Math.trunc(Number(args[index])) : args[index]);
  });
}
