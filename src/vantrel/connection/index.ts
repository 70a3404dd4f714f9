import { register, select } from '@/platform';
import { createQueues } from './analytics';
import { connectionStore } from './store';

export { getConnectionInitialState } from './initial-state';
export { siteRestClient } from './site-rest-client';
export { useAnalytics } from './use-analytics';
export { useConnection } from './use-connection';
export { useModuleStatus } from './use-module-status';
export { connectionStore };

/** Gets everything ready that this folder offers. Runs at every start; only the first one counts. */
export function connectSite(): void {
  if (select(connectionStore)) return;
  register(connectionStore);
  createQueues();
}
