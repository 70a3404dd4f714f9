import { useId } from 'react';
import { useCustomUnits } from '@/controls';
import { useSetting } from '@/document';
import { CustomSelectControl, RangeControl } from '@/page/controls';
import { __ } from '@/platform';
import { LengthSlider, type Reach } from '../length-slider';
import type { ShownSpacing, SpacingOption } from './spacing-options';

interface FieldProps {
  /** Spoken. */
  readonly label: string;
  readonly shown: ShownSpacing;
  readonly onChange: (value?: string) => void;
}

interface PresetFieldProps extends FieldProps {
  readonly options: readonly SpacingOption[];
}

/** A few spaces, from none to the widest. */
export function SpacingSlider({ label, shown, onChange, options }: PresetFieldProps) {
  const marks = useId();
  return (
    <>
      <RangeControl
        className="components-spacing-sizes-control__range-control"
        hideLabelFromVision
        label={label}
        list={marks}
        max={options.length - 1}
        min={0}
        onChange={(position) => onChange(options[position].value)}
        title={shown.name ?? ''}
        value={shown.name ? shown.position : undefined}
        valueText={shown.name ?? __('Default')}
      />
      <datalist id={marks}>
        {options.map(({ slug }, position) => (
          <option key={slug} value={position} />
        ))}
      </datalist>
    </>
  );
}

/** Many spaces. */
export function SpacingList({ label, shown, onChange, options }: PresetFieldProps) {
  const entries = options.map(({ name, slug, value }, position) => ({
    key: String(position),
    name: name ?? slug,
    value,
  }));
  // What is there, though it can't be chosen.
  const other = { key: 'custom', name: shown.name ?? '', value: undefined };
  const isOther = shown.name !== undefined && Number.isNaN(shown.position);
  return (
    <CustomSelectControl
      className="components-spacing-sizes-control__custom-select-control"
      hideLabelFromVision
      label={label}
      onChange={(entry) => entry !== other && onChange(entry.value)}
      options={isOther ? [...entries, other] : entries}
      value={isOther ? other : entries[shown.position]}
    />
  );
}

const reach: Reach = {
  px: [300, 1],
  '%': [100, 1],
  vw: [100, 1],
  vh: [100, 1],
  other: [10, 0.1],
};

interface CustomSpacingProps extends FieldProps {
  readonly isMixed: boolean;
  readonly min?: number;
}

/** A space of one's own. */
export const CustomSpacing = ({ label, shown, onChange, isMixed, min }: CustomSpacingProps) => (
  <LengthSlider
    className="components-spacing-sizes-control__custom-value-input"
    disableUnits={isMixed}
    hideLabelFromVision
    label={label}
    min={min}
    onChange={onChange}
    placeholder={isMixed ? __('Mixed') : undefined}
    reach={reach}
    sliderClassName="components-spacing-sizes-control__custom-value-range"
    sliderLabel={label}
    units={useCustomUnits({ availableUnits: useSetting('spacing.units') || ['px', 'em', 'rem'] })}
    value={shown.length}
  />
);
