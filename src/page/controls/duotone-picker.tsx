import type { ColorObject, DuotonePreset } from '@/document';
import { __ } from '@/platform';
import { Button } from './button';
import { ColorDropdown } from './color-palette';
import { Flex } from './flex';
import { type Swatch, Swatches } from './swatches';

/** The colours for what is dark and what is light in a picture; "unset" keeps the picture as it is. */
export type Duotone = readonly string[] | 'unset';

export interface DuotonePickerProps {
  readonly duotonePalette?: readonly DuotonePreset[];
  readonly colorPalette?: readonly ColorObject[];
  readonly value?: Duotone;
  /** Gets the very list of the preset that was chosen, and nothing when the colours are taken away. */
  readonly onChange: (value?: Duotone) => void;
  readonly disableCustomColors?: boolean;
  readonly disableCustomDuotone?: boolean;
}

const draw = ([dark, light = dark]: readonly string[]) =>
  `linear-gradient(135deg, ${dark} 50%, ${light} 50%)`;

/** Shows two colours side by side. */
export const DuotoneSwatch = ({ values }: { readonly values?: readonly string[] }) => (
  <span
    className="page-indicator"
    style={{ background: values?.length ? draw(values) : undefined }}
  />
);

/** Two colours in place of those of a picture. */
export function DuotonePicker(props: DuotonePickerProps) {
  const { duotonePalette = [], colorPalette = [], value, onChange } = props;
  const colors = Array.isArray(value) ? value : [];
  const presets = duotonePalette
    .filter((preset) => preset?.colors?.length)
    .map(
      (preset): Swatch<Duotone> => ({
        name: preset.name ?? preset.colors.join(', '),
        value: preset.colors,
        background: draw(preset.colors),
      }),
    );
  const setColor = (index: number) => (color?: string) => {
    const [dark = '#000000', light = '#ffffff'] = colors;
    if (color) onChange(index ? [dark, color] : [color, light]);
  };
  return (
    <div className="page-control page-rows">
      <Swatches groups={[{ swatches: presets }]} onChange={onChange} value={value} />
      {!props.disableCustomDuotone &&
        [__('Shadows'), __('Highlights')].map((label, index) => (
          <ColorDropdown
            key={label}
            clearable={false}
            colors={colorPalette}
            disableCustomColors={props.disableCustomColors}
            label={label}
            onChange={setColor(index)}
            value={colors[index]}
          />
        ))}
      <Flex>
        <Button isPressed={value === 'unset'} onClick={() => onChange('unset')} variant="secondary">
          {__('None')}
        </Button>
        <Button disabled={!value} onClick={() => onChange()} variant="link">
          {__('Clear')}
        </Button>
      </Flex>
    </div>
  );
}
