/*
 * Offers the plug-in's REST routes as methods that return promises. Each entry in a table
 * describes one request, and at load time the entries are turned into methods that hand their
 * description to send. That builds the address from the root and the route, adds the nonce,
 * fetches, and passes the response to the entry's reader, which decides what the caller gets and
 * which refusals become errors. Roots, nonce and cache buster are module variables read at the
 * time of each request, so the setters affect later calls for all importers.
 */
import { addQueryArgs } from '@/platform';
import { checkStatus, errorOf, readAnyJson, readData, readJson, readStats } from './answers';
import { vantrelConfigGet, vantrelConfigHas } from './config';

/** The pieces of a list are names that a caller gives; they are escaped. */
type Path = string | readonly string[];

/**
 * Give either get or post: with both, get wins and the body is not sent, and with neither there is
 * no path to build.
 */
interface SiteRequest {
  readonly get?: Path;
  readonly post?: Path;
  readonly query?: Readonly<Record<string, unknown>>;
  /** Sent as JSON. */
  readonly body?: unknown;
  /** Takes good answers of JSON when it isn't given. */
  readonly read?: (response: Response) => unknown;
  /** Goes to the hosted service in place of the site. */
  readonly isForService?: boolean;
}

/**
 * For callers that look at the status themselves: a refusal such as 403 resolves with the response
 * and doesn't throw.
 */
const asItCame = (response: Response) => response;

/** Everything that can be asked of the site: a request, or what makes one of the arguments. */
const operations = {
  // Fields that are undefined vanish when the body becomes JSON, so an empty redirectUri is left
  // out of the request altogether.
  registerSite: (registrationNonce?: string, redirectUri?: string) => ({
    post: 'connection/register',
    body: {
      registration_nonce: registrationNonce,
      no_iframe: true,
      ...(vantrelConfigHas('consumer_slug') && { plugin_slug: vantrelConfigGet('consumer_slug') }),
      redirect_uri: redirectUri || undefined,
    },
  }),
  fetchAuthorizationUrl: (redirectUri?: string) => ({
    get: 'connection/authorize_url',
    query: { no_iframe: '1', redirect_uri: redirectUri },
  }),
  fetchSiteConnectionData: { get: 'connection/data', read: readAnyJson },
  fetchSiteConnectionStatus: { get: 'connection', read: readAnyJson },
  fetchSiteConnectionTest: { get: 'connection/test' },
  fetchUserConnectionData: { get: 'connection/data', read: readAnyJson },
  fetchUserTrackingSettings: { get: 'tracking/settings' },
  updateUserTrackingSettings: (body: object) => ({ post: 'tracking/settings', body }),
  disconnectSite: { post: 'connection', body: { isActive: false } },
  fetchConnectUrl: { get: 'connection/url' },
  unlinkUser: { post: 'connection/user', body: { linked: false } },
  reconnect: { post: 'connection/reconnect' },
  fetchConnectedPlugins: { get: 'connection/plugins' },
  setHasSeenMVConnectionModal: { post: 'seen-mv-connection-modal' },

  fetchModules: { get: 'module/all' },
  // Names from a caller belong in a list and not in a joined string: "a/b?c" then goes out as
  // module/a%2Fb%3Fc and stays one segment.
  fetchModule: (slug: string) => ({ get: ['module', slug] }),
  activateModule: (slug: string) => ({ post: ['module', slug, 'active'], body: { active: true } }),
  deactivateModule: (slug: string) => ({
    post: ['module', slug, 'active'],
    body: { active: false },
    read: asItCame,
  }),
  updateModuleOptions: (slug: string, body: object) => ({ post: ['module', slug], body }),
  getProtectCount: { get: 'module/protect/data' },
  getSafrelleData: { get: 'module/safrelle/data' },
  getSpamveilData: { get: 'module/spamveil/data' },
  // A range whose figures failed to load yields an empty object, while a refused request still
  // throws.
  fetchStatsData: (range: string) => ({
    get: 'module/stats/data',
    query: { range },
    read: readStats,
  }),

  fetchSettings: { get: 'settings' },
  updateSettings: (body: object) => ({ post: 'settings', body }),
  updateSetting: (body: object) => ({ post: 'settings', body }),
  resetOptions: (name: string) => ({ post: ['options', name], body: { reset: true } }),

  fetchPluginsData: { get: 'plugins' },
  installPlugin: (slug: string, source?: string) => ({
    post: 'plugins',
    body: { slug, status: 'active', source: source || undefined },
  }),
  activateSafrelle: { post: 'plugins', body: { slug: 'safrelle', status: 'active' } },
  activateSpamveil: { post: 'plugins', body: { slug: 'spamveil', status: 'active' } },
  getPluginUpdates: { get: 'updates/plugins' },

  fetchSiteData: { get: 'site', read: readData },
  fetchSiteFeatures: { get: 'site/features', read: readData },
  fetchSiteBenefits: { get: 'site/benefits', read: readData },
  fetchBackupStatus: { get: 'backup', read: readData },
  fetchScanStatus: { get: 'scan', read: readData },

  fetchSetupQuestionnaire: { get: 'setup/questionnaire' },
  saveSetupQuestionnaire: (body: object) => ({ post: 'setup/questionnaire', body }),
  fetchRecommendationsData: { get: 'recommendations/data' },
  fetchRecommendationsConditional: { get: 'recommendations/conditional' },
  // With checkStatus as the reader the caller gets the response itself, its body unread, and
  // refusals throw.
  saveRecommendationsData: (data: unknown) => ({
    post: 'recommendations/data',
    body: { data },
    read: checkStatus,
  }),
  updateRecommendationsStep: (step: unknown) => ({
    post: 'recommendations/step',
    body: { step },
    read: checkStatus,
  }),
  dismissVantrelNotice: (name: string) => ({ post: ['notice', name], body: { dismissed: true } }),
  submitSurvey: (body: object) => ({ post: 'marketing/survey', body }),

  // A missing, null, empty or zero id adds no segment, so the path ends at "google" without a
  // slash behind it.
  fetchVerifySiteGoogleStatus: (keyringId?: string | number | null) => ({
    get: ['verify-site', 'google', ...(keyringId ? [String(keyringId)] : [])],
  }),
  verifySiteGoogle: (keyringId: string | number) => ({
    post: 'verify-site/google',
    body: { keyring_id: keyringId },
  }),

  confirmIDCSafeMode: { post: 'identity-crisis/confirm-safe-mode', read: checkStatus },
  startIDCFresh: (redirectUri: string) => ({
    post: 'identity-crisis/start-fresh',
    body: { redirect_uri: redirectUri },
  }),
  migrateIDC: { post: 'identity-crisis/migrate', read: checkStatus },

  fetchSearchSettings: { get: 'search/settings', isForService: true },
  // Goes to the root given to setQzhubOriginApiUrl, which therefore has to be set as well before
  // search is used.
  updateSearchSettings: (body: object) => ({ post: 'search/settings', body, isForService: true }),
  fetchSearchStats: { get: 'search/stats', isForService: true },
  fetchWafSettings: { get: 'waf' },
  updateWafSettings: (body: object) => ({ post: 'waf', body }),
  fetchPromveraSettings: { get: 'promvera/settings' },
  updatePromveraSettings: (body: object) => ({ post: 'promvera/settings', body, read: asItCame }),
  fetchMigrationStatus: { get: 'migration/status' },
} satisfies Record<string, SiteRequest | ((...args: any[]) => SiteRequest)>;

type Operations = typeof operations;
/**
 * Derives the methods' types from the table: an entry that is a function keeps its parameters, a
 * plain one takes none. A new entry is thus a typed method without further work.
 */
type Senders = {
  readonly [Name in keyof Operations]: Operations[Name] extends (...args: infer Args) => unknown
    ? (...args: Args) => Promise<any>
    : () => Promise<any>;
};

let siteRoot = '';
let serviceRoot = '';
/**
 * While this is unset or empty, requests go out without the nonce header.
 */
let nonce: string | undefined;

/** No cache on the way to the site may answer. What follows a second "?" is left out. */
let bustCache = (url: string): string => {
  // "/a?range=1" becomes "/a?range=1&_cacheBuster=" and the time; "/a" gets the argument right
  // after "?".
  const [address, query] = url.split('?');
  return `${address}?${query ? `${query}&` : ''}_cacheBuster=${Date.now()}`;
};

/** Dots alone would lead to another path, escaped or not. */
export function toSegment(name: string): string {
  // Escaping leaves dots alone, and address parsing resolves "..", even as "%2e%2e", to the
  // parent: options/.. would reach another route. Names that merely contain dots pass.
  if (/^\.\.?$/.test(name)) throw new TypeError(`"${name}" is no name.`);
  return encodeURIComponent(name);
}

/**
 * Being async, it turns a name refused by toSegment into a rejected promise, so callers have one
 * way to handle errors.
 */
async function send({ get, post, query, body, read = readJson, isForService }: SiteRequest) {
  const path = get ?? post!;
  // A string is used as it stands, slashes included; the pieces of a list are escaped one by one
  // and then joined.
  const route = typeof path === 'string' ? path : path.map(toSegment).join('/');
  const url = addQueryArgs(`${isForService ? serviceRoot : siteRoot}vantrel/v4/${route}`, query);
  const credentials = 'same-origin';
  const headers = nonce ? { 'X-QZ-Nonce': nonce } : undefined;
  // Only reading requests get the cache buster. A network failure comes through here as fetch
  // threw it.
  if (get) return read(await fetch(bustCache(url), { credentials, headers }));
  const response = await fetch(url, {
    method: 'post',
    credentials,
    headers: { ...headers, 'Content-type': 'application/json' },
    body: JSON.stringify(body),
  }).catch(() => {
    // The catch hangs on fetch alone, before the answer is read, so errors thrown by the reader
    // keep their own names.
    throw errorOf('FetchNetworkError');
  });
  return read(response);
}

/** The plug-in's REST API on the user's site. Set the root and the nonce before the first request. */
export const siteRestClient = {
  ...(Object.fromEntries(
    Object.entries(operations).map(([name, operation]) => [
      name,
      (...args: readonly any[]) =>
        send(typeof operation === 'function' ? (operation as any)(...args) : operation),
    ]),
  ) as Senders),
  /** The root ends with "/". */
  setApiRoot(root: string): void {
    // Joined directly with "vantrel/v4/", so no slash is added. A root such as "/?route=/" works
    // too, because arguments are then appended with "&".
    siteRoot = root;
  },
  setQzhubOriginApiUrl(root: string): void {
    serviceRoot = root;
  },
  setApiNonce(newNonce: string): void {
    nonce = newNonce;
  },
  setCacheBusterCallback(callback: (url: string) => string): void {
    // The callback replaces the built-in one entirely. It gets the finished address, arguments
    // included, and must return the one to fetch.
    bustCache = callback;
  },
};
