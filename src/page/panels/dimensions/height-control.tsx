import { useCustomUnits } from '@/controls';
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
        reach={reach}
        sliderLabel={label}
        units={units}
        value={value}
      />
    </Fieldset>
  );
}
