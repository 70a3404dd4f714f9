interface SizedFile {
  readonly url?: string;
  readonly source_url?: string;
}
type Sizes = Readonly<Record<string, SizedFile | undefined>>;

interface MediaFile {
  readonly id?: number;
  /** The page that shows the file alone. */
  readonly link?: string;
  readonly sizes?: Sizes;
  readonly media_details?: { readonly sizes?: Sizes };
  readonly media_type?: string;
}

/** What the host's picker, camera and image editor hand over. */
export interface MediaItem extends MediaFile {
  /** Of the scheme "file:" until the host has uploaded it. */
  readonly url?: string;
  readonly type?: string;
  readonly title?: string;
  readonly alt?: string;
  readonly caption?: string;
}

/** A file of the site's media library. */
export interface MediaRecord extends MediaFile {
  /** The file as it was uploaded. */
  readonly source_url?: string;
  readonly mime_type?: string;
  readonly alt_text?: string;
  readonly caption?: { readonly raw?: string };
}

/** The address of a picture in one of the site's sizes. */
export const findSizeURL = (file: MediaFile | undefined, sizeSlug = ''): string | undefined =>
  file?.sizes?.[sizeSlug]?.url || file?.media_details?.sizes?.[sizeSlug]?.source_url || undefined;
