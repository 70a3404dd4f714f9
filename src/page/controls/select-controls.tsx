import { useSettled } from '@/controls';
import { BaseControl, type LabelProps, useLabelledId } from './base-control';

export interface SelectControlProps extends LabelProps {
  readonly options: readonly {
    readonly value: string;
    readonly label: string;
    /** The option can't be chosen. */
    readonly disabled?: boolean;
  }[];
  readonly value?: string;
  readonly onChange: (value: string) => void;
  /** Says what is chosen in a whole sentence. */
  readonly describedBy?: string;
}

/** A choice from a list that opens. */
export function SelectControl(allProps: SelectControlProps) {
  const { options, value, onChange, describedBy, ...props } = allProps;
  const settled = useSettled();
  const field = useLabelledId(props);
  return (
    <BaseControl {...props} id={field.id}>
      <select
        {...field}
        aria-description={describedBy}
        className="page-input"
        onChange={({ target }) => {
          onChange(target.value);
          settled();
        }}
        value={value}
      >
        {options.map(({ label, ...option }) => (
          <option key={option.value} {...option}>
            {label}
          </option>
        ))}
      </select>
    </BaseControl>
  );
}

export interface NamedOption {
  readonly key: string;
  readonly name: string;
}

export interface CustomSelectControlProps<Option extends NamedOption>
  extends LabelProps,
    Pick<SelectControlProps, 'describedBy'> {
  readonly options: readonly Option[];
  /** Nothing is chosen when absent. */
  readonly value?: NamedOption;
  readonly onChange: (option: Option) => void;
}

/** A choice among options that stand for more than a text: it reports the option itself. */
export function CustomSelectControl<Option extends NamedOption>(
  props: CustomSelectControlProps<Option>,
) {
  const { options, value, onChange, ...field } = props;
  const list = options.map(({ key, name }) => ({ value: key, label: name }));
  return (
    <SelectControl
      {...field}
      onChange={(key) => onChange(options.find((option) => option.key === key)!)}
      options={value ? list : [{ value: '', label: '' }, ...list]}
      value={value?.key ?? ''}
    />
  );
}
