import { useState } from 'react';
import { useCustomUnits } from '@/controls';
import { useSetting } from '@/document';
import { Fieldset, Flex, LinkButton, UnitControl } from '@/page/controls';
import { __ } from '@/platform';
import { LengthSlider, type Reach } from '../length-slider';
import {
  type Corner,
  corners,
  getAllUnit,
  getAllValue,
  getSelectedUnits,
  hasDefinedValues,
  hasMixedValues,
  type Radius,
} from './radius';

const reach: Reach = { px: [100], em: [20], rem: [20], other: [100] };

const getLabels = (): Readonly<Record<Corner, string>> => ({
  topLeft: __('Top left'),
  topRight: __('Top right'),
  bottomLeft: __('Bottom left'),
  bottomRight: __('Bottom right'),
});

export interface BorderRadiusControlProps {
  readonly values?: Radius;
  /** Gets nothing when the corners are no longer round. */
  readonly onChange: (radius?: Radius) => void;
}

/** How round the corners are, all at once or each by itself. */
export function BorderRadiusControl({ values, onChange }: BorderRadiusControlProps) {
  const isMixed = hasDefinedValues(values) && hasMixedValues(values);
  const [isLinked, setLinked] = useState(!isMixed);
  const [selected, setSelected] = useState(() => getSelectedUnits(values));
  const units = useCustomUnits({
    availableUnits: useSetting('spacing.units') || ['px', 'em', 'rem'],
  });
  const labels = getLabels();
  const forAll = <Value,>(value: Value) =>
    Object.fromEntries(corners.map((corner) => [corner, value])) as Record<Corner, Value>;
  const radii = typeof values === 'object' ? values : forAll(values);
  return (
    <Fieldset className="components-border-radius-control" label={__('Radius')}>
      <Flex align="start" className="components-border-radius-control__wrapper">
        {isLinked ? (
          <div className="page-block">
            <LengthSlider
              className="components-border-radius-control__unit-control"
              disableUnits={isMixed}
              hideLabelFromVision
              label={__('Border radius')}
              min={0}
              onChange={onChange}
              onUnitChange={(unit) => setSelected(forAll(unit))}
              placeholder={isMixed ? __('Mixed') : undefined}
              reach={reach}
              sliderClassName="components-border-radius-control__range-control"
              sliderLabel={__('Border radius')}
              units={units}
              value={getAllValue(values) ?? getAllUnit(selected)}
            />
          </div>
        ) : (
          <div className="components-border-radius-control__input-controls-wrapper page-block page-sides">
            {corners.map((corner) => (
              <UnitControl
                key={corner}
                className="components-border-radius-control__tooltip-wrapper"
                label={labels[corner]}
                min={0}
                onChange={(length) => onChange({ ...radii, [corner]: length })}
                onUnitChange={(unit) => setSelected({ ...selected, [corner]: unit })}
                units={units}
                value={radii[corner] || selected[corner] || selected.flat}
              />
            ))}
          </div>
        )}
        <LinkButton
          className="component-border-radius-control__linked-button"
          isLinked={isLinked}
          label={isLinked ? __('Unlink radii') : __('Link radii')}
          onClick={() => setLinked(!isLinked)}
        />
      </Flex>
    </Fieldset>
  );
}
