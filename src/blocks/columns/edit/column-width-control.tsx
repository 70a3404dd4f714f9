import { useWindowDimensions } from 'react-native';
import { UnitControl, type UnitControlProps, useCustomUnits } from '@/controls';
import { useSetting } from '@/document';
import { convertUnitToMobile, getValueAndUnit } from '@/styles/phone';
import {
  type ColumnRecord,
  getWidths,
  getWidthWithUnit,
  isPercentageUnit,
  toWidthPrecision,
} from '../column-widths';
import { ColumnsPreview } from './columns-preview';

const usualUnits = ['%', 'px', 'em', 'rem', 'vw'];

interface ColumnWidthControlProps extends Pick<UnitControlProps, 'label' | 'settingLabel'> {
  /** All columns of the row. */
  readonly columns: readonly ColumnRecord[];
  readonly index: number;
  readonly onChange: (width: string) => void;
}

/** The width of one column, with a picture of all. */
export function ColumnWidthControl(props: ColumnWidthControlProps) {
  const { columns, index, onChange, ...row } = props;
  const units = useCustomUnits({ availableUnits: useSetting('spacing.units') ?? usualUnits });
  const window = useWindowDimensions();
  const unit = getValueAndUnit(columns[index].attributes.width)?.valueUnit ?? '%';
  const isPercent = isPercentageUnit(unit);
  const value = getWidths(columns)[index];
  return (
    <UnitControl
      {...row}
      // The row keeps the number itself while it is changed; with another unit it begins anew.
      key={`${columns[index].clientId}-${columns.length}-${unit}`}
      max={isPercent ? 100 : undefined}
      min={1}
      // Only the number on which a slider ends is worth a change of the whole row of columns.
      onChange={ignore}
      onComplete={(width) => onChange(getWidthWithUnit(width, unit))}
      onUnitChange={(next) => onChange(getWidthWithUnit(value, next))}
      preview={
        <ColumnsPreview
          columnWidths={getWidths(columns, false).map(
            (width) => convertUnitToMobile(window, null, width) || 1,
          )}
          selectedColumnIndex={index}
        />
      }
      unit={unit}
      units={units}
      value={toWidthPrecision(value)}
    />
  );
}

const ignore = () => {};
