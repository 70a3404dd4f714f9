import { parseQuantityAndUnitFromRawValue, useCustomUnits } from '@/controls';
import { useSetting } from '@/document';
import { Fieldset } from '@/page/controls';
import { __ } from '@/platform';
import { LengthSlider, type Reach } from '../length-slider';

const reach: Reach = {
  px: [1000, 1],
  '%': [100, 1],
  vw: [100, 1],
  vh: [100, 1],
  em: [50, 0.1],
  rem: [50, 0.1],
  other: [100, 0.1],
};

const isRelative = (unit: string) => unit === 'em' || unit === 'rem';

/** About the same height in another unit; nothing where the number can stay. */
export function convertHeight(height: string | undefined, unit: string): string | undefined {
  const [quantity, former = ''] = parseQuantityAndUnitFromRawValue(height);
  if (quantity === undefined) return undefined;
  if (former === 'px' && isRelative(unit)) return `${(quantity / 16).toFixed(2)}${unit}`;
  if (isRelative(former) && unit === 'px') return `${Math.round(quantity * 16)}px`;
  return ['vh', 'vw', '%'].includes(unit) && quantity > 100 ? `100${unit}` : undefined;
}

export interface HeightControlProps {
  readonly label?: string;
  readonly value?: string;
  readonly onChange: (height?: string) => void;
}

export function HeightControl({ label = __('Height'), value, onChange }: HeightControlProps) {
  const units = useCustomUnits({
    availableUnits: useSetting('spacing.units') || ['%', 'px', 'em', 'rem', 'vh', 'vw'],
  });
  return (
    <Fieldset className="block-editor-height-control" label={label}>
      <LengthSlider
        hideLabelFromVision
        label={label}
        min={0}
        onChange={onChange}
        onUnitChange={(unit) => {
          const converted = convertHeight(value, unit);
          if (converted) onChange(converted);
        }}
        reach={reach}
        sliderLabel={label}
        units={units}
        value={value}
      />
    </Fieldset>
  );
}
