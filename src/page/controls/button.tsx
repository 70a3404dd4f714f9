import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { AnyIcon, type IconSource, useSettled } from '@/controls';

export interface ButtonProps extends ComponentProps<'button'> {
  readonly icon?: IconSource;
  readonly iconSize?: number;
  /** Spoken, and shown by a mouse that rests; a button that is only an icon needs it. */
  readonly label?: string;
  /** For buttons that stay pressed. */
  readonly isPressed?: boolean;
  /** A short text at the icon's foot, such as the level of a heading. */
  readonly 'data-subscript'?: string | number;
  readonly variant?: 'primary' | 'secondary' | 'link';
}

export function Button(props: ButtonProps) {
  const { icon, iconSize = 24, label, isPressed, variant, className, children, ...rest } = props;
  const isIcon = icon !== undefined && !children;
  const settled = useSettled();
  return (
    <button
      aria-label={label}
      aria-pressed={isPressed}
      title={label}
      type="button"
      {...rest}
      onClick={(event) => {
        rest.onClick?.(event);
        settled();
      }}
      className={clsx('page-button', isIcon && 'is-icon', variant && `is-${variant}`, className)}
    >
      {icon && <AnyIcon color="currentColor" icon={icon} size={iconSize} />}
      {children}
    </button>
  );
}

/** Buttons in a row that belong together. */
export const ButtonGroup = ({ className, ...rest }: ComponentProps<'div'>) => (
  // biome-ignore lint/a11y/useSemanticElements: a fieldset is for what is filled in
  <div role="group" {...rest} className={clsx('page-group', className)} />
);
