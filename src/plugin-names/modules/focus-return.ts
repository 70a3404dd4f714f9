import type { ReactNode } from 'react';
import { deprecated } from '@/platform';

/** For plug-ins that still put it around their views. */
export function FocusReturnProvider({ children }: { readonly children?: ReactNode }): ReactNode {
  deprecated('qz.components.FocusReturnProvider component', {
    since: '5.7',
    hint: 'This provider is not used anymore. You can just remove it from your codebase',
  });
  return children;
}
