import { parseQuantityAndUnitFromRawValue } from '@/controls';
import { convertLength, Fieldset, Flex, RangeControl, UnitControl } from '@/page/controls';
import { __ } from '@/platform';
import type { LayoutControlsProps } from './layout-controls';

/** Holds where the layout doesn't say how wide its columns are. */
const defaultWidth = '12rem';

/** The widest column that the slider offers, by unit. */
const limits: Readonly<Record<string, number>> = {
  px: 600,
  '%': 100,
  vw: 100,
  vh: 100,
  em: 38,
  rem: 38,
};

/** How wide the columns of a grid are at least. */
export function GridControls({ layout = {}, onChange }: LayoutControlsProps) {
  const { minimumColumnWidth: width = defaultWidth } = layout;
  const [quantity, unit = 'px'] = parseQuantityAndUnitFromRawValue(width);
  const change = (minimumColumnWidth?: string) => onChange({ ...layout, minimumColumnWidth });
  const label = __('Minimum column width');
  return (
    <Fieldset label={label}>
      <Flex>
        <UnitControl
          className="page-block"
          hideLabelFromVision
          label={label}
          min={0}
          onChange={change}
          onUnitChange={(next) => change(convertLength(width, next))}
          value={width}
        />
        <RangeControl
          className="page-block"
          hideLabelFromVision
          label={label}
          max={limits[unit] ?? 600}
          min={0}
          onChange={(next) => change(`${next}${unit}`)}
          value={quantity}
        />
      </Flex>
    </Fieldset>
  );
}
