import { pasteHandler } from '@/content';

interface SizedFile {
  readonly url?: string;
  readonly source_url?: string;
}
type Sizes = Readonly<Record<string, SizedFile | undefined>>;

interface MediaFile {
  readonly id?: number;
  /** Address of the page that shows the file alone. */
  readonly link?: string;
  readonly sizes?: Sizes;
  readonly media_details?: {
    /** In pixels. */
    readonly width?: number;
    readonly height?: number;
    readonly sizes?: Sizes;
  };
  readonly media_type?: string;
}

/** A file as the host's picker, camera and image editor hand it over. */
export interface MediaItem extends MediaFile {
  /** An address on the phone ("file:") until the host has uploaded the file. */
  readonly url?: string;
  readonly type?: string;
  readonly title?: string;
  readonly description?: string;
  readonly alt?: string;
  readonly caption?: string;
  /** What else the host knows of it, such as the id that a film has at a video service. */
  readonly metadata?: Readonly<Record<string, unknown>>;
}

/** A file of the site's media library. */
export interface MediaRecord extends MediaFile {
  /** Address of the file as it was uploaded. */
  readonly source_url?: string;
  readonly mime_type?: string;
  readonly alt_text?: string;
  readonly caption?: { readonly raw?: string };
}

const elsewhere = /^(?:https?|ftps?|data|blob):/i;

/**
 * Whether a file is still the phone's, which counts its files by itself: its seventh isn't the site's.
 * Phones have many kinds of addresses for their files.
 */
export const isOnPhone = (url: string | undefined): url is string =>
  /^[a-z][a-z\d+.-]*:/i.test(url ?? '') && !elsewhere.test(url!);

type File = Pick<MediaItem, 'id' | 'url'>;

export const isSameFile = (one: File, other: File): boolean =>
  one.url && one.url === other.url
    ? true
    : Boolean(one.id) && one.id === other.id && isOnPhone(one.url) === isOnPhone(other.url);

/**
 * A caption of the media library as a post can keep it. Others may have written it, so it is taken
 * over like a text that was pasted.
 */
export const readCaption = (caption: string | undefined): string | undefined =>
  caption && (pasteHandler({ HTML: caption, mode: 'INLINE' }) as string);

/** The address of a picture in one of the site's sizes. */
export const findSizeURL = (file: MediaFile | undefined, sizeSlug = ''): string | undefined =>
  file?.sizes?.[sizeSlug]?.url || file?.media_details?.sizes?.[sizeSlug]?.source_url || undefined;

/**
 * Makes an address fit for `url(…)`, which posts write without quotes: a bracket, quote or blank
 * would end it. An address that is stored already stays as it is.
 */
export const toCssAddress = (url: string): string =>
  url
    .replace(/["\\\s]/g, encodeURIComponent)
    .replace(/['()]/g, (character) => `%${character.charCodeAt(0).toString(16)}`);

const markup = /[<>]|&(?!#\d+;|#x[\da-f]+;|[a-z][a-z\d]*;)/gi;
const references: Readonly<Record<string, string>> = { '<': '&lt;', '>': '&gt;', '&': '&amp;' };

/**
 * Turns the name of a file into rich text. Character references stay, as names from addresses may
 * hold some.
 */
export const toNameHtml = (name: string): string =>
  name.replace(markup, (character) => references[character]);
