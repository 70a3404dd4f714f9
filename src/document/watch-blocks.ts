import type { Registry } from '@/platform';
import { unlock } from './lock';
import { store } from './store';
import { PersistentMap } from './tree/persistent-map';

/**
 * Tells after every change which blocks have come, have gone or keep something else, at any depth.
 * For whoever looks after blocks without showing them: to search the post would cost every letter.
 */
export function watchBlocks(
  { select, subscribe }: Registry,
  onChange: (clientIds: ReadonlySet<string>) => void,
): () => void {
  let seen = PersistentMap.of<unknown>();
  const look = () => {
    const attributes: PersistentMap<unknown> = unlock(select(store)).getAttributesByBlock();
    if (attributes === seen) return;
    const changed = attributes.changedSince(seen);
    seen = attributes;
    onChange(changed);
  };
  look();
  return subscribe(look, store);
}
