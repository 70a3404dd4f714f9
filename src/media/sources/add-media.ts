import type { MediaItem } from '@/blocks';
import { isOnPhone } from '../phone-files';

type File = Pick<MediaItem, 'id' | 'url'>;

/** The phone counts its files by itself, so its seventh isn't the site's. */
const isSameFile = (one: File, other: File): boolean =>
  one.url && one.url === other.url
    ? true
    : Boolean(one.id) && one.id === other.id && isOnPhone(one.url) === isOnPhone(other.url);

/** Puts picked files behind those that a block has, but for those that it has already. */
export function addMedia<Item extends File>(
  present: readonly Item[],
  picked: readonly Item[],
): readonly Item[] {
  const added: Item[] = [];
  for (const file of picked)
    if (![...present, ...added].some((other) => isSameFile(file, other))) added.push(file);
  return [...present, ...added];
}
