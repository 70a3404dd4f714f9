import { isPlainObject, isString } from 'es-toolkit';
import { getAtPath, setImmutably } from '../record-path';

/** Where a theme has lists of presets, by origin. */
const listPaths = [
  'color.palette',
  'color.gradients',
  'color.duotone',
  'shadow.presets',
  'typography.fontSizes',
  'typography.fontFamilies',
  'spacing.spacingSizes',
];

const isPreset = (entry: unknown) => isPlainObject(entry) && isString(entry.slug);

/**
 * A theme's settings without what is no preset in their lists: themes come from outside. The identical
 * record where there is no such thing.
 */
export function keepUsablePresets<Settings extends object>(settings: Settings): Settings {
  let kept = settings;
  for (const path of listPaths)
    for (const [origin, list] of Object.entries(getAtPath(settings, path) ?? {}))
      if (Array.isArray(list) && !list.every(isPreset))
        kept = setImmutably(kept, [...path.split('.'), origin], list.filter(isPreset));
  for (const [name, own] of Object.entries<any>(getAtPath(settings, 'blocks') ?? {})) {
    const usable = keepUsablePresets(own ?? {});
    if (usable !== own) kept = setImmutably(kept, ['blocks', name], usable);
  }
  return kept;
}
