import { createBlobURL } from '@/blocks';
import type { MediaUploadOptions, UploadedMedia, UploadFile } from '@/document';
import { requestMediaImport } from '@/host-bridge';
import { noticesStore } from '@/notices';
import { __, dispatch } from '@/platform';

/** Puts files on the site, through the host. */
export function mediaUpload(options: MediaUploadOptions): void {
  const { filesList, onFileChange, onFailure, allowedTypes } = options;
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
      if (!siteUrl) {
        dispatch(noticesStore).createErrorNotice(__('Failed to insert media.'));
        return onFailure?.(index);
      }
      media = media.with(index, { id, url: siteUrl });
      onFileChange(media);
    });
}
