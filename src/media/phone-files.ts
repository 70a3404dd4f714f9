import { isOnPhone, toCssAddress } from '@/blocks';
import {
  type Attributes,
  type Block,
  getBlockType,
  type KeptFiles,
  type PhoneFile,
  type SiteFile,
} from '@/content';
import { isShallowEqualArrays } from '@/platform';
import { getSavedFile, isSameId } from './saves';
import {
  type FileReports,
  findHostId,
  isWhole,
  type MediaId,
  type Upload,
  type Uploads,
} from './uploads';

/** Whether a post's text may hold such a file. */
export const namesPhoneFile = (html: string): boolean =>
  /["'](?!https?:|ftps?:)[a-z][a-z\d+.-]*:\//i.test(html);

interface PhoneFiles {
  /** What the block has to write now; absent for nothing. */
  readonly changes?: Attributes;
  /** The files that the host hasn't done with yet. */
  readonly waiting: readonly MediaId[];
}

const noFiles: PhoneFiles = { waiting: [] };

/** What takes the file's place; nothing as long as it may still arrive. */
function getReplacement(upload: Upload, { needsNoAddress }: KeptFiles): SiteFile | undefined {
  if (upload.status === 'finished' && (upload.file.url || needsNoAddress)) return upload.file;
  return upload.wasDropped ? {} : undefined;
}

/**
 * Whether a block has the id of the site's file alone, or its address alone, which some types write as
 * CSS needs it. Only a type that needs no address takes the id alone: in other blocks the same id is the
 * host's, for another file.
 */
const isHalf = ({ id, url }: PhoneFile, { needsNoAddress }: KeptFiles, file: SiteFile): boolean =>
  id
    ? needsNoAddress === true && isSameId(id, file.writtenId) && (!url || isOnPhone(url))
    : Boolean(url && file.url && toCssAddress(url) === toCssAddress(file.url));

/** The host's id of a block's file, and what takes the file's place; nothing as long as it may still arrive. */
function findUpload(file: PhoneFile, files: KeptFiles, uploads: Uploads) {
  const ownId = isOnPhone(file.url) && (file.id || (files.areImported && file.url));
  const id = ownId && files.hasTextIds ? findHostId(uploads, ownId) : ownId;
  const upload = id ? uploads.get(id) : undefined;
  if (upload) return { id, upload, by: getReplacement(upload, files) };
  for (const [id, upload] of uploads)
    if (upload.status === 'finished' && upload.wasHalf && isHalf(file, files, upload.file))
      return { id, upload, by: isWhole(upload.file) ? upload.file : undefined };
  return { id };
}

/** The phone's files that a block keeps, and what has become of them. */
export function followPhoneFiles(
  { name, attributes, clientId }: Pick<Block, 'name' | 'attributes' | 'clientId'>,
  { uploads, saved }: FileReports,
): PhoneFiles {
  const files = getBlockType(name)?.files;
  if (!files) return noFiles;
  const waiting: MediaId[] = [];
  let changes: Attributes | undefined;
  /** Answers whether there was anything to change. */
  function change(made: Attributes): boolean {
    const isAny = Object.keys(made).length > 0;
    if (isAny) changes = { ...changes, ...made };
    return isAny;
  }
  for (const file of files.list(attributes)) {
    const latest = files.save ? getSavedFile(clientId, file, saved) : file;
    const { id, upload, by } = findUpload(latest, files, uploads);
    if (by && change(files.replace(file, by, { ...attributes, ...changes }))) continue;
    if (latest !== file) change(files.save!(file, latest, { ...attributes, ...changes }));
    if (!id) continue;
    waiting.push(id);
    const copy = upload?.status === 'running' ? upload.copy : undefined;
    if (isOnPhone(copy) && copy !== file.url)
      change(files.showCopy?.(file, copy, { ...attributes, ...changes }) ?? {});
  }
  return { changes, waiting };
}

/**
 * The blocks with what the host has made of their files; the same list when there is nothing new. For
 * blocks that aren't on the canvas, or not yet.
 */
export function withUploadedFiles(
  blocks: readonly Block[],
  reports: FileReports,
): readonly Block[] {
  if (!reports.uploads.size && !reports.saved.size) return blocks;
  const followed = blocks.map((block) => {
    const innerBlocks = withUploadedFiles(block.innerBlocks, reports);
    const { changes } = followPhoneFiles(block, reports);
    if (!changes && innerBlocks === block.innerBlocks) return block;
    return { ...block, attributes: { ...block.attributes, ...changes }, innerBlocks };
  });
  return isShallowEqualArrays(blocks, followed) ? blocks : followed;
}
