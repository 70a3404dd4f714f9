import type { RecordKey } from './record';

/**
 * The REST path of one record; that of the whole collection without a key. Keys come from posts
 * too, so none may lead to another path: the slashes of a theme's or a plug-in's key stay.
 */
export function recordPath(baseURL: string, key: RecordKey | null): string {
  if (!key) return baseURL;
  const pieces = String(key).split('/');
  if (pieces.some((piece) => piece === '.' || piece === '..'))
    throw new Error(`"${key}" is not the key of a record.`);
  return `${baseURL}/${pieces.map(encodeURIComponent).join('/')}`;
}
