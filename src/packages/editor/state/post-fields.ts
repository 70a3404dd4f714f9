/** The text that is edited, of a field that also has a rendered one. */
export const getPostRawValue = (value: any): any =>
  value && typeof value === 'object' && 'raw' in value ? value.raw : value;

export const isPublishedStatus = (status: unknown): boolean =>
  status === 'publish' || status === 'private' || status === 'future';
