import {
  type BlockStyleSettings,
  getColorsPerOrigin,
  getGradientsPerOrigin,
  getValueFromVariable,
  type PaletteSettings,
} from '@/styles';

/**
 * The value that a reference to a preset stands for; any other text as it is. Posts may hold anything:
 * what is no text is no colour.
 */
export function decodePreset(settings: BlockStyleSettings, value: unknown): string | undefined {
  const found = getValueFromVariable({ settings: settings as PaletteSettings }, '', value);
  return typeof found === 'string' ? found : undefined;
}

/** The slugs of the presets with that value, in the order in which they are shown. */
function findSlugs(settings: BlockStyleSettings, kind: 'color' | 'gradient', value: string) {
  const presets = settings as PaletteSettings;
  const offered =
    kind === 'color'
      ? getColorsPerOrigin(presets)
          .flatMap(({ colors }) => colors)
          .filter(({ color }) => color === value)
      : getGradientsPerOrigin(presets)
          .flatMap(({ gradients }) => gradients)
          .filter(({ gradient }) => gradient === value);
  return offered.map(({ slug }) => slug);
}

/**
 * The reference to the first preset of that value, or the value when there is none. One that another
 * preset of the same slug hides doesn't count: its reference would stand for another value.
 */
export const encodePreset = (
  settings: BlockStyleSettings,
  kind: 'color' | 'gradient',
  value: string | undefined,
): string | undefined =>
  value &&
  (findSlugs(settings, kind, value)
    .map((slug) => `var:preset|${kind}|${slug}`)
    .find((reference) => decodePreset(settings, reference) === value) ??
    value);
