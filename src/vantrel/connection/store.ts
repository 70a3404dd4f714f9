/*
 * Keeps the site's connection as a Redux store: a reducer with plain actions for the state, and
 * procedures that ask the site through `siteRestClient` and note what it answers. Both registering
 * and the `getAuthorizationUrl` resolver put their address in `authorizationUrl`, so a user who
 * connects after a registration that gave one needs no further request. `connectUser` raises its
 * flag first, which lets a failed resolution run again, then waits for the address, checks it and
 * opens it.
 */
import {
  type ActionsOf,
  addQueryArgs,
  createReduxStore,
  getProtocol,
  isWebAddress,
  type ProcedureContext,
} from '@/platform';
import {
  type ConnectionState,
  type ConnectionStatus,
  getConnectionInitialState,
} from './initial-state';
import { siteRestClient } from './site-rest-client';

export const STORE_ID = 'vantrel-connection';

/** Actions that note one value: their type, what they call the value, and where the state has it. */
const setters = {
  setConnectionStatusIsFetching: [
    'SET_CONNECTION_STATUS_IS_FETCHING',
    'isFetching',
    'connectionStatusIsFetching',
  ],
  setSiteIsRegistering: ['SET_SITE_IS_REGISTERING', 'isRegistering', 'siteIsRegistering'],
  setUserIsConnecting: ['SET_USER_IS_CONNECTING', 'isConnecting', 'userIsConnecting'],
  setRegistrationError: ['SET_REGISTRATION_ERROR', 'registrationError', 'registrationError'],
  setAuthorizationUrl: ['SET_AUTHORIZATION_URL', 'authorizationUrl', 'authorizationUrl'],
  setConnectedPlugins: ['SET_CONNECTED_PLUGINS', 'connectedPlugins', 'connectedPlugins'],
  setConnectionErrors: ['SET_CONNECTION_ERRORS', 'connectionErrors', 'connectionErrors'],
} as const;

type Setters = typeof setters;
/**
 * Follows the third entry of a setter to the type in the state: for `setSiteIsRegistering` it is
 * the type of `siteIsRegistering`.
 */
type Value<Name extends keyof Setters> = ConnectionState[Setters[Name][2]];

type ConnectionAction = ActionsOf<
  {
    /**
     * Renames each key to the action type in the first entry, so `SET_SITE_IS_REGISTERING` carries
     * `isRegistering`. This works only while the table is `as const`; widened to plain strings,
     * the entries would no longer name single keys.
     */
    [Name in keyof Setters as Setters[Name][0]]: {
      readonly [Field in Setters[Name][1]]: Value<Name>;
    };
  } & {
    SET_CONNECTION_STATUS: { readonly connectionStatus: ConnectionStatus };
    FETCH_CONNECTION_STATUS: object;
    CLEAR_REGISTRATION_ERROR: object;
    DISCONNECT_USER_SUCCESS: object;
  }
>;

/**
 * The generated creators lose their types in `Object.fromEntries`, hence the cast.
 * `setSiteIsRegistering(true)` gives `{ type: 'SET_SITE_IS_REGISTERING', isRegistering: true }`.
 */
const actions = {
  ...(Object.fromEntries(
    Object.entries(setters).map(([name, [type, field]]) => [
      name,
      (value: unknown) => ({ type, [field]: value }),
    ]),
  ) as { readonly [Name in keyof Setters]: (value: Value<Name>) => ConnectionAction }),
  setConnectionStatus: (connectionStatus: ConnectionStatus): ConnectionAction => ({
    type: 'SET_CONNECTION_STATUS',
    connectionStatus,
  }),
  /** Changes nothing: nothing answers this action yet. */
  fetchConnectionStatus: (): ConnectionAction => ({ type: 'FETCH_CONNECTION_STATUS' }),
  clearRegistrationError: (): ConnectionAction => ({ type: 'CLEAR_REGISTRATION_ERROR' }),
  disconnectUserSuccess: (): ConnectionAction => ({ type: 'DISCONNECT_USER_SUCCESS' }),
};

/**
 * Handles the status and the clearing of the error by hand and finds the rest in `setters`. An
 * action it doesn't know returns the same state object, so nothing appears to have changed.
 */
function reducer(state: ConnectionState = {}, action: ConnectionAction): ConnectionState {
  // Merges instead of replacing, so a partial status is enough: `{ hasConnectedOwner: false }` and
  // `{ isRegistered: true }` end up side by side.
  const withStatus = (status: ConnectionStatus) => ({
    ...state,
    connectionStatus: { ...state.connectionStatus, ...status },
  });
  if (action.type === 'SET_CONNECTION_STATUS') return withStatus(action.connectionStatus);
  if (action.type === 'DISCONNECT_USER_SUCCESS') return withStatus({ isUserConnected: false });
  if (action.type === 'CLEAR_REGISTRATION_ERROR') return { ...state, registrationError: false };
  const setter = Object.values(setters).find(([type]) => type === action.type);
  const values: Readonly<Record<string, unknown>> = action;
  // The action and the state may use different names: `isRegistering` is read from the action and
  // written to `siteIsRegistering`.
  return setter ? { ...state, [setter[2]]: values[setter[1]] } : state;
}

/**
 * Shared by all calls, so a selector without a value returns the same object each time; a literal
 * in the selector would be a new one on each call and look like a change.
 */
const emptyRecord = {};
const emptyList: readonly unknown[] = [];

const selectors = {
  getConnectionStatus: (state: ConnectionState): ConnectionStatus =>
    state.connectionStatus || emptyRecord,
  /** Never, whatever was noted. */
  getConnectionStatusIsFetching: () => false,
  getSiteIsRegistering: (state: ConnectionState) => state.siteIsRegistering || false,
  getUserIsConnecting: (state: ConnectionState) => state.userIsConnecting || false,
  getRegistrationError: (state: ConnectionState) => state.registrationError || false,
  /** One address serves, whatever redirect address it was first asked for with. */
  getAuthorizationUrl: (state: ConnectionState, _redirectUri?: string) =>
    state.authorizationUrl || false,
  getUserConnectionData: (state: ConnectionState) => state.userConnectionData || false,
  getConnectedPlugins: (state: ConnectionState) => state.connectedPlugins || emptyList,
  getConnectionErrors: (state: ConnectionState) => state.connectionErrors || emptyList,
  getQzhubUser: (state: ConnectionState) => state.userConnectionData?.currentUser?.qzhubUser,
  getBlogId: (state: ConnectionState) => state.userConnectionData?.currentUser?.blogId,
};

/**
 * Knows the plain actions alone, so a procedure that starts another passes it to `dispatch` as a
 * function, as `resolveAuthorizationUrl` does.
 */
type Context = ProcedureContext<typeof selectors, typeof actions>;

interface RegistrationOptions {
  readonly registrationNonce?: string;
  /** Where the hosted service sends the user back to. */
  readonly redirectUri?: string;
}

const registerSite =
  ({ registrationNonce, redirectUri }: RegistrationOptions) =>
  async ({ dispatch }: Context) => {
    // Comes before the request, so that an earlier failure isn't shown while the new attempt runs.
    dispatch.clearRegistrationError();
    dispatch.setSiteIsRegistering(true);
    try {
      const answer = await siteRestClient.registerSite(registrationNonce, redirectUri);
      // Reached only when the site has answered; a failure leaves both the status and the address
      // untouched.
      dispatch.setConnectionStatus({ isRegistered: true });
      dispatch.setAuthorizationUrl(answer.authorizeUrl);
      return answer;
    } catch (error) {
      dispatch.setRegistrationError(error);
      // The caller gets the same error object that the store keeps, so views can show it and
      // callers can still stop.
      throw error;
    } finally {
      dispatch.setSiteIsRegistering(false);
    }
  };

/** An address without a scheme stays on the page's own site. */
export function leaveFor(address: string): void {
  // "/settings" has no scheme and passes; "javascript:alert(1)" has one that isn't the web's and
  // throws before the page is left.
  if (getProtocol(address) && !isWebAddress(address))
    throw new Error(`"${address}" doesn’t lead to the web.`);
  location.assign(address);
}

interface UserConnectionOptions {
  /** Tells the hosted service where the user came from. */
  readonly from?: string;
  /** Opens the address; without it, the page is left for it. */
  readonly redirectFunc?: (address: string) => void;
  readonly redirectUri?: string;
}

const connectUser =
  ({ from, redirectFunc = leaveFor, redirectUri }: UserConnectionOptions = {}) =>
  async ({ dispatch, select, resolveSelect }: Context): Promise<string> => {
    // Must come before the address is asked for: this action is what `shouldInvalidate` waits for,
    // and without it a failed resolution would not be tried again.
    dispatch.setUserIsConnecting(true);
    const address = (await resolveSelect.getAuthorizationUrl(redirectUri)) || '';
    // A failed request shows up here as a missing address, so its own error is thrown if there is
    // one. It is looked up by the same arguments as the resolution, `[redirectUri]`. The general
    // error is for a request that succeeded but brought no usable address.
    if (!isWebAddress(address))
      throw (
        select.getResolutionError('getAuthorizationUrl', [redirectUri]) ??
        new Error(`The site gave no web address to connect at: "${address}"`)
      );
    // Encoded twice: that is how the hosted service reads it.
    const url = from ? addQueryArgs(address, { from: encodeURIComponent(from) }) : address;
    redirectFunc(url);
    return url;
  };

/**
 * Only returns the answer; `resolveAuthorizationUrl` is what notes the address in the state.
 */
const fetchAuthorizationUrl = (redirectUri?: string) => (): Promise<{ authorizeUrl?: string }> =>
  siteRestClient.fetchAuthorizationUrl(redirectUri);

const refreshConnectedPlugins =
  () =>
  ({ dispatch }: Context): Promise<unknown> =>
    siteRestClient.fetchConnectedPlugins().then((plugins) => {
      // Skipped when the request fails, so the last known plug-ins stay while the caller gets the
      // rejection.
      dispatch.setConnectedPlugins(plugins);
      return plugins;
    });

const resolveAuthorizationUrl =
  (redirectUri?: string) =>
  ({ dispatch }: Context) =>
    dispatch(fetchAuthorizationUrl(redirectUri)).then(({ authorizeUrl }) =>
      dispatch.setAuthorizationUrl(authorizeUrl),
    );

export const connectionStore = createReduxStore(STORE_ID, {
  reducer,
  /** Asked for when the store is registered: the page may tell it late. */
  get initialState(): ConnectionState {
    // Takes the API root and both nonces out, so that they don't become part of the state. The
    // page's own values are spread last and win over the empty records.
    const { apiRoot, apiNonce, registrationNonce, ...state } = getConnectionInitialState();
    return { connectedPlugins: emptyRecord, connectionErrors: emptyRecord, ...state };
  },
  actions: {
    ...actions,
    fetchAuthorizationUrl,
    registerSite,
    connectUser,
    refreshConnectedPlugins,
  },
  selectors,
  resolvers: {
    getAuthorizationUrl: Object.assign(resolveAuthorizationUrl, {
      // An address from the page or from `registerSite` counts as well, for any `redirectUri`.
      isFulfilled: (state: ConnectionState) => Boolean(state.authorizationUrl),
      /** An address that couldn't be had is asked for again when the user tries again. */
      shouldInvalidate: ({ type }: ConnectionAction) => type === 'SET_USER_IS_CONNECTING',
    }),
  },
});
