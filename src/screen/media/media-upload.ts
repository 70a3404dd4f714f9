import { createBlobURL } from '@/blocks';
import { requestMediaImport } from '@/host-bridge';

/** A file of the phone, which has an address there, or of a page. */
type UploadFile = Blob | { readonly uri: string };

interface UploadedMedia {
  /** The site's; absent until the file is there. */
  readonly id?: number | string;
  readonly url: string;
}

interface MediaUploadOptions {
  readonly filesList: ArrayLike<UploadFile>;
  /** Called at once, and again whenever a file has arrived on the site. */
  readonly onFileChange: (media: readonly UploadedMedia[]) => void;
  /** "image", "video" …; any when absent. Files that don't tell their type pass. */
  readonly allowedTypes?: readonly string[];
}

/** Has the host put files on the site. */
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
