import { useState } from 'react';
import { ToggleGroupControl, ToggleGroupControlOption, UnitControl } from '@/page/controls';
import { __ } from '@/platform';
import type { BlockLayout } from '@/styles';

/** How much room a block takes in a row or stack. */
export interface ChildLayout {
  /** "fit", "fill" or "fixed". */
  readonly selfStretch?: string;
  /** A length when it is "fixed", else null. */
  readonly flexSize?: string | null;
}

const isInRow = ({ orientation = 'horizontal' }: BlockLayout = {}) => orientation === 'horizontal';

/** The size that a block can choose for itself there. */
export const childLayoutOrientation = (parentLayout?: BlockLayout): string =>
  isInRow(parentLayout) ? __('Width') : __('Height');

function getHelp(selfStretch: string, parentLayout?: BlockLayout): string {
  if (selfStretch === 'fill') return __('Stretch to fill available space.');
  if (selfStretch !== 'fixed') return __('Fit contents.');
  return isInRow(parentLayout) ? __('Specify a fixed width.') : __('Specify a fixed height.');
}

export interface ChildLayoutControlProps {
  readonly value?: ChildLayout;
  readonly onChange: (layout: ChildLayout) => void;
  readonly parentLayout?: BlockLayout;
}

export function ChildLayoutControl(props: ChildLayoutControlProps) {
  const { value = {}, onChange, parentLayout } = props;
  const { selfStretch = 'fit', flexSize } = value;
  // A fixed size without a length, as some posts have it, has no effect.
  const [isVoid, setVoid] = useState(selfStretch === 'fixed' && !flexSize);
  const shown = isVoid ? 'fit' : selfStretch;
  const label = childLayoutOrientation(parentLayout);
  function choose(next: string) {
    setVoid(false);
    onChange({ ...value, selfStretch: next, flexSize: next === 'fixed' ? flexSize : null });
  }
  return (
    <div className="page-rows">
      <ToggleGroupControl
        help={getHelp(shown, parentLayout)}
        label={label}
        onChange={choose}
        value={shown}
      >
        <ToggleGroupControlOption label={__('Fit')} value="fit" />
        <ToggleGroupControlOption label={__('Fill')} value="fill" />
        <ToggleGroupControlOption label={__('Fixed')} value="fixed" />
      </ToggleGroupControl>
      {shown === 'fixed' && (
        <UnitControl
          hideLabelFromVision
          label={label}
          min={0}
          onChange={(size) => onChange({ ...value, flexSize: size })}
          value={flexSize ?? undefined}
        />
      )}
    </div>
  );
}
