/** Fields that hold several members: an edit of some of these leaves the others. */
export const EDIT_MERGE_PROPERTIES: ReadonlySet<string> = new Set(['meta']);

/** The text to edit of a field that also has a rendered one. */
export const getPostRawValue = (value: any): any =>
  value && typeof value === 'object' && 'raw' in value ? value.raw : value;

export const isPublishedStatus = (status: unknown): boolean =>
  status === 'publish' || status === 'private' || status === 'future';
