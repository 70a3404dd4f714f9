import { __, _x } from '@/platform';
import { parseLength } from '@/styles';

export interface CSSUnit {
  /** As it is written in CSS. */
  readonly value: string;
  readonly label: string;
  /** Spoken. */
  readonly a11yLabel: string;
  /** The smallest change of a length in this unit. */
  readonly step: number;
  readonly default?: number;
}

/** Makes a unit. Its texts are translated when they are read: this module loads before the language is set. */
const unit = (value: string, step: number, label: () => string, a11yLabel = label): CSSUnit => ({
  value,
  step,
  get label() {
    return label();
  },
  get a11yLabel() {
    return a11yLabel();
  },
});

const toParent = 'Relative to parent font size (em)';
const toRoot = 'Relative to root font size (rem)';

export const ALL_CSS_UNITS: readonly CSSUnit[] = [
  unit('px', 1, () => __('Pixels (px)')),
  unit(
    '%',
    0.1,
    () => __('Percentage (%)'),
    () => __('Percent (%)'),
  ),
  unit(
    'em',
    0.01,
    () => __(toParent),
    () => _x('ems', toParent),
  ),
  unit(
    'rem',
    0.01,
    () => __(toRoot),
    () => _x('rems', toRoot),
  ),
  unit('vw', 0.1, () => __('Viewport width (vw)')),
  unit('vh', 0.1, () => __('Viewport height (vh)')),
  unit('vmin', 0.1, () => __('Viewport smallest dimension (vmin)')),
  unit('vmax', 0.1, () => __('Viewport largest dimension (vmax)')),
  unit('ch', 0.01, () => __('Width of the zero (0) character (ch)')),
  unit('ex', 0.01, () => __('x-height of the font (ex)')),
  unit('cm', 0.001, () => __('Centimeters (cm)')),
  unit('mm', 0.1, () => __('Millimeters (mm)')),
  unit('in', 0.001, () => __('Inches (in)')),
  unit('pc', 1, () => __('Picas (pc)')),
  unit('pt', 1, () => __('Points (pt)')),
];

export const CSS_UNITS = ALL_CSS_UNITS.slice(0, 6);

export const hasUnits = (units: unknown): units is readonly CSSUnit[] =>
  Array.isArray(units) && units.length > 0;

export type QuantityAndUnit = readonly [quantity: number | undefined, unit: string | undefined];

/** "12px" as 12 and "px". A unit that isn't allowed is none; with an empty list every unit is px. */
export function parseQuantityAndUnitFromRawValue(
  rawValue?: string | number | null,
  allowedUnits: readonly CSSUnit[] = ALL_CSS_UNITS,
): QuantityAndUnit {
  const text = String(rawValue ?? '').trim();
  const number = Number.parseFloat(text);
  const quantity = Number.isFinite(number) ? number : undefined;
  if (!hasUnits(allowedUnits)) return [quantity, 'px'];
  const unit = parseLength(text).unit.trimStart().toLowerCase();
  return [quantity, allowedUnits.find(({ value }) => value === unit)?.value];
}

/** For numbers whose unit stands in an attribute of its own. */
export const getParsedQuantityAndUnit = (
  rawValue?: string | number,
  fallbackUnit?: string,
  allowedUnits?: readonly CSSUnit[],
): QuantityAndUnit =>
  parseQuantityAndUnitFromRawValue(
    fallbackUnit ? `${rawValue ?? ''}${fallbackUnit}` : rawValue,
    allowedUnits,
  );

/** The units that are offered, with the present one first where it is none of them. */
export function getUnitsWithCurrentUnit(
  rawValue?: string | number,
  legacyUnit?: string,
  units: readonly CSSUnit[] | false = ALL_CSS_UNITS,
): readonly CSSUnit[] {
  const offered = units || [];
  const [, current] = getParsedQuantityAndUnit(rawValue, legacyUnit, ALL_CSS_UNITS);
  if (!current || offered.some(({ value }) => value === current)) return offered;
  return [...ALL_CSS_UNITS.filter(({ value }) => value === current), ...offered];
}

export const getAccessibleLabelForUnit = (unit?: string): string | undefined =>
  ALL_CSS_UNITS.find(({ value }) => value === unit)?.a11yLabel;

export const filterUnitsWithSettings = (
  allowedUnitValues: readonly string[] = [],
  availableUnits: readonly CSSUnit[] = [],
): readonly CSSUnit[] =>
  Array.isArray(availableUnits)
    ? availableUnits.filter(({ value }) => allowedUnitValues.includes(value))
    : [];

interface CustomUnitOptions {
  readonly units?: readonly CSSUnit[];
  /** Those that the theme allows. */
  readonly availableUnits?: readonly string[];
  readonly defaultValues?: Readonly<Record<string, string | number>>;
}

export function useCustomUnits(options: CustomUnitOptions): readonly CSSUnit[] {
  const { units = ALL_CSS_UNITS, availableUnits, defaultValues } = options;
  return filterUnitsWithSettings(availableUnits, units).map((unit) => {
    const given = defaultValues?.[unit.value];
    if (!given) return unit;
    const [quantity] = parseQuantityAndUnitFromRawValue(given);
    // Reading the texts here would fix them in one language; the new record only borrows them.
    return Object.create(unit, { default: { value: quantity, enumerable: true } }) as CSSUnit;
  });
}
