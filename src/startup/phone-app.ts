import { addAction, addFilter, use } from '@/platform';
import { addMissingBlockTexts } from './missing-block-texts';
import type { SupportedEndpoints } from './request-policy';
import { patchTextFonts } from './text-fonts';
import { type TrackedActions, trackActions } from './tracked-actions';

const namespace = 'folianter-mobile';

/** Nothing is counted until the host's product says what. */
const trackedActions: TrackedActions = {};

const videos = 'rest/v1.1/videos.*';
const media = ['qzhub/v2/(media)/.*', 'qzhub/v2/reelcaster/meta.*'];

function prepareTexts(): void {
  addMissingBlockTexts();
  patchTextFonts();
}

const addEndpoints = (endpoints: SupportedEndpoints): SupportedEndpoints => ({
  ...endpoints,
  GET: [...(endpoints.GET ?? []), videos],
  POST: [...(endpoints.POST ?? []), ...media],
});

const addUncachedEndpoints = (endpoints: readonly string[]) => [...endpoints, videos];

/** What the phone application adds to the editor. Runs at every start, and counts once. */
export function setupPhoneApp(): void {
  use(trackActions, trackedActions);
  addAction('native.pre-render', namespace, prepareTexts);
  addFilter('native.supported_endpoints', namespace, addEndpoints);
  addFilter('native.disabled_caching_endpoints', namespace, addUncachedEndpoints);
}
