import './page-frame.css';
import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import { usePreferredColorScheme } from '@/platform/device';

export interface PageFrameProps {
  /** Wears the theme. */
  readonly canvas: ReactNode;
  readonly canvasClassName?: string;
  /** The settings. */
  readonly children: ReactNode;
}

/** A web page in which something is edited. */
export const PageFrame = ({ canvas, canvasClassName, children }: PageFrameProps) => (
  <div className="page-frame" style={{ colorScheme: usePreferredColorScheme() }}>
    <div className={clsx('editor-styles-wrapper', canvasClassName)}>{canvas}</div>
    <div className="page-frame-settings">{children}</div>
  </div>
);
