const open = new Set<{ readonly dismiss: () => void }>();

/**
 * For whatever lies over the editor: dialogs, menus, sheets. They belong to the post that is open, so
 * they are dismissed when it closes, as if the person had left them. Gives back what to call when one
 * closes earlier.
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
