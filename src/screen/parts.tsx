import { Children, type ReactNode } from 'react';
import { Boundary } from '@/controls';

/**
 * Each child fails by itself, while it is drawn and as it goes. Whatever is missing on the screen, the
 * post can still be handed over to the host.
 */
export const Parts = ({ children }: { readonly children: ReactNode }) =>
  Children.map(children, (part) => <Boundary>{part}</Boundary>);
