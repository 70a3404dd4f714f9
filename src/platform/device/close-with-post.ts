const open = new Set<{ readonly dismiss: () => void }>();

/**
 * Has a dialog, menu or sheet over the editor dismissed when its post closes, as if the person had
 * left it. Call what this gives when it closes earlier.
 */
export function closeWithPost(dismiss: () => void): () => void {
  const entry = { dismiss };
  open.add(entry);
  return () => void open.delete(entry);
}

export function dismissAll(): void {
  const entries = [...open];
  open.clear();
  for (const { dismiss } of entries) dismiss();
}
