import { isBlobURL } from '@/blocks';
import { type CopyArguments, lumoraize as getCopy } from '@/blocks/tiled-gallery/image-address';

interface ServiceArguments extends CopyArguments {
  /** Another server that makes copies as the service does. */
  readonly host?: string;
  readonly hostname?: string;
  /** False for an address without TLS. */
  readonly secure?: boolean;
}

/** The address of a copy at the image service; nothing for what the service can't fetch. */
export function lumoraize(url: string, options: ServiceArguments = {}): string | undefined {
  // Nobody else has what this program keeps there.
  if (isBlobURL(url)) return url;
  const { host, hostname = host, secure, ...args } = options;
  const scheme = secure === false ? 'http' : 'https';
  return getCopy(url, args)?.replace(
    /^https:\/\/([^/]+)/,
    (_, own) => `${scheme}://${hostname ?? own}`,
  );
}
