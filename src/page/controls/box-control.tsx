/*
 * Edits lengths for the sides of a box, through one linked field or through several. The fields
 * come from getFields, and each shows what its sides have in common by getCommonValue. A change is
 * spread over those same sides by applyValueToSides, which copies the others as they were.
 */
import { useState } from 'react';
import type { CSSUnit } from '@/controls';
import { __ } from '@/platform';
import { LABELS, type SideValues } from '@/styles';
import { Fieldset, type FieldsetProps } from './base-control';
import { applyValueToSides, getCommonValue, getFields, getSides } from './box-sides';
import { Flex } from './flex';
import { LinkButton } from './link-button';
import type { Bounds } from './numbers';
import { UnitControl } from './unit-control';

export interface BoxControlProps extends Omit<FieldsetProps, 'children'>, Bounds {
  readonly values?: SideValues;
  readonly onChange: (values: SideValues) => void;
  /** Names of sides, or "vertical" and "horizontal"; all sides when absent. */
  readonly sides?: readonly string[];
  /** One field for each axis, not for each side. */
  readonly splitOnAxis?: boolean;
  readonly units?: readonly CSSUnit[];
}

/** Lengths for the sides of a box, all at once or each by itself. */
export function BoxControl(props: BoxControlProps) {
  const { values, onChange, sides, splitOnAxis, units, min, max, ...fieldset } = props;
  const allowed = getSides(sides);
  // The function form reads the values once, at the start: a top of 1px and a right of 2px begin
  // unlinked. A single allowed side can't be mixed, so it begins linked and, having no button,
  // stays so.
  const [isLinked, setLinked] = useState(() => !getCommonValue(values, allowed).isMixed);
  const fields = isLinked ? ['all'] : getFields(sides, splitOnAxis);
  return (
    <Fieldset {...fieldset}>
      <Flex align="start">
        <div className="page-block page-sides">
          {fields.map((field) => {
            // A field can stand for more sides than are allowed. With `sides` of "top" and
            // `splitOnAxis`, the field "vertical" names top and bottom; the filter leaves top, so
            // bottom is never written.
            const names = getSides([field]).filter((side) => allowed.includes(side));
            const { value, isMixed } = getCommonValue(values, names);
            return (
              <UnitControl
                key={field}
                disableUnits={isMixed}
                label={LABELS[field as keyof typeof LABELS]}
                max={max}
                min={min}
                onChange={(next) => onChange(applyValueToSides(values, next, names))}
                placeholder={isMixed ? __('Mixed') : undefined}
                units={units}
                value={value}
              />
            );
          })}
        </div>
        {allowed.length > 1 && (
          <LinkButton
            className="page-beside-named"
            isLinked={isLinked}
            onClick={() => setLinked(!isLinked)}
          />
        )}
      </Flex>
    </Fieldset>
  );
}
