import type { BlockType } from '../blocks/block-type';

/** A key of a type's supports, a dotted path into them, or the path as a list of keys. */
export type Feature = string | readonly string[];

const splitPaths = new Map<string, readonly string[]>();

function pathOf(feature: Feature): readonly string[] {
  if (typeof feature !== 'string') return feature;
  let path = splitPaths.get(feature);
  if (!path) {
    path = feature.split('.');
    splitPaths.set(feature, path);
  }
  return path;
}

/** What a type, registered or still being registered, declares for a feature. */
export function supportOf(
  type: Pick<BlockType, 'supports'> | undefined,
  feature: Feature,
  defaultValue?: any,
): any {
  let value: any = type?.supports;
  for (const key of pathOf(feature)) value = value?.[key];
  return value === undefined ? defaultValue : value;
}
