import { getAtPath } from '@/document';
import type { GlobalStylesConfig, SettingsTree } from './configuration';
import { getPresetVariable } from './preset-names';
import { PRESET_METADATA, STYLE_PATH_TO_CSS_VAR_INFIX } from './presets';

const CSS_FORM = /^var\(--qz--(.*)\)$/s;

/** "var:preset|color|primary" as CSS: "var(--qz--preset--color--primary)". Other values stay. */
export function expandVarShorthand<Value>(value: Value): Value | string {
  if (typeof value !== 'string' || !value.startsWith('var:')) return value;
  const parts = value.slice(4).split('|');
  const [origin, kind, slug] = parts;
  if (origin === 'preset' && slug && parts.length === 3) return getPresetVariable(kind, slug);
  return `var(--qz--${parts.join('--')})`;
}

/** Both written forms of a reference, taken apart; nothing for a plain value. */
function referenceParts(text: string): readonly string[] | undefined {
  if (text.startsWith('var:')) return text.slice(4).split('|');
  return CSS_FORM.exec(text)?.[1].split('--');
}

/** The user's preset hides the theme's of the same slug, the theme's hides the platform's. */
const LOOKUP_ORDER = ['custom', 'theme', 'default'] as const;

function findPreset(
  settings: SettingsTree | undefined,
  blockName: string | undefined,
  path: readonly string[],
  member: string,
  wanted: unknown,
): any {
  for (const tree of [settings?.blocks?.[blockName || ''], settings]) {
    const byOrigin = getAtPath(tree, path);
    for (const origin of LOOKUP_ORDER) {
      const list: readonly any[] | undefined = byOrigin?.[origin];
      const found = Array.isArray(list) && list.find((preset) => preset[member] === wanted);
      if (!found) continue;
      if (member === 'slug') return found;
      const shown = findPreset(settings, blockName, path, 'slug', found.slug);
      return shown?.[member] === found[member] ? found : undefined;
    }
  }
  return undefined;
}

/**
 * What a preset, custom or record reference names, followed to its end; any other value as it is.
 * A reference that names nothing, or leads back to itself, comes back as it was given.
 */
export function getValueFromVariable(
  config: GlobalStylesConfig,
  blockName: string | undefined,
  variable: any,
): any {
  let text = variable;
  if (typeof variable?.ref === 'string' && variable.ref) {
    text = getAtPath(config, variable.ref);
    if (!text || text.ref) return text;
  }
  return follow(config, blockName, text, new Set());
}

function follow(
  config: GlobalStylesConfig,
  blockName: string | undefined,
  value: any,
  seen: Set<string>,
): any {
  const parts = typeof value === 'string' ? referenceParts(value) : undefined;
  if (!parts) return value;
  const [first] = seen;
  if (seen.has(value)) return first;
  seen.add(value);

  const { settings } = config;
  const [kind, ...rest] = parts;
  let target: any;
  if (kind === 'preset') {
    const preset = PRESET_METADATA.find(({ cssVarInfix }) => cssVarInfix === rest[0]);
    target =
      preset && findPreset(settings, blockName, preset.path, 'slug', rest[1])?.[preset.valueKey];
  } else if (kind === 'custom')
    target =
      getAtPath(settings?.blocks?.[blockName || '']?.custom, rest) ??
      getAtPath(settings?.custom, rest);
  return target ? follow(config, blockName, target, seen) : value;
}

/** The reference to the preset that holds the value, or the value when none does. */
export function getPresetVariableFromValue(
  settings: SettingsTree | undefined,
  blockName: string | undefined,
  stylePath: string,
  value: any,
): any {
  const infix = STYLE_PATH_TO_CSS_VAR_INFIX[stylePath];
  const kind = value && infix && PRESET_METADATA.find(({ cssVarInfix }) => cssVarInfix === infix);
  const preset = kind && findPreset(settings, blockName, kind.path, kind.valueKey, value);
  return preset ? `var:preset|${infix}|${preset.slug}` : value;
}
