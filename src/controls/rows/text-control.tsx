import { memo } from 'react';
import { Cell, type CellProps } from '../bottom-sheet/cell';
import { type ControlProps, getCellIds } from './cell-ids';

export interface TextControlProps
  extends ControlProps,
    Omit<CellProps, 'onChange' | 'onChangeValue' | 'valuePlaceholder'> {
  readonly onChange?: (value: string) => void;
  readonly placeholder?: string;
}

/** A text to set or, without a value, a text to press. */
export const TextControl = memo(function TextControl(props: TextControlProps) {
  const { onChange, placeholder, instanceId, className, hideLabelFromVision, ...cell } = props;
  return (
    <Cell
      {...getCellIds('text', props)}
      onChangeValue={onChange}
      type="text"
      valuePlaceholder={placeholder}
      {...cell}
    />
  );
});
