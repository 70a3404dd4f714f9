/**
 * So many blocks may stand in one another. What draws them goes some thirty components deeper for
 * each, and from about seventy blocks on a phone's call stack doesn't reach to the innermost. People
 * hardly come near: this is a list in a list fifteen times over.
 */
export const deepestNesting = 30;

/** Whether a tree has more levels than that, or than are left of them. */
export function nestsDeeper<Node>(
  top: readonly Node[],
  innerOf: (node: Node) => readonly Node[],
  levels = deepestNesting,
): boolean {
  let level = top;
  for (let count = 0; level.length > 0; count++) {
    if (count === levels) return true;
    level = level.flatMap(innerOf);
  }
  return false;
}
