import type { State } from '../state';
import { getBlockParents, getBlockRootClientId } from './tree';

/** Whether a block lies directly in the container or, `deep`, anywhere below it. */
export function isHolderOf(
  state: State,
  container: string,
  clientId: string | null | undefined,
  deep: boolean,
): boolean {
  if (!clientId) return false;
  return deep
    ? getBlockParents(state, clientId).includes(container)
    : getBlockRootClientId(state, clientId) === container;
}
