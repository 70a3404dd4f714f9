import { useState } from 'react';
import { parseQuantityAndUnitFromRawValue } from '@/controls';
import { Flex, FlexItem, RangeControl, UnitControl, type UnitControlProps } from '@/page/controls';

/**
 * How far a slider goes in each unit, by which steps, and where it begins without a length; by those of
 * the unit and at 0 when absent.
 */
export type Reach = Readonly<Record<string, readonly [max: number, step?: number, start?: number]>>;

export interface LengthSliderProps extends UnitControlProps {
  /** `other` is for units that aren't named. */
  readonly reach: Reach;
  readonly sliderLabel: string;
  readonly sliderClassName?: string;
}

/** A length that is typed, or found by a slider in the unit that was chosen. */
export function LengthSlider(props: LengthSliderProps) {
  const { reach, sliderLabel, sliderClassName, ...field } = props;
  const { value, onChange, onUnitChange, units } = field;
  const [chosen, setChosen] = useState<string>();
  const [quantity, ownUnit] = parseQuantityAndUnitFromRawValue(value);
  const unit = ownUnit ?? chosen ?? units?.[0]?.value ?? 'px';
  const ownStep = units?.find(({ value }) => value === unit)?.step;
  const [max, step = ownStep, start] = reach[unit] ?? reach.other;
  return (
    <Flex align="end">
      <FlexItem isBlock>
        <UnitControl
          {...field}
          onUnitChange={(next) => {
            setChosen(next);
            onUnitChange?.(next);
          }}
        />
      </FlexItem>
      <FlexItem isBlock>
        <RangeControl
          className={sliderClassName}
          hideLabelFromVision
          initialPosition={start}
          label={sliderLabel}
          max={max}
          min={0}
          onChange={(next) => onChange(`${next}${unit}`)}
          step={step}
          value={quantity}
          valueText={quantity === undefined ? undefined : `${quantity}${unit}`}
        />
      </FlexItem>
    </Flex>
  );
}
