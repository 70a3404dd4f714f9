import { parseQuantityAndUnitFromRawValue } from '@/controls';
import { Fieldset, Flex, RangeControl, UnitControl } from '@/page/controls';
import { __ } from '@/platform';
import { convertColumnWidth, DEFAULT_COLUMN_WIDTH, getWidthLimit } from './grid-width';
import type { LayoutControlsProps } from './layout-controls';

/** How wide the columns of a grid are at least. */
export function GridControls({ layout = {}, onChange }: LayoutControlsProps) {
  const { minimumColumnWidth: width = DEFAULT_COLUMN_WIDTH } = layout;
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
          onUnitChange={(next) => change(convertColumnWidth(width, next))}
          value={width}
        />
        <RangeControl
          className="page-block"
          hideLabelFromVision
          label={label}
          max={getWidthLimit(unit)}
          min={0}
          onChange={(next) => change(`${next}${unit}`)}
          value={quantity}
        />
      </Flex>
    </Fieldset>
  );
}
