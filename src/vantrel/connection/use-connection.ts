import { useEffect } from 'react';
import { useDispatch, useSelect } from '@/platform';
import { getConnectionInitialState } from './initial-state';
import { siteRestClient } from './site-rest-client';
import { connectionStore, leaveFor } from './store';

interface ConnectionOptions {
  /** Allows the site to be registered. The page's own when absent. */
  readonly registrationNonce?: string;
  /** Where the site's REST API is, with "/" at the end. The page's own when absent. */
  readonly apiRoot?: string;
  /** Shows the site who asks. The page's own when absent. */
  readonly apiNonce?: string;
  /** Where the hosted service sends the user back to. */
  readonly redirectUri?: string;
  /** Registers the site as soon as the view is there. */
  readonly autoTrigger?: boolean;
  /** Tells the hosted service where the user came from. */
  readonly from?: string;
  /** Registers the site alone. */
  readonly skipUserConnection?: boolean;
}

/** The site's connection, and what a view needs to register the site and connect the user. */
export function useConnection(options: ConnectionOptions = {}) {
  const page = getConnectionInitialState();
  const {
    registrationNonce = page.registrationNonce,
    apiRoot = page.apiRoot,
    apiNonce = page.apiNonce,
    redirectUri,
    autoTrigger,
    from,
    skipUserConnection,
  } = options;
  const { registerSite, connectUser, refreshConnectedPlugins } = useDispatch(connectionStore);
  const connection = useSelect((select) => {
    const store = select(connectionStore);
    return {
      siteIsRegistering: store.getSiteIsRegistering(),
      userIsConnecting: store.getUserIsConnecting(),
      userConnectionData: store.getUserConnectionData(),
      connectedPlugins: store.getConnectedPlugins(),
      connectionErrors: store.getConnectionErrors(),
      ...store.getConnectionStatus(),
      registrationError: store.getRegistrationError(),
    };
  }, []);

  async function handleConnectUser(): Promise<string | undefined> {
    if (!skipUserConnection) return connectUser({ from, redirectUri });
    if (redirectUri) leaveFor(redirectUri);
    return redirectUri;
  }

  async function handleRegisterSite(event?: { preventDefault(): void }) {
    event?.preventDefault();
    if (!connection.isRegistered) await registerSite({ registrationNonce, redirectUri });
    return handleConnectUser();
  }

  // A view that knows neither must not take them from the others.
  useEffect(() => {
    if (apiRoot) siteRestClient.setApiRoot(apiRoot);
    if (apiNonce) siteRestClient.setApiNonce(apiNonce);
  }, [apiRoot, apiNonce]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the view has come
  useEffect(() => {
    if (!autoTrigger || connection.siteIsRegistering || connection.userIsConnecting) return;
    // Nobody waits for it; the store keeps what went wrong.
    handleRegisterSite().catch(() => {});
  }, []);

  return { ...connection, handleRegisterSite, handleConnectUser, refreshConnectedPlugins };
}
