/*
 * Draws a choice as radio buttons that get their group through a context, so options may sit at
 * any depth among the children. The group supplies the chosen value and `choose`; an option
 * compares its own value with the former and calls the latter when picked. The mark moves once the
 * caller passes the new value back.
 */
import { createContext, type ReactNode, useContext, useId } from 'react';
import { AnyIcon, type IconSource, useSettled } from '@/controls';
import { Fieldset, type LabelProps } from './base-control';

interface Group {
  readonly name: string;
  readonly value?: string;
  readonly choose: (value: string) => void;
}

/**
 * What an option gets with no group around it: picking it then does nothing.
 */
const GroupContext = createContext<Group>({ name: '', choose: () => {} });

export interface ToggleGroupControlProps extends LabelProps {
  readonly value?: string;
  readonly onChange: (value: string) => void;
  /** The options to choose from. */
  readonly children?: ReactNode;
}

/** A choice among a few options that stand side by side. */
export function ToggleGroupControl(props: ToggleGroupControlProps) {
  const { value, onChange, children, ...field } = props;
  // Browsers join radio buttons by name, so each group needs its own, or choices in one would
  // clear another.
  const name = useId();
  const settled = useSettled();
  const choose = (next: string) => {
    onChange(next);
    settled();
  };
  return (
    <Fieldset {...field}>
      <GroupContext value={{ name, value, choose }}>
        <span className="page-group">{children}</span>
      </GroupContext>
    </Fieldset>
  );
}

interface OptionProps {
  readonly value: string;
  readonly label: string;
}

function Option({ value, label, children }: OptionProps & { readonly children?: ReactNode }) {
  const { name, value: current, choose } = useContext(GroupContext);
  // `children` take the place of the visible text; the label then appears as a title, and names
  // the input in both cases.
  return (
    <label className="page-button page-choice" title={children ? label : undefined}>
      <input
        aria-label={label}
        checked={value === current}
        name={name}
        onChange={() => choose(value)}
        type="radio"
      />
      {children ?? label}
    </label>
  );
}

/** An option that is a text. */
export const ToggleGroupControlOption = (props: OptionProps) => <Option {...props} />;

export interface IconOptionProps extends OptionProps {
  readonly icon: IconSource;
}

/** An option that is an icon; its label is spoken. */
export const ToggleGroupControlOptionIcon = ({ icon, ...option }: IconOptionProps) => (
  <Option {...option}>
    <AnyIcon color="currentColor" icon={icon} />
  </Option>
);
