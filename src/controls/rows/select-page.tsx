import { __, sprintf } from '@/platform';
import { Cell } from '../bottom-sheet/cell';
import { PageRow, type PageRowProps } from '../bottom-sheet/page-row';
import type { PickerOption } from '../picker/entry';

export interface BottomSheetSelectControlProps<Value>
  extends Omit<PageRowProps, 'label' | 'value' | 'onChange' | 'children'> {
  readonly label: string;
  readonly options: readonly PickerOption<Value>[];
  readonly value?: Value;
  /** Gets the chosen value, also the one that was chosen already. */
  readonly onChange: (value: Value) => void;
}

/** A row that opens a page on which one of several options is chosen. */
export function BottomSheetSelectControl<Value extends string | number>(
  props: BottomSheetSelectControlProps<Value>,
) {
  const { options, value, onChange, ...row } = props;
  // Posts hold values that nobody offers any more: they are shown as they are.
  const present = options.find((option) => option.value === value)?.label ?? String(value ?? '');
  return (
    <PageRow
      // translators: %s: a setting's name.
      accessibilityHint={sprintf(__('Navigates to select %s'), row.label)}
      // translators: %1$s: a setting's name. %2$s: its present value.
      accessibilityLabel={sprintf(__('%1$s. Currently selected: %2$s'), row.label, present)}
      {...row}
      value={present}
    >
      {(goBack) =>
        options.map((option) => {
          const isSelected = option.value === value;
          return (
            <Cell
              accessibilityHint={__('Double tap to select')}
              accessibilityLabel={
                // translators: %s: a value that can be chosen.
                isSelected ? sprintf(__('Selected: %s'), option.label) : option.label
              }
              disabled={option.disabled}
              icon={option.icon}
              isSelected={isSelected}
              key={option.value}
              label={option.label}
              leftAlign
              onPress={() => {
                goBack();
                onChange(option.value);
              }}
              separatorType={option.separated ? 'topFullWidth' : 'none'}
            />
          );
        })
      }
    </PageRow>
  );
}
