import { blockEditorStore } from '@/document';
import {
  __,
  addAction,
  addFilter,
  type Registry,
  type RegistryPlugin,
  select,
  use,
} from '@/platform';
import type { PathPattern, SupportedEndpoints } from './request-policy';
import { patchTextFonts } from './text-fonts';

/** What the host's web editor can do for a block that this editor can't edit. */
function getWebEditor(): 'on' | 'off' | 'none' {
  const { capabilities = {} } = select(blockEditorStore).getSettings();
  if (capabilities.unsupportedBlockEditor === true) return 'on';
  return capabilities.canEnableUnsupportedBlockEditor === true ? 'off' : 'none';
}

function getDetail(detail: string | null): string | null {
  const webEditor = getWebEditor();
  if (webEditor === 'none') return detail;
  const offer = __('You can edit this block using the web version of the editor.');
  return webEditor === 'on'
    ? offer
    : `${offer}\n\n${__(
        'Note: You must allow Corvanahub login to edit this block in the mobile editor.',
      )}`;
}

const getButtonLabel = (label: string): string =>
  getWebEditor() === 'off' ? __('Open Vantrel Security settings') : label;

/** Added after the plug-ins' filters, so that the offer of the web editor replaces their texts. */
export function addMissingBlockTexts(): void {
  addFilter('native.missing_block_detail', 'native/missing_block', getDetail);
  addFilter('native.missing_block_action_button', 'native/missing_block', getButtonLabel);
}

type AnyFunction = (...args: any[]) => unknown;

/** By store and action, a function that is called with the arguments of each such action. */
export type TrackedActions = Readonly<Record<string, Readonly<Record<string, AnyFunction>>>>;

/** Calls the tracker before the action. Its failure must not stop the action. */
const withTracker =
  (action: AnyFunction, track: AnyFunction): AnyFunction =>
  (...args) => {
    try {
      track(...args);
    } catch {}
    return action(...args);
  };

/** A plug-in of the store registry that counts what is done. */
export const trackActions: RegistryPlugin<TrackedActions> = (registry, tracked) => {
  const tracking = new Map<string, object>();
  const dispatch = (store: Parameters<Registry['dispatch']>[0]) => {
    const name = typeof store === 'string' ? store : store.name;
    const actions = registry.dispatch(store);
    if (!actions || !Object.hasOwn(tracked, name)) return actions;
    if (!tracking.has(name)) {
      const copy: Record<string, AnyFunction> = { ...actions };
      for (const [action, track] of Object.entries(tracked[name]))
        if (copy[action]) copy[action] = withTracker(copy[action], track);
      tracking.set(name, copy);
    }
    return tracking.get(name);
  };
  return { dispatch: dispatch as Registry['dispatch'] };
};

const namespace = 'folianter-mobile';

/** Nothing is tracked yet. */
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

const addUncachedEndpoints = (endpoints: readonly PathPattern[]) => [...endpoints, videos];

/** What the phone application adds to the editor. Runs at every start; only the first one adds. */
export function setupPhoneApp(): void {
  use(trackActions, trackedActions);
  addAction('native.pre-render', namespace, prepareTexts);
  addFilter('native.supported_endpoints', namespace, addEndpoints);
  addFilter('native.disabled_caching_endpoints', namespace, addUncachedEndpoints);
}
