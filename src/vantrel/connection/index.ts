import { register, select } from '@/platform';
import { createQueues } from './analytics';
import { connectionStore } from './store';

/** Gets everything ready that this folder offers. Runs at every start; only the first one counts. */
export function connectSite(): void {
  if (select(connectionStore)) return;
  register(connectionStore);
  createQueues();
}
