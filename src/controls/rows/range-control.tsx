import { memo, type ReactNode } from 'react';
import { type ControlProps, getCellIds } from './cell-ids';
import { RangeCell, type RangeCellProps } from './range-cell';
import { StepperCell } from './stepper-cell';

export interface RangeControlProps extends ControlProps, RangeCellProps {
  readonly min?: number;
  readonly max?: number;
  /** "stepper" gives buttons in place of the slider. */
  readonly type?: string;

  // For plug-ins alone.
  /** What is shown while there is no value. */
  readonly initialPosition?: number;
  readonly currentInput?: number | null;
  // Only a web page's control shows these three. They may be given all the same.
  readonly beforeIcon?: ReactNode;
  readonly afterIcon?: ReactNode;
  readonly allowReset?: boolean;
}

/** A number among a block's settings. */
export const RangeControl = memo(function RangeControl(props: RangeControlProps) {
  const { min, max, type, initialPosition, currentInput, instanceId, ...range } = props;
  const { className, beforeIcon, afterIcon, allowReset, ...cell } = range;
  const given = currentInput === null ? cell.value : currentInput;
  const row = {
    ...getCellIds('range', props),
    defaultValue: Number.isFinite(given) ? given! : initialPosition,
    ...cell,
  };
  return type === 'stepper' ? (
    <StepperCell {...row} max={max} min={min} />
  ) : (
    <RangeCell maximumValue={max} minimumValue={min} {...row} />
  );
});
