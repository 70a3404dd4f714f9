import { afterEach, expect, test, vi } from 'vitest';
import { isReelcasterActive } from './reelcaster-connection';

afterEach(() => {
  vi.unstubAllGlobals();
});

test.each([
  [{ siteType: 'simple', isStandaloneActive: '1' }, false, true],
  [{ isReelcasterModuleActive: '1' }, true, true],
  [{ isReelcasterModuleActive: '1' }, false, false],
  [{ isReelcasterModuleActive: '0' }, true, false],
])('with %j, and a connected user: %s, the video service is active: %s', (...expected) => {
  const [site, isUserConnected, isActive] = expected;
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  vi.stubGlobal('reelcasterEditorState', site);
  vi.stubGlobal('VT_CONNECTION_INITIAL_STATE', { connectionStatus: { isUserConnected } });
  expect(isReelcasterActive()).toBe(isActive);
});
