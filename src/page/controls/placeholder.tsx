import type { ReactNode } from 'react';
import { AnyIcon, type IconSource } from '@/controls';

export interface PlaceholderProps {
  readonly icon?: IconSource;
  readonly label: string;
  readonly instructions?: ReactNode;
  readonly children?: ReactNode;
}

/** Stands in the place of a block that has nothing to show yet, and asks for what it needs. */
export const Placeholder = ({ icon, label, instructions, children }: PlaceholderProps) => (
  <section aria-label={label} className="page-control page-placeholder">
    <span className="page-title">
      {icon && <AnyIcon color="currentColor" icon={icon} />}
      {label}
    </span>
    {instructions}
    {children}
  </section>
);
