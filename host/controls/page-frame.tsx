import './page-frame.css';
import type { ReactNode } from 'react';
import { usePreferredColorScheme } from '@/platform/device';

export interface PageFrameProps {
  /** Wears the theme. */
  readonly canvas: ReactNode;
  /** The settings. */
  readonly children: ReactNode;
}

/** A web page in which something is edited. */
export const PageFrame = ({ canvas, children }: PageFrameProps) => (
  <div className="page-frame" style={{ colorScheme: usePreferredColorScheme() }}>
    <div className="editor-styles-wrapper">{canvas}</div>
    <div className="page-frame-settings">{children}</div>
  </div>
);
