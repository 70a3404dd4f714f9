import { memo } from 'react';
import { Cell, type CellProps } from '../bottom-sheet/cell';

export interface TextControlProps
  extends Omit<CellProps, 'onChange' | 'onChangeValue' | 'valuePlaceholder'> {
  readonly onChange?: (value: string) => void;
  readonly placeholder?: string;
  readonly instanceId?: number | string;
  readonly className?: string;
  readonly hideLabelFromVision?: boolean;
}

/** A text to set or, without a value, a text to press. */
export const TextControl = memo(function TextControl(props: TextControlProps) {
  const { onChange, placeholder, instanceId, className, hideLabelFromVision, ...cell } = props;
  const id = `inspector-text-control-${instanceId}`;
  return (
    <Cell
      aria-describedby={cell.help ? `${id}__help` : undefined}
      id={id}
      onChangeValue={onChange}
      type="text"
      valuePlaceholder={placeholder}
      {...cell}
    />
  );
});
