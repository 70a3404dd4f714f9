import { clsx } from 'clsx';
import type { ReactNode } from 'react';

export interface PanelProps {
  readonly className?: string;
  readonly header?: ReactNode;
  readonly children?: ReactNode;
}

/** What stands beside the post: settings, or a plug-in's own views. */
export const Panel = ({ className, header, children }: PanelProps) => (
  <div className={clsx('page-control', className)}>
    {header && <h2 className="page-title">{header}</h2>}
    {children}
  </div>
);

export interface PanelBodyProps {
  readonly className?: string;
  readonly title: string;
  /** A person can close and open it. */
  readonly initialOpen?: boolean;
  readonly children?: ReactNode;
}

/** Settings that belong together, under a title that closes them. */
export const PanelBody = ({ className, title, initialOpen = true, children }: PanelBodyProps) => (
  <details className={clsx('page-control', 'page-panel-body', className)} open={initialOpen}>
    <summary className="page-title">{title}</summary>
    <div className="page-rows">{children}</div>
  </details>
);
