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

interface SwatchesProps<Value> {
  readonly groups: readonly SwatchGroup<Value>[];
  /** The swatch that is marked. */
  readonly value?: Value;
  readonly onChange: (value?: Value) => void;
  /** Pressing the marked one again takes it away. */
  readonly clearable?: boolean;
  readonly headingLevel?: number;
}

/** Rows of presets to choose one from by its look. */
export function Swatches<Value>(props: SwatchesProps<Value>) {
  const { groups, value, onChange, clearable = true, headingLevel = 3 } = props;
  const Heading = `h${headingLevel}` as 'h3';
  return groups.map(({ name, swatches }) => (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for what is filled in
    <div key={name ?? ''} aria-label={name} className="page-palette" role="group">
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

/** Shows a colour, a gradient or, without a value, that there is none. */
export const ColorIndicator = ({ colorValue }: { readonly colorValue?: string }) => (
  <span className="page-indicator" style={{ background: colorValue }} />
);
