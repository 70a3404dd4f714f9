import { colorsUtils } from '@/controls';
import type { GradientPreset } from '@/document';
import { glyphs } from '@/icons';
import { __ } from '@/platform';
import type { GradientGroup } from '@/styles';
import { Button } from './button';
import { ColorDropdown } from './color-palette';
import { Flex } from './flex';
import {
  addStop,
  type GradientParts,
  type GradientStop,
  getAngle,
  readGradient,
  setAngle,
  writeGradient,
} from './gradient-parts';
import { RangeControl } from './range-control';
import { Swatches, type SwatchGroup } from './swatches';
import { ToggleGroupControl, ToggleGroupControlOption } from './toggle-group-control';

export interface GradientPickerProps {
  readonly gradients?: readonly GradientGroup[] | readonly GradientPreset[];
  readonly value?: string;
  /** Gets nothing when the gradient is taken away. */
  readonly onChange: (gradient?: string) => void;
  readonly disableCustomGradients?: boolean;
  /** Whether there is a button that takes the gradient away. */
  readonly clearable?: boolean;
  readonly headingLevel?: number;
}

function getGroups(
  gradients: GradientPickerProps['gradients'] = [],
): readonly SwatchGroup<string>[] {
  const isGrouped = gradients.some((entry) => 'gradients' in entry);
  const groups = isGrouped
    ? (gradients as readonly GradientGroup[])
    : [{ name: undefined, gradients: gradients as readonly GradientPreset[] }];
  return groups.map((group) => ({
    name: group.name,
    swatches: group.gradients
      .filter(({ gradient }) => gradient)
      .map(({ name, gradient }) => ({
        name: name || gradient,
        value: gradient,
        background: gradient,
      })),
  }));
}

/** The gradients of a theme, and one of one's own. */
export function GradientPicker(props: GradientPickerProps) {
  const { gradients, value, onChange, disableCustomGradients, clearable = true } = props;
  return (
    <div className="page-control page-rows">
      <Swatches
        clearable={clearable}
        groups={getGroups(gradients)}
        headingLevel={props.headingLevel}
        onChange={onChange}
        value={value}
      />
      {!disableCustomGradients && <CustomGradient onChange={onChange} value={value} />}
      {clearable && (
        <Button disabled={!value} onClick={() => onChange()} variant="link">
          {__('Clear')}
        </Button>
      )}
    </div>
  );
}

function CustomGradient({ value, onChange }: Pick<GradientPickerProps, 'value' | 'onChange'>) {
  const gradient = readGradient(value);
  const { type, stops } = gradient;
  const isRadial = type.includes('radial');
  const change = (changes: Partial<GradientParts>) =>
    onChange(writeGradient({ ...gradient, ...changes }));
  const changeStop = (index: number, changes: Partial<GradientStop>) =>
    change({ stops: stops.with(index, { ...stops[index], ...changes }) });
  return (
    <>
      <ToggleGroupControl
        label={__('Custom')}
        onChange={(next) => change({ type: next as GradientParts['type'], orientation: undefined })}
        value={isRadial ? 'radial-gradient' : 'linear-gradient'}
      >
        {colorsUtils.gradientOptions.map((option) => (
          <ToggleGroupControlOption key={option.value} {...option} />
        ))}
      </ToggleGroupControl>
      {!isRadial && (
        <RangeControl
          label={__('Angle')}
          max={360}
          min={0}
          onChange={(angle) => change(setAngle(gradient, angle))}
          value={getAngle(gradient)}
        />
      )}
      {stops.map(({ color, position }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a stop is its place in the list
        <Flex key={index}>
          <ColorDropdown
            clearable={false}
            enableAlpha
            label={`${__('Color')} ${index + 1}`}
            onChange={(next) => next && changeStop(index, { color: next })}
            value={color}
          />
          <RangeControl
            hideLabelFromVision
            label={`${__('Position')} ${index + 1}`}
            max={100}
            min={0}
            onChange={(next) => changeStop(index, { position: next })}
            value={position}
          />
          <Button
            disabled={stops.length < 3}
            icon={glyphs.closeSmall}
            label={`${__('Remove')} ${index + 1}`}
            onClick={() => change({ stops: stops.toSpliced(index, 1) })}
          />
        </Flex>
      ))}
      <Button icon={glyphs.plus} onClick={() => change(addStop(gradient))}>
        {__('Add')}
      </Button>
    </>
  );
}
