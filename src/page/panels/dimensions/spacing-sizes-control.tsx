import { clsx } from 'clsx';
import { pick } from 'es-toolkit';
import { useState } from 'react';
import { useSetting } from '@/document';
import {
  applyValueToSides,
  Fieldset,
  type FieldsetProps,
  Flex,
  getFields,
  getSides,
  LinkButton,
} from '@/page/controls';
import { __ } from '@/platform';
import { getAllRawValue, isValuesDefined, isValuesMixed, type SideValues } from '@/styles';
import { SpacingInputControl, type SpacingInputControlProps } from './spacing-input-control';
import { getSpacingOptions } from './spacing-options';

export interface SpacingSizesControlProps
  extends Pick<FieldsetProps, 'onMouseOver' | 'onMouseOut'>,
    Pick<SpacingInputControlProps, 'minimumCustomValue'> {
  readonly values?: SideValues;
  readonly onChange: (values: SideValues) => void;
  readonly label?: string;
  /** Names of sides and axes; all sides when absent. */
  readonly sides?: readonly string[];
  /** One field for each axis, not for each side. */
  readonly splitOnAxis?: boolean;
}

/** The side that each field is read from. */
const sideOfField = {
  top: 'top',
  right: 'right',
  bottom: 'bottom',
  left: 'left',
  vertical: 'top',
  horizontal: 'left',
} as const;
type Field = keyof typeof sideOfField;

/** Spaces for the sides of a box, chosen from those of the theme. */
export function SpacingSizesControl(props: SpacingSizesControlProps) {
  const { values = {}, onChange, label = __('Spacing Control'), sides, splitOnAxis } = props;
  const { minimumCustomValue = 0, onMouseOver, onMouseOut } = props;
  const options = getSpacingOptions(useSetting('spacing.spacingSizes') ?? []);
  const allowed = getSides(sides);
  const own = pick(values, [...allowed]);
  const isMixed = isValuesDefined(own) && isValuesMixed(own, allowed);
  const isOneField = sides?.length === 1;
  const [isLinked, setLinked] = useState(!isMixed || isOneField);
  const field = { minimumCustomValue, spacingSizes: options, type: label };
  return (
    <Fieldset
      {...{ label, onMouseOver, onMouseOut }}
      className={clsx('component-spacing-sizes-control', !isLinked && 'is-unlinked')}
    >
      <Flex align="start">
        <div className="page-block page-rows">
          {isLinked ? (
            <SpacingInputControl
              {...field}
              isMixed={isMixed}
              onChange={(value) => onChange(applyValueToSides(values, value, sides))}
              side="all"
              value={getAllRawValue(own)}
            />
          ) : (
            (getFields(sides, splitOnAxis) as readonly Field[]).map((side) => (
              <SpacingInputControl
                key={side}
                {...field}
                onChange={(value) => onChange(applyValueToSides(values, value, [side]))}
                side={side}
                value={values[sideOfField[side]]}
              />
            ))
          )}
        </div>
        {!isOneField && (
          <LinkButton
            className="component-spacing-sizes-control__linked-button page-beside-named"
            isLinked={isLinked}
            onClick={() => setLinked(!isLinked)}
          />
        )}
      </Flex>
    </Fieldset>
  );
}
