// What wraps the view of a layout grid's column.

import { alignColumn } from '@/blocks/layout-grid-column/align-column';
import { withDispatch } from '@/platform';

export const withUpdateAlignment = () =>
  withDispatch((_, { clientId }: { readonly clientId: string }, registry) => ({
    updateAlignment: (value?: string) => alignColumn(registry, clientId, value),
  }));
