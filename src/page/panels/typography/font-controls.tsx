import { useCustomUnits } from '@/controls';
import { type FontFamilyPreset, type FontSizeObject, useSetting } from '@/document';
import {
  CustomSelectControl,
  Fieldset,
  NumberControl,
  type NumberControlProps,
  SelectControl,
  UnitControl,
  type UnitControlProps,
} from '@/page/controls';
import { __, sprintf } from '@/platform';
import { LengthSlider, type Reach } from '../length-slider';
import {
  type FontAppearance,
  findAppearance,
  getAppearanceOptions,
  getAppearanceTexts,
} from './font-appearance';

export interface FontFamilyControlProps {
  /** CSS, as the preset has it. */
  readonly value?: string;
  /** Gets an empty text for the default. */
  readonly onChange: (fontFamily: string) => void;
  /** What is offered; the fonts of the theme when absent. */
  readonly fontFamilies?: readonly FontFamilyPreset[];
}

export function FontFamilyControl({ value = '', onChange, ...given }: FontFamilyControlProps) {
  const ofTheme = useSetting('typography.fontFamilies');
  const fontFamilies: readonly FontFamilyPreset[] = given.fontFamilies ?? ofTheme ?? [];
  if (!fontFamilies.length) return null;
  return (
    <SelectControl
      label={__('Font')}
      onChange={onChange}
      options={[
        { value: '', label: __('Default') },
        ...fontFamilies.map(({ fontFamily, name }) => ({
          value: fontFamily,
          label: name || fontFamily,
        })),
      ]}
      value={value}
    />
  );
}

export interface FontSizeControlProps {
  readonly value?: string;
  /** Gets the preset, too, when one was chosen; nothing for the default. */
  readonly onChange: (size?: string | number, preset?: FontSizeObject) => void;
  readonly fontSizes: readonly FontSizeObject[];
  readonly disableCustomFontSizes?: boolean;
}

const sizeReach: Reach = { px: [200, 1, 16], other: [12, 0.1, 1] };

/** A size of the theme, or one of one's own. */
export function FontSizeControl(props: FontSizeControlProps) {
  const { value, onChange, fontSizes, disableCustomFontSizes } = props;
  const units = useCustomUnits({ availableUnits: ['px', 'em', 'rem'] });
  const presets = fontSizes.map((preset) => ({
    key: preset.slug,
    name: preset.name || preset.slug,
    preset,
  }));
  const byDefault = { key: 'default', name: __('Default'), preset: undefined };
  const custom = { key: 'custom', name: sprintf(__('Custom (%s)'), value), preset: undefined };
  const chosen = presets.find(({ preset }) => String(preset.size) === value);
  const isCustom = Boolean(value) && !chosen;
  return (
    <Fieldset className="page-rows" label={__('Font size')}>
      {presets.length > 0 && (
        <CustomSelectControl
          hideLabelFromVision
          label={__('Size')}
          onChange={(option) => {
            if (option !== custom) onChange(option.preset?.size, option.preset);
          }}
          options={[byDefault, ...presets, ...(isCustom ? [custom] : [])]}
          value={isCustom ? custom : (chosen ?? byDefault)}
        />
      )}
      {!disableCustomFontSizes && (
        <LengthSlider
          label={__('Custom')}
          min={0}
          onChange={(size) => onChange(size)}
          reach={sizeReach}
          sliderLabel={__('Font size')}
          units={units}
          value={value}
        />
      )}
    </Fieldset>
  );
}

export interface FontAppearanceControlProps {
  readonly value: FontAppearance;
  readonly onChange: (value: FontAppearance) => void;
  readonly hasFontStyles?: boolean;
  readonly hasFontWeights?: boolean;
}

/** How heavy and how upright letters are. */
export function FontAppearanceControl(props: FontAppearanceControlProps) {
  const { value, onChange, hasFontStyles = true, hasFontWeights = true } = props;
  if (!hasFontStyles && !hasFontWeights) return null;
  const options = getAppearanceOptions(hasFontStyles, hasFontWeights);
  const chosen = findAppearance(options, value);
  const { label, description } = getAppearanceTexts(hasFontStyles, hasFontWeights, chosen.name);
  return (
    <CustomSelectControl
      className="components-font-appearance-control"
      describedBy={description}
      label={label}
      onChange={({ style }) => onChange(style)}
      options={options}
      value={chosen}
    />
  );
}

type LengthProps = Pick<UnitControlProps, 'value' | 'onChange'>;

export const LetterSpacingControl = (props: LengthProps) => (
  <UnitControl
    {...props}
    label={__('Letter spacing')}
    units={useCustomUnits({
      availableUnits: useSetting('spacing.units') || ['px', 'em', 'rem'],
      defaultValues: { px: 2, em: 0.2, rem: 0.2 },
    })}
  />
);

type NumberProps = Pick<NumberControlProps, 'value' | 'onChange'>;

export const LineHeightControl = (props: NumberProps) => (
  <NumberControl
    {...props}
    initialPosition={1.5}
    label={__('Line height')}
    max={5}
    min={1}
    step={0.1}
  />
);

export const TextColumnsControl = ({ onChange, ...props }: NumberProps) => (
  <NumberControl
    {...props}
    initialPosition={1}
    label={__('Text columns')}
    max={6}
    min={1}
    onChange={(columns) => onChange(columns && Math.trunc(columns))}
  />
);
