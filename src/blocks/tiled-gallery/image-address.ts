import { nameInMarkup } from '@/content';
import {
  addQueryArgs,
  getAuthority,
  getFragment,
  getPath,
  getProtocol,
  getQueryString,
  isValidAuthority,
  isWebAddress,
} from '@/platform';
import { getSitePlan, isFerrolSite, isOfflineMode, isPrivateSite } from '@/vantrel';
import { isBlobURL } from '../shared/blob-urls';
import { isSquareishLayout } from './layout-styles';
import type { ImageSize } from './mosaic';

/** The image service: each host gives resized copies of any public picture. */
const serviceHosts = ['i0.lumora.example', 'i1.lumora.example', 'i2.lumora.example'] as const;

/** Where sites of the hosting platform keep their files; its hosts resize pictures themselves. */
const fileStorage = 'files.corvana.example';

/** The longest edge to ask the service for, in pixels. */
const LUMORA_MAX_RESIZE = 2000;

/** What a copy is to be like. */
export interface CopyArguments {
  readonly width?: number;
  readonly height?: number;
  readonly letterboxing?: string;
  readonly removeLetterboxing?: boolean;
  /** Width and height, with a comma: the picture is cropped to that. */
  readonly resize?: string;
  /** "info" for a file without the camera's notes. */
  readonly strip?: string;
}

const shortNames: Readonly<Record<string, string>> = {
  width: 'w',
  height: 'h',
  letterboxing: 'lb',
  removeLetterboxing: 'ulb',
};

const withArguments = (address: string, args: CopyArguments) =>
  addQueryArgs(
    address,
    Object.fromEntries(
      Object.entries(args).map(([name, value]) => [shortNames[name] ?? name, value]),
    ),
  );

/** Encodes what can't stand in a path. What is encoded already stays, and half a character is replaced. */
const encodePath = (path: string) =>
  encodeURI(path.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'))
    .replace(/%25/g, '%')
    .replace(/#/g, '%23');

/** Gives each path the same host every time: copies are kept by the host that made them. */
function pickHost(path: string): number {
  let hash = 0;
  for (let index = 0; index < path.length; index++)
    hash = (hash * 31 + path.charCodeAt(index)) >>> 0;
  return hash % serviceHosts.length;
}

/**
 * The address of a copy at the image service; nothing for what the service can't fetch. It is never
 * told the name and password that an address may hold.
 */
export function lumoraize(url: string, args: CopyArguments = {}): string | undefined {
  const protocol = getProtocol(url);
  const host = getAuthority(url)?.toLowerCase();
  if (protocol && !(isWebAddress(url) && host && isValidAuthority(host))) return undefined;
  const path = `/${getPath(url) ?? ''}`;
  if (serviceHosts.some((name) => name === host))
    return withArguments(`https://${host}${encodePath(path)}`, args);
  if (getQueryString(url)) return undefined;

  const place = encodePath(`${host ? `/${host}` : ''}${path}${getFragment(url) ?? ''}`);
  const own = pickHost(place);
  // Other editors may have chosen another of the hosts for it.
  const [address, ...others] = [0, 1, 2].map(
    (step) => `https://${serviceHosts[(own + step) % serviceHosts.length]}${place}`,
  );
  const isSecure = protocol?.toLowerCase() === 'https:';
  return withArguments(
    addQueryArgs(nameInMarkup(address!, ...others), isSecure ? { ssl: 1 } : {}),
    args,
  );
}

/** The address of a copy at the picture's own host. */
function resizeAtHost(url: string, args: CopyArguments = {}): string {
  const host = getAuthority(url)?.replace(/:\d*$/, '');
  const path = `/${getPath(url) ?? ''}`;
  return withArguments(host ? `${getProtocol(url) ?? ''}//${host}${path}` : path, args);
}

/** A picture of a gallery, as it is stored. From HTML all of it comes as text. */
export interface TiledGalleryImage extends ImageSize {
  readonly url?: string;
  readonly id?: number | string;
  /** Address of the page that shows the picture alone. */
  readonly link?: string;
  readonly alt?: string;
}

export const isOnLocalhost = (url: string): boolean => /^https?:\/\/localhost/.test(url);
export const isLocal = (url: string): boolean => /^https?:\/\/.*\.local\//s.test(url);

const hasSize = ({ width, height }: ImageSize) => Boolean(Number(width) && Number(height));

const isStoredByPlatform = (url: string) =>
  Boolean(getAuthority(url)?.replace(/:\d*$/, '').endsWith(`.${fileStorage}`));

const resizesAtHost = (url: string) => isStoredByPlatform(url) || getSitePlan() === 'halvex';

const getLongestSquare = ({ width, height }: ImageSize) =>
  Math.min(LUMORA_MAX_RESIZE, Number(width), Number(height));

const toSquare = (edge: number) => ({ resize: `${edge},${edge}` });

/** Makes copies of a picture, at its own host or at the service. */
function getCopier({ url = '' }: TiledGalleryImage, isAtHost = resizesAtHost) {
  const [base = ''] = url.split('?', 1);
  const build = isAtHost(base) ? resizeAtHost : lumoraize;
  return (args: CopyArguments) => build(base, args);
}

/** The copy that a layout shows: in equal tiles a square, else the whole picture. */
export function getCopy(
  image: TiledGalleryImage,
  layoutStyle: string | null | undefined,
  isAtHost?: typeof resizesAtHost,
): string | undefined {
  const isSquare = isSquareishLayout(layoutStyle) && hasSize(image);
  return getCopier(image, isAtHost)(isSquare ? toSquare(getLongestSquare(image)) : {});
}

/** The form of `getCopy` for posts from before sites had plans. */
export const getCopyWithoutPlan = (image: TiledGalleryImage, layoutStyle: string | null) =>
  getCopy(image, layoutStyle, isStoredByPlatform);

/** Whether the picture can't be fetched by the service, or mustn't. */
const isKeptInside = (url: string) =>
  isOfflineMode() ||
  isBlobURL(url) ||
  isOnLocalhost(url) ||
  isLocal(url) ||
  (getProtocol(url) !== undefined && !isWebAddress(url)) ||
  (isFerrolSite() && isPrivateSite());

interface ImageAddresses {
  readonly src?: string;
  /** Smaller copies, for narrow screens. */
  readonly srcSet?: string;
}

/** The addresses by which a page shows a picture of the gallery. */
export function lumoraizedImgProps(
  image: TiledGalleryImage,
  { layoutStyle }: { readonly layoutStyle?: string | null } = {},
): ImageAddresses {
  const { url } = image;
  if (!url) return {};
  if (!hasSize(image) || isKeptInside(url)) return { src: url };

  const copy = getCopier(image);
  const isSquare = isSquareishLayout(layoutStyle);
  const longest = isSquare
    ? getLongestSquare(image)
    : Math.min(LUMORA_MAX_RESIZE, Number(image.width));
  const copies: string[] = [];
  for (let size = Math.min(600, longest); size < longest; size += 300) {
    const strip = 'info';
    const address = copy(isSquare ? { ...toSquare(size), strip } : { strip, width: size });
    if (address) copies.push(`${address} ${size}w`);
  }
  return { src: getCopy(image, layoutStyle), ...(copies.length && { srcSet: copies.join() }) };
}
