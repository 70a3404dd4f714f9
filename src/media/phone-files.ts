import { isOnPhone } from '@/blocks';
import { type Attributes, type Block, getBlockType } from '@/content';
import { isShallowEqualArrays } from '@/platform';
import type { MediaId, Uploads } from './uploads';

export { isOnPhone };

/** Whether a post's text may hold such a file. */
export const namesPhoneFile = (html: string): boolean =>
  /["'](?!https?:|ftps?:)[a-z][a-z\d+.-]*:\//i.test(html);

/** The host gives no id to a file that it hasn't heard of; its address stands for it until then. */
export const isUnheard = (id: MediaId): id is string => typeof id === 'string' && isOnPhone(id);

interface PhoneFiles {
  /** What the block has to write now; absent for nothing. */
  readonly changes?: Attributes;
  /** Those that the host hasn't done with yet. */
  readonly waiting: readonly MediaId[];
}

const noFiles: PhoneFiles = { waiting: [] };

/** The phone's files that a block keeps, and what has become of them. */
export function followPhoneFiles(
  { name, attributes }: Pick<Block, 'name' | 'attributes'>,
  uploads: Uploads,
): PhoneFiles {
  const files = getBlockType(name)?.files;
  if (!files) return noFiles;
  const waiting: MediaId[] = [];
  let changes: Attributes | undefined;
  for (const file of files.list(attributes)) {
    if (!isOnPhone(file.url)) continue;
    const ownId = file.id || (files.areImported && file.url);
    if (!ownId) continue;
    const number = Number(ownId);
    const id = files.hasTextIds && uploads.has(number) ? number : ownId;
    const upload = uploads.get(id);
    if (upload?.status === 'finished' || upload?.status === 'dropped') {
      const by = upload.status === 'finished' ? upload.file : {};
      changes = { ...changes, ...files.replace(file, by, { ...attributes, ...changes }) };
      continue;
    }
    waiting.push(id);
    const copy = upload?.status === 'running' ? upload.copy : undefined;
    if (isOnPhone(copy) && copy !== file.url)
      changes = { ...changes, ...files.showCopy?.(file, copy, { ...attributes, ...changes }) };
  }
  return { changes, waiting };
}

/**
 * The blocks with the site's files where uploads have ended; the same list when there are none. For
 * blocks that aren't on the canvas, or not yet.
 */
export function withUploadedFiles(blocks: readonly Block[], uploads: Uploads): readonly Block[] {
  if (uploads.size === 0) return blocks;
  const followed = blocks.map((block) => {
    const innerBlocks = withUploadedFiles(block.innerBlocks, uploads);
    const { changes } = followPhoneFiles(block, uploads);
    if (!changes && innerBlocks === block.innerBlocks) return block;
    return { ...block, attributes: { ...block.attributes, ...changes }, innerBlocks };
  });
  return isShallowEqualArrays(blocks, followed) ? blocks : followed;
}
