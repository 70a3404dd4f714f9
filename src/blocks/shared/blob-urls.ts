const files = new Map<string, Blob>();

/** An address for a file that only the editor has so far. It works until it is revoked. */
export function createBlobURL(file: Blob): string {
  const url = URL.createObjectURL(file);
  files.set(url, file);
  return url;
}

export const getBlobByURL = (url: string): Blob | undefined => files.get(url);

/** The kind of media behind an address: "image" for "image/png". */
export const getBlobTypeByURL = (url: string): string | undefined =>
  getBlobByURL(url)?.type.split('/')[0];

export const isBlobURL = (url: unknown): boolean =>
  typeof url === 'string' && url.startsWith('blob:');

export function revokeBlobURL(url: string): void {
  if (files.delete(url)) URL.revokeObjectURL(url);
}
