import { decodeHTML } from 'entities/decode';

/** Decodes character references once and leaves markup as it is; anything but a text comes back. */
export function decodeEntities<T>(value: T): T | string {
  return typeof value === 'string' && value.includes('&') ? decodeHTML(value) : value;
}
