import type { BoundSelectors, ProcedureContext } from '@/platform';
import type * as selectors from '../store-selectors';

export type Select = BoundSelectors<typeof selectors>;

/** An action in several steps. Each `select` reads the state of its moment. */
export type Procedure<Result = void> = (
  context: Pick<ProcedureContext, 'dispatch' | 'registry'> & { readonly select: Select },
) => Result;
