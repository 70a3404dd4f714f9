import {
  type Attributes,
  type BlockDefinition,
  type BlockDeprecation,
  type BlockTransform,
  type BlockTransforms,
  createBlock,
  isRichTextEmpty,
  removeScriptsFromValues,
} from '@/content';
import {
  __,
  _x,
  getFilename,
  parseHTML,
  safeDecodeURIComponent,
  select,
  sprintf,
} from '@/platform';
import { createBlobURL } from '../shared/blob-urls';
import { type MediaItem, type MediaRecord, toNameHtml } from '../shared/picked-media';
import { isFile } from '../shared/player-transforms';
import { buttonClass, type FileAttributes, metadata, save, saveFile } from './saved-form';

const supports = { anchor: true, align: true };
const { fileId, ...withoutFileId } = metadata.attributes;

const getPreviewLabel = ({ fileName }: Attributes) =>
  isRichTextEmpty(fileName)
    ? __('PDF embed')
    : /* translators: %s: filename. */ sprintf(__('Embed of %s.'), fileName);

const plainButton = saveFile({ getPreviewLabel });

const deprecated: readonly BlockDeprecation[] = [
  { attributes: metadata.attributes, supports, save: saveFile({ getPreviewLabel, buttonClass }) },
  { attributes: metadata.attributes, supports, save: plainButton },
  { attributes: withoutFileId, supports, save: plainButton },
];

const name = 'core/file';

/**
 * The types that show a file instead of linking to it, and the attribute that holds its address.
 */
const shownFiles = [
  { blockName: 'core/audio', kind: 'audio', address: 'src' },
  { blockName: 'core/video', kind: 'video', address: 'src' },
  { blockName: 'core/image', kind: 'image', address: 'url' },
] as const;

const getNameInAddress = (url = '') => toNameHtml(getFilename(url) ?? '');

/** The text without its links: a file's name is written as a link, which can't hold others. */
function withoutLinks(html: string | undefined): string | undefined {
  if (!html?.includes('<')) return html;
  const root = parseHTML(html);
  for (const link of root.querySelectorAll('a')) link.replaceWith(...link.childNodes);
  return root.innerHTML;
}

/**
 * Whether a file is a picture, film or the like, as the site's record of it says. When the record
 * isn't there yet, asking for it loads it.
 */
function isOfKind(kind: string, { id }: Attributes): boolean {
  const media: MediaRecord | undefined = id && select('core')?.getMedia?.(id);
  return media?.mime_type?.includes(kind) ?? false;
}

const transforms: BlockTransforms<FileAttributes> = {
  from: [
    {
      type: 'files',
      // This comes after the types that can show the file.
      priority: 15,
      isMatch: (files) => files.length > 0,
      transform: (files) =>
        files.map((file) => {
          const href = createBlobURL(file);
          return createBlock(name, { href, textLinkHref: href, fileName: toNameHtml(file.name) });
        }),
    },
    ...shownFiles.map(
      ({ blockName, kind, address }): BlockTransform => ({
        type: 'block',
        blocks: [blockName],
        isMatch: isFile,
        transform: ({ [address]: href, caption, id, anchor }) => {
          const fileName =
            withoutLinks(caption) || (kind === 'image' ? getNameInAddress(href) : undefined);
          return createBlock(name, { href, textLinkHref: href, fileName, id, anchor });
        },
      }),
    ),
  ],
  to: shownFiles.map(
    ({ blockName, kind, address }): BlockTransform => ({
      type: 'block',
      blocks: [blockName],
      isMatch: (attributes) => isOfKind(kind, attributes),
      transform(attributes) {
        const { href, fileName: caption, id, anchor } = removeScriptsFromValues(attributes);
        return createBlock(blockName, { [address]: href, caption, id, anchor });
      },
    }),
  ),
};

/** The attributes that change when a file is picked. Hosts may know no title. */
export const getPickedFileAttributes = ({
  id,
  url,
  title,
}: MediaItem): Partial<FileAttributes> => ({
  id,
  href: url,
  textLinkHref: url,
  fileName: toNameHtml(title || safeDecodeURIComponent(getFilename(url ?? '') ?? '')),
});

export const file: BlockDefinition<FileAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'file',
    save,
    deprecated,
    transforms,
    files: {
      list: ({ id, href }) => [{ id, url: href }],
      replace: (_, { id, url }, { fileName }) => ({
        id,
        href: url,
        textLinkHref: url,
        fileName: url && fileName,
      }),
    },
    example: {
      attributes: {
        href: 'https://corvana.example/examples/harbour.mp3',
        get fileName() {
          return _x('Brandt_Ferry_Bells', 'Name of the file');
        },
      },
    },
  },
};
