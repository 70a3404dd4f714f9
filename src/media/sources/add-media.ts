import { isSameFile, type MediaItem } from '@/blocks';

type File = Pick<MediaItem, 'id' | 'url'>;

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
