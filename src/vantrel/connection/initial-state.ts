export interface ConnectionStatus {
  readonly isRegistered?: boolean;
  readonly isUserConnected?: boolean;
  /** Somebody's account on the hosted service answers for the site. */
  readonly hasConnectedOwner?: boolean;
}

export interface UserConnectionData {
  readonly currentUser?: {
    readonly blogId?: number;
    /** The user's account on the hosted service. */
    readonly qzhubUser?: { readonly ID?: number; readonly login?: string };
  };
}

export interface ConnectionState {
  readonly connectionStatus?: ConnectionStatus;
  readonly connectionStatusIsFetching?: boolean;
  readonly siteIsRegistering?: boolean;
  readonly userIsConnecting?: boolean;
  readonly registrationError?: unknown;
  /** Where the user lets the hosted service connect with the site. */
  readonly authorizationUrl?: string;
  readonly userConnectionData?: UserConnectionData;
  readonly connectedPlugins?: unknown;
  readonly connectionErrors?: unknown;
}

interface ConnectionInitialState extends ConnectionState {
  /** Ends with "/". */
  readonly apiRoot?: string;
  readonly apiNonce?: string;
  readonly registrationNonce?: string;
}

const page = globalThis as { readonly VT_CONNECTION_INITIAL_STATE?: ConnectionInitialState };

/** What the page around the editor tells of the site's connection; a phone tells nothing. */
export const getConnectionInitialState = (): ConnectionInitialState =>
  page.VT_CONNECTION_INITIAL_STATE ?? {};
