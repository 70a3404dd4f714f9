import { memo, type ReactNode } from 'react';
import { RangeCell, type RangeCellProps } from './range-cell';
import { StepperCell } from './stepper-cell';

export interface RangeControlProps extends RangeCellProps {
  readonly min?: number;
  readonly max?: number;
  /** "stepper" gives buttons in place of the slider. */
  readonly type?: string;
  /** Where there is no value. */
  readonly initialPosition?: number;
  readonly currentInput?: number | null;
  readonly instanceId?: number | string;
  readonly className?: string;
  readonly beforeIcon?: ReactNode;
  readonly afterIcon?: ReactNode;
  readonly allowReset?: boolean;
}

/** A number among a block's settings. */
export const RangeControl = memo(function RangeControl(props: RangeControlProps) {
  const { min, max, type, initialPosition, currentInput, instanceId, ...range } = props;
  const { className, beforeIcon, afterIcon, allowReset, ...cell } = range;
  const { label, value, onChange, separatorType } = cell;
  if (type === 'stepper')
    return <StepperCell {...{ label, max, min, onChange, separatorType, value }} />;
  const id = `inspector-range-control-${instanceId}`;
  const given = currentInput === null ? value : currentInput;
  return (
    <RangeCell
      aria-describedby={cell.help ? `${id}__help` : undefined}
      defaultValue={Number.isFinite(given) ? given! : initialPosition}
      id={id}
      maximumValue={max}
      minimumValue={min}
      {...cell}
    />
  );
});
