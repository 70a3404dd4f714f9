/*
 * Lets a person choose a colour from presets, the browser's picker, a typed CSS value or an
 * opacity slider. All of them report through the same `onChange` with a string, or undefined once
 * the text is emptied. ColorPalette adds CustomColor to the presets unless that is disabled, and
 * ColorDropdown puts the palette behind a button that shows the present colour. CustomColor splits
 * the value with readColor and joins it again with writeColor, so picker and slider can each
 * change one part.
 */
import type { ReactNode } from 'react';
import { useSettled } from '@/controls';
import type { ColorObject } from '@/document';
import { __, sprintf } from '@/platform';
import type { ColorGroup } from '@/styles';
import { BaseControl, useLabelledId } from './base-control';
import { Button } from './button';
import { readColor, writeColor } from './color-text';
import { Dropdown, type DropdownProps } from './dropdown';
import { RangeControl } from './range-control';
import { ColorIndicator, getSwatchGroups, PresetPicker, type SwatchChoiceProps } from './swatches';
import { useTypedText } from './typed-text';

export interface ColorPaletteProps extends SwatchChoiceProps<string> {
  readonly colors?: readonly ColorGroup[] | readonly ColorObject[];
  readonly disableCustomColors?: boolean;
  readonly enableAlpha?: boolean;
}

/** The presets of a theme, and a colour of one's own. */
export function ColorPalette(props: ColorPaletteProps) {
  const { colors, disableCustomColors, enableAlpha, ...choice } = props;
  const { value, onChange } = choice;
  return (
    <PresetPicker {...choice} groups={getSwatchGroups('color', colors)}>
      {!disableCustomColors && <CustomColor {...{ value, onChange, enableAlpha }} />}
    </PresetPicker>
  );
}

type CustomColorProps = Pick<ColorPaletteProps, 'value' | 'onChange' | 'enableAlpha'>;

/** Any colour: from the browser's own field, or typed in any form of CSS. */
function CustomColor({ value, onChange, enableAlpha }: CustomColorProps) {
  // The picker can report many colours while it is open, so the choice is declared settled when
  // its field loses focus.
  const settled = useSettled();
  const label = __('Custom');
  // Ties the visible label to the text field; the picker beside it carries an aria-label of its
  // own.
  const field = useLabelledId({});
  // Undefined for a value without readable parts, such as "var(--gone)": the picker then shows
  // black and the slider is disabled, while the text field still shows the value. Picking a new
  // hue keeps the opacity, except that 0 becomes 100, since the new colour would otherwise be
  // invisible. So "#1f7f9b00" with red picked gives "#ff0000".
  const color = readColor(value);
  const text = useTypedText(value ?? '', (typed) => {
    // Half-typed text that CSS doesn't accept is not passed on. Empty text is, as undefined, which
    // clears the colour.
    if (!typed || CSS.supports('color', typed)) onChange(typed || undefined);
  });
  return (
    <>
      <BaseControl id={field.id} label={label}>
        <span className="page-number">
          <input
            aria-label={__('Color')}
            className="page-input page-color"
            onBlur={settled}
            onChange={({ target }) =>
              onChange(writeColor({ hex: target.value, opacity: color?.opacity || 100 }))
            }
            type="color"
            value={color?.hex ?? '#000000'}
          />
          <input {...field} {...text} className="page-input" spellCheck={false} />
        </span>
      </BaseControl>
      {enableAlpha && (
        <RangeControl
          disabled={!color}
          label={__('Opacity')}
          max={100}
          min={0}
          onChange={(opacity) => color && onChange(writeColor({ ...color, opacity }))}
          value={color?.opacity ?? 100}
          valueText={`${color?.opacity ?? 100}%`}
        />
      )}
    </>
  );
}

export interface ColorDropdownProps
  extends Omit<ColorPaletteProps, 'headingLevel'>,
    Pick<DropdownProps, 'className' | 'popoverProps'> {
  /**
   * Is also the text on the button; with a value set, the spoken name adds it in brackets.
   */
  readonly label: string;
  /** Stands below the palette. */
  readonly children?: ReactNode;
}

/** A button that shows a colour and opens the palette for another. */
export const ColorDropdown = ({
  label,
  className,
  popoverProps,
  children,
  ...palette
}: ColorDropdownProps) => (
  <Dropdown
    className={className}
    label={label}
    popoverProps={popoverProps}
    renderContent={() => (
      <>
        <ColorPalette {...palette} />
        {children}
      </>
    )}
    renderToggle={({ isOpen, onToggle }) => (
      <Button
        aria-expanded={isOpen}
        aria-label={palette.value ? sprintf('%1$s (%2$s)', label, palette.value) : label}
        onClick={onToggle}
      >
        <ColorIndicator colorValue={palette.value} />
        {label}
      </Button>
    )}
  />
);
