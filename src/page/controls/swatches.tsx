import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import { __ } from '@/platform';
import { Button } from './button';

export interface Swatch<Value> {
  readonly name: string;
  readonly value: Value;
  /** CSS that draws it. */
  readonly background: string;
}

export interface SwatchGroup<Value> {
  /** Absent where there is only one. */
  readonly name?: string;
  readonly swatches: readonly Swatch<Value>[];
}

type PresetKind = 'color' | 'gradient';

/** Themes come from outside: a preset may lack its value, or be none. */
type ThemePreset = ({ readonly name?: string } & { readonly [Kind in PresetKind]?: string }) | null;

type ThemePresets = { readonly name?: string } & {
  readonly [Kind in PresetKind as `${Kind}s`]?: readonly ThemePreset[];
};

/** The colours or gradients of a theme, which may come in groups. */
export function getSwatchGroups(
  kind: PresetKind,
  entries: readonly (ThemePreset | ThemePresets)[] = [],
): readonly SwatchGroup<string>[] {
  const list = `${kind}s` as const;
  const isGrouped = entries.some((entry) => entry && list in entry);
  const groups = (isGrouped ? entries : [{ [list]: entries }]) as readonly ThemePresets[];
  return groups.map(({ name, [list]: presets = [] }) => ({
    name,
    swatches: presets.flatMap((preset) => {
      const value = preset?.[kind];
      return value ? { name: preset?.name || value, value, background: value } : [];
    }),
  }));
}

export interface SwatchChoiceProps<Value> {
  /** The swatch that is marked. */
  readonly value?: Value;
  /** Gets nothing when the value is taken away. */
  readonly onChange: (value?: Value) => void;
  /** Whether the value can be taken away, also by pressing the marked swatch again. */
  readonly clearable?: boolean;
  readonly headingLevel?: number;
}

interface SwatchesProps<Value> extends SwatchChoiceProps<Value> {
  readonly groups: readonly SwatchGroup<Value>[];
}

/** Rows of presets to choose one from by its look. */
export function Swatches<Value>(props: SwatchesProps<Value>) {
  const { groups, value, onChange, clearable = true, headingLevel = 3 } = props;
  const Heading = `h${headingLevel}` as 'h3';
  return groups.map(({ name, swatches }) => (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for what is filled in
    <div key={name ?? ''} aria-label={name} role="group">
      {name && <Heading className="page-label">{name}</Heading>}
      <div className="page-swatches">
        {swatches.map((swatch, index) => {
          const isChosen = value !== undefined && swatch.value === value;
          return (
            <Button
              // Themes may have two presets of one name or value.
              // biome-ignore lint/suspicious/noArrayIndexKey: they never move
              key={index}
              aria-pressed={isChosen}
              className="page-swatch"
              label={swatch.name}
              onClick={() => onChange(isChosen && clearable ? undefined : swatch.value)}
              style={{ background: swatch.background }}
            />
          );
        })}
      </div>
    </div>
  ));
}

interface PresetPickerProps extends SwatchesProps<string> {
  /** For a value of one's own. */
  readonly children?: ReactNode;
}

/** What a theme has to choose from, something else, and a button that takes the choice away. */
export const PresetPicker = ({ children, ...choice }: PresetPickerProps) => (
  <div className="page-control page-rows">
    <Swatches {...choice} />
    {children}
    {choice.clearable !== false && (
      <Button disabled={!choice.value} onClick={() => choice.onChange()} variant="link">
        {__('Clear')}
      </Button>
    )}
  </div>
);

interface ColorIndicatorProps {
  readonly colorValue?: string;
  readonly className?: string;
}

/** Shows a colour, a gradient or, without a value, that there is none. */
export const ColorIndicator = ({ colorValue, className }: ColorIndicatorProps) => (
  <span className={clsx('page-indicator', className)} style={{ background: colorValue }} />
);
