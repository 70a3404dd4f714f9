import { createBlobURL } from '@/blocks';
import type { MediaUploadOptions, UploadedMedia, UploadFile } from '@/document';
import { requestMediaImport } from '@/host-bridge';

/** Puts files on the site, through the host. */
export function mediaUpload({ filesList, onFileChange, allowedTypes }: MediaUploadOptions): void {
  const isAllowed = (file: UploadFile) =>
    !('type' in file && file.type) ||
    !allowedTypes ||
    allowedTypes.some((type) => file.type.startsWith(type));
  let media: readonly UploadedMedia[] = Array.from(filesList)
    .filter(isAllowed)
    .map((file) => ({ url: 'uri' in file ? file.uri : createBlobURL(file) }));
  if (!media.length) return;
  onFileChange(media);
  for (const [index, { url }] of media.entries())
    requestMediaImport(url, (id, siteUrl) => {
      if (!siteUrl) return;
      media = media.with(index, { id, url: siteUrl });
      onFileChange(media);
    });
}
