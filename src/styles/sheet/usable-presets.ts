import { isPlainObject, isString, mapValues } from 'es-toolkit';
import { getAtPath, setImmutably } from '@/document';
import { PRESET_METADATA } from '@/styles';

const isPreset = (entry: unknown) => isPlainObject(entry) && isString(entry.slug);

/** A theme's settings without what is no preset in their lists: themes come from outside. */
export const keepUsablePresets = <Settings extends object>(settings: Settings): Settings =>
  PRESET_METADATA.reduce((kept, { path }) => {
    const byOrigin = getAtPath(kept, path);
    if (!isPlainObject(byOrigin)) return kept;
    const lists = mapValues(byOrigin, (list) =>
      Array.isArray(list) ? list.filter(isPreset) : list,
    );
    return setImmutably(kept, [...path], lists);
  }, settings);
