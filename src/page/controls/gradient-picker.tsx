/*
 * Offers the preset gradients and, unless that is turned off, fields for the type, the angle and
 * the stops of a custom one. No gradient is kept in state: each render takes the value apart, and
 * each field writes a whole new text to onChange. The fields therefore show a change only once the
 * caller passes the new text back as the value.
 */
import { colorsUtils } from '@/controls';
import type { GradientObject } from '@/document';
import { glyphs } from '@/icons';
import { __ } from '@/platform';
import type { GradientGroup } from '@/styles';
import { Button } from './button';
import { ColorDropdown } from './color-palette';
import { readColor, writeColor } from './color-text';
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
import { getSwatchGroups, PresetPicker, type SwatchChoiceProps } from './swatches';
import { ToggleGroupControl, ToggleGroupControlOption } from './toggle-group-control';

export interface GradientPickerProps extends SwatchChoiceProps<string> {
  readonly gradients?: readonly GradientGroup[] | readonly GradientObject[];
  readonly disableCustomGradients?: boolean;
}

/** The gradients of a theme, and one of one's own. */
export function GradientPicker(props: GradientPickerProps) {
  const { gradients, disableCustomGradients, ...choice } = props;
  // Both also stay in "choice", so the presets and the custom fields work on the same value.
  const { value, onChange } = choice;
  return (
    <PresetPicker {...choice} groups={getSwatchGroups('gradient', gradients)}>
      {!disableCustomGradients && <CustomGradient {...{ value, onChange }} />}
    </PresetPicker>
  );
}

function CustomGradient({ value, onChange }: Pick<GradientPickerProps, 'value' | 'onChange'>) {
  // An absent or unreadable value yields the standard two stops at 135 degrees, and the first
  // change made here is written out on top of those.
  const gradient = readGradient(value);
  const { type, stops } = gradient;
  // Matches a part of the type, so that "repeating-radial-gradient" counts too and gets no angle.
  const isRadial = type.includes('radial');
  // Lays the changes over the parts of this render. A key that is present but undefined also
  // overrides, which is how a switch of type drops an orientation that the other type couldn't
  // use.
  const change = (changes: Partial<GradientParts>) =>
    onChange(writeGradient({ ...gradient, ...changes }));
  // Copies the list, as the stops are read-only and may be those of the shared standard gradient.
  // The index has to exist, or "with" throws. A stop keeps its place in the list even when its
  // position passes a neighbour's.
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
            onChange={(next) => {
              // In a form that can be read back out of the gradient.
              const color = readColor(next);
              // A choice such as "var(--brand)" can't be read and changes nothing. Others become
              // hex, with the opacity as two more digits: "#2271b1" at 50 percent is written
              // "#2271b180".
              if (color) changeStop(index, { color: writeColor(color) });
            }}
            value={color}
          />
          <RangeControl
            className="page-block"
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
