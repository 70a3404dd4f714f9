import { colord, extend } from 'colord';
import names from 'colord/plugins/names';
import type { DuotonePreset, ThemeFeatures } from '@/document';
import { renderToString } from '@/platform';

extend([names]);

/** For each channel the values of all colours, from 0 to 1. */
export function getValuesFromColors(colors: readonly string[] = []) {
  const parsed = colors.map((color) => colord(color).toRgb());
  return {
    r: parsed.map(({ r }) => r / 255),
    g: parsed.map(({ g }) => g / 255),
    b: parsed.map(({ b }) => b / 255),
    a: parsed.map(({ a }) => a),
  };
}

/** Turns every channel, the opacity too, into the brightness. */
const TO_BRIGHTNESS = ` ${'.299 .587 .114 0 0 '.repeat(4)}`;

interface DuotoneFilterProps {
  readonly id: string;
  /** From the shadows to the lights. */
  readonly colors: readonly string[];
}

/** A drawing that shows nothing and holds a filter for pictures. */
export function DuotoneFilter({ id, colors }: DuotoneFilterProps) {
  const { r, g, b, a } = getValuesFromColors(colors);
  return (
    <svg
      xmlnsXlink="http://www.w3.org/1999/xlink"
      viewBox="0 0 0 0"
      width="0"
      height="0"
      focusable="false"
      role="none"
      style={{ visibility: 'hidden', position: 'absolute', left: '-9999px', overflow: 'hidden' }}
    >
      <defs>
        <filter id={id}>
          <feColorMatrix colorInterpolationFilters="sRGB" type="matrix" values={TO_BRIGHTNESS} />
          <feComponentTransfer colorInterpolationFilters="sRGB">
            <feFuncR type="table" tableValues={r.join(' ')} />
            <feFuncG type="table" tableValues={g.join(' ')} />
            <feFuncB type="table" tableValues={b.join(' ')} />
            <feFuncA type="table" tableValues={a.join(' ')} />
          </feComponentTransfer>
          <feComposite in2="SourceGraphic" operator="in" />
        </filter>
      </defs>
    </svg>
  );
}

/** The filter of a preset, under the id by which its custom property names it. */
export const PresetDuotoneFilter = ({ preset }: { readonly preset: DuotonePreset }) => (
  <DuotoneFilter id={`qz-duotone-${preset.slug}`} colors={preset.colors} />
);

/** The markup of the filters for platform's and theme's presets; people's own have none. */
export const presetDuotoneFilterMarkup = ({ color }: ThemeFeatures = {}): string =>
  [color?.duotone?.default, color?.duotone?.theme]
    .flatMap((presets) => presets ?? [])
    .map((preset) => renderToString(<PresetDuotoneFilter preset={preset} />))
    .join('');
