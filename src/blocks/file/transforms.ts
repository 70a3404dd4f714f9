import { type Attributes, type BlockTransform, type BlockTransforms, createBlock } from '@/content';
import { getFilename, parseHTML, select } from '@/platform';
import { createBlobURL } from '../shared/blob-urls';
import type { MediaRecord } from '../shared/media-record';
import { toNameHtml } from '../shared/plain-name';
import { isFile } from '../video/is-file';

const name = 'core/file';

/** The blocks that show a file instead of linking to it, and where they keep its address. */
const shownFiles = [
  { blockName: 'core/audio', kind: 'audio', address: 'src' },
  { blockName: 'core/video', kind: 'video', address: 'src' },
  { blockName: 'core/image', kind: 'image', address: 'url' },
] as const;

const getNameInAddress = (url = '') => toNameHtml(getFilename(url) ?? '');

/** The name of a file is a link itself, and a link can't hold others. */
function withoutLinks(html: string | undefined): string | undefined {
  if (!html?.includes('<')) return html;
  const root = parseHTML(html);
  for (const link of root.querySelectorAll('a')) link.replaceWith(...link.childNodes);
  return root.innerHTML;
}

/** Asking for a record that isn't there yet starts its loading. */
function isOfKind(kind: string, { id }: Attributes): boolean {
  const media: MediaRecord | undefined = id && select('core')?.getMedia?.(id);
  return media?.mime_type?.includes(kind) ?? false;
}

export const transforms: BlockTransforms = {
  from: [
    {
      type: 'files',
      // After all blocks that show the file.
      priority: 15,
      isMatch: (files: readonly File[]) => files.length > 0,
      transform: (files: readonly File[]) =>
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
        transform: ({ [address]: href, caption, id, anchor }: Attributes) => {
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
      isMatch: (attributes: Attributes) => isOfKind(kind, attributes),
      transform: ({ href, fileName: caption, id, anchor }: Attributes) =>
        createBlock(blockName, { [address]: href, caption, id, anchor }),
    }),
  ),
};
