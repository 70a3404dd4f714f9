import { clsx } from 'clsx';
import { type ReactNode, useId } from 'react';

/** What every control with a name takes. */
export interface LabelProps {
  readonly label?: ReactNode;
  /** Leaves the name to screen readers. */
  readonly hideLabelFromVision?: boolean;
  /** An explanation below. */
  readonly help?: ReactNode;
  readonly className?: string;
}

/** For the element that the name and the explanation belong to. */
export function useLabelledId({ help }: LabelProps) {
  const id = useId();
  return { id, 'aria-describedby': help ? `${id}-help` : undefined };
}

const getLabelClass = ({ hideLabelFromVision }: LabelProps) =>
  hideLabelFromVision ? 'page-unseen' : 'page-label';

const Help = ({ id, children }: { readonly id?: string; readonly children?: ReactNode }) =>
  children ? (
    <p className="page-help" id={id && `${id}-help`}>
      {children}
    </p>
  ) : null;

export interface BaseControlProps extends LabelProps {
  /** The id of the element inside, as `useLabelledId` gives it. */
  readonly id?: string;
  readonly children?: ReactNode;
}

/** Something with its name above and an explanation below. */
function LabelledControl(props: BaseControlProps) {
  const { id, label, help, className, children } = props;
  return (
    <div className={clsx('page-control', className)}>
      {label && (
        <label className={getLabelClass(props)} htmlFor={id}>
          {label}
        </label>
      )}
      {children}
      <Help id={id}>{help}</Help>
    </div>
  );
}

/** Looks like a name, where a screen reader learns the name otherwise. */
const VisualLabel = ({ children }: { readonly children?: ReactNode }) => (
  <span className="page-label">{children}</span>
);

export const BaseControl = Object.assign(LabelledControl, { VisualLabel });

export interface FieldsetProps extends LabelProps {
  /** Called when the pointer or the focus comes. */
  readonly onMouseOver?: () => void;
  /** Called when one of them goes. */
  readonly onMouseOut?: () => void;
  readonly children?: ReactNode;
}

/** Several controls under one name. */
export function Fieldset(props: FieldsetProps) {
  const { label, help, className, children } = props;
  const { id, ...described } = useLabelledId(props);
  const { onMouseOver, onMouseOut } = props;
  const visits = {
    onBlur: onMouseOut,
    onFocus: onMouseOver,
    onPointerEnter: onMouseOver,
    onPointerLeave: onMouseOut,
  };
  return (
    <fieldset {...described} {...visits} className={clsx('page-control', className)}>
      {label && <legend className={getLabelClass(props)}>{label}</legend>}
      {children}
      <Help id={id}>{help}</Help>
    </fieldset>
  );
}
