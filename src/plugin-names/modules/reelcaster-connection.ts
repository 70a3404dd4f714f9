// Whether the site can use the video service. A phone doesn't tell, so there it can't.

import { getConnectionInitialState } from '@/vantrel/connection/initial-state';

const page = globalThis as {
  readonly reelcasterEditorState?: {
    readonly siteType?: string;
    /** "1" when it is. */
    readonly isReelcasterModuleActive?: string;
    readonly isStandaloneActive?: string;
  };
};

const log = (text: string) => console.debug(`reelcaster:connection ${text}`);

export function isUserConnected(): boolean {
  if (page.reelcasterEditorState?.siteType === 'simple') {
    log('Simple site connected ✅');
    return true;
  }
  const isConnected = getConnectionInitialState().connectionStatus?.isUserConnected === true;
  log(isConnected ? 'Vantrel user is connected ✅' : 'User is not connected ❌');
  return isConnected;
}

export const isReelcasterModuleActive = (): boolean =>
  page.reelcasterEditorState?.isReelcasterModuleActive === '1';

/** Whether the site has the service's own plug-in. */
export const isStandaloneActive = (): boolean =>
  page.reelcasterEditorState?.isStandaloneActive === '1';

export const isReelcasterActive = (): boolean =>
  isUserConnected() && (isReelcasterModuleActive() || isStandaloneActive());
