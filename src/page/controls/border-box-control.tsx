/*
 * Edits a border either through one row for all sides or through a row for each side.
 * BorderBoxControl holds nothing but whether the sides are linked; the border itself comes in as
 * `value`. Each OneBorder hands back a full border for its row, which setLinkedBorder or
 * setBorderOfSide then works into the whole value before it goes to `onChange`.
 */
import { useState } from 'react';
import { __, sprintf } from '@/platform';
import { ALL_SIDES, type Border, hasMixedBorders, hasSplitBorders, LABELS } from '@/styles';
import { Fieldset, type LabelProps } from './base-control';
import {
  type BorderValue,
  getBorderOfSide,
  getLinkedBorder,
  setBorderOfSide,
  setLinkedBorder,
} from './border-sides';
import { ColorDropdown, type ColorDropdownProps } from './color-palette';
import { Flex } from './flex';
import { LinkButton } from './link-button';
import { ToggleGroupControl, ToggleGroupControlOption } from './toggle-group-control';
import { UnitControl } from './unit-control';

interface BorderOptions
  extends Pick<
    ColorDropdownProps,
    'colors' | 'disableCustomColors' | 'enableAlpha' | 'popoverProps'
  > {
  /** Whether the line can be dashed or dotted. */
  readonly enableStyle?: boolean;
}

export interface BorderBoxControlProps extends LabelProps, BorderOptions {
  readonly value?: BorderValue;
  /** Gets the whole border, and nothing when nothing of it is left. */
  readonly onChange: (value?: BorderValue) => void;
}

/** The border of a box: colour, line and width, of all sides at once or each by itself. */
export function BorderBoxControl(props: BorderBoxControlProps) {
  const { value, onChange, colors, disableCustomColors, enableAlpha, enableStyle, ...rest } = props;
  // What remains after the options are taken out is the name, help and class of the fieldset.
  const { popoverProps, ...fieldset } = rest;
  const options = { colors, disableCustomColors, enableAlpha, enableStyle, popoverProps };
  // Sides may be stored apart and still be equal, which doesn't count as mixed. With 1px on three
  // sides and 3px on the left it is true, and a linked row then shows "Mixed" for the width.
  // Choosing blue there changes the colour of all four and leaves the widths at 1px and 3px.
  const isMixed = hasSplitBorders(value) && hasMixedBorders(value);
  // Looks at the value on the first render only, so that sides that differ start out apart. Later
  // changes to the value don't switch the rows; the button does.
  const [isLinked, setLinked] = useState(!isMixed);
  return (
    <Fieldset {...fieldset}>
      <Flex align="start">
        <div className="page-block page-rows">
          {isLinked ? (
            <OneBorder
              {...options}
              border={getLinkedBorder(value)}
              isMixed={isMixed}
              label={LABELS.all}
              onChange={(border) => onChange(setLinkedBorder(value, border))}
            />
          ) : (
            ALL_SIDES.map((side) => (
              <OneBorder
                key={side}
                {...options}
                border={getBorderOfSide(value, side)}
                label={LABELS[side]}
                onChange={(border) => onChange(setBorderOfSide(value, side, border))}
              />
            ))
          )}
        </div>
        <LinkButton isLinked={isLinked} onClick={() => setLinked(!isLinked)} />
      </Flex>
    </Fieldset>
  );
}

interface OneBorderProps extends BorderOptions {
  readonly border?: Border;
  readonly isMixed?: boolean;
  readonly label: string;
  /**
   * Gets the row's border with the change merged in, not the change alone.
   */
  readonly onChange: (border: Border) => void;
}

/**
 * A function, so that the labels are translated when a row is drawn and not when the module loads.
 */
const getLines = () => [
  { value: 'solid', label: __('Solid') },
  { value: 'dashed', label: __('Dashed') },
  { value: 'dotted', label: __('Dotted') },
];

function OneBorder(props: OneBorderProps) {
  const { border, isMixed, label, onChange, enableStyle, ...palette } = props;
  // Keeps the other parts of the border. A cleared part stays as a key with undefined, which
  // overrides the old value when borders are merged.
  const change = (changes: Border) => onChange({ ...border, ...changes });
  return (
    <Flex>
      <ColorDropdown
        {...palette}
        className="page-border-color"
        label={label}
        onChange={(color) => change({ color })}
        value={border?.color}
      >
        {enableStyle && (
          <ToggleGroupControl
            label={__('Style')}
            onChange={(style) => change({ style })}
            value={border?.style}
          >
            {getLines().map((line) => (
              <ToggleGroupControlOption key={line.value} {...line} />
            ))}
          </ToggleGroupControl>
        )}
      </ColorDropdown>
      <UnitControl
        className="page-block"
        hideLabelFromVision
        label={sprintf('%1$s %2$s', label, __('Width'))}
        min={0}
        onChange={(width) => change({ width })}
        placeholder={isMixed ? __('Mixed') : undefined}
        value={border?.width}
      />
    </Flex>
  );
}
