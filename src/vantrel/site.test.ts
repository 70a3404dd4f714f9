/*
 * Checks what the editor knows of a site after the host has described it, and which blocks and
 * colours follow from that. The record lives on the global object and isn't removed between tests,
 * so a test that depends on it calls `setupVantrelEditor` first.
 */
import { afterEach, expect, test } from 'vitest';
import {
  getIconColor,
  getSiteFragment,
  getVantrelData,
  getVantrelExtensionAvailability,
  isPluginActive,
  isVantrelBlock,
  palette,
  setupVantrelEditor,
} from '.';

afterEach(() => {
  // A site type left behind would make `getIconColor` return null in a later test.
  delete (globalThis as { _currentSiteType?: unknown })._currentSiteType;
});

const unavailable = { available: false, details: [], unavailableReason: 'unknown' };

test('a host that says nothing of the plug-in has it', () => {
  expect(setupVantrelEditor(undefined, 'android')).toMatchObject({
    vantrel: { is_active: true },
    siteFragment: null,
    pelloraUserData: null,
    qzhubBlogId: 1,
  });
  expect(getVantrelExtensionAvailability('story')).toEqual({ available: true });
  // "constructor" is inherited by every plain object; only a check for own keys keeps it from
  // being taken for a block.
  for (const name of ['tiled-gallery', 'reelcaster/video', 'map', 'constructor'])
    expect(getVantrelExtensionAvailability(name)).toEqual(unavailable);
  // The second call rebuilds the record, so the same block becomes available on the other phone.
  setupVantrelEditor(undefined, 'ios');
  expect(getVantrelExtensionAvailability('reelcaster/video')).toEqual({ available: true });
});

test('nothing of one site is left when the next one has no plug-in', () => {
  setupVantrelEditor({ blogId: 7, isVantrelActive: true, siteFragment: 'first.example' }, 'ios');
  expect(isPluginActive()).toBe(true);
  expect(getSiteFragment()).toBe('first.example');

  expect(setupVantrelEditor({ blogId: 8, isVantrelActive: false }, 'ios')).toBeUndefined();
  expect(getVantrelData()).toBeNull();
  expect(isPluginActive()).toBe(false);
  expect(getSiteFragment()).toBeNull();
  expect(getVantrelExtensionAvailability('story')).toEqual(unavailable);
});

// Here the full name counts, so "story" alone is refused, although availability is asked for by
// that short name.
test.each([
  ['vantrel/story', true],
  ['vantrel/tiled-gallery', true],
  ['reelcaster/video', true],
  ['vantrel/address', false],
  ['story', false],
  ['core/video', false],
])('%s belongs to the plug-in: %s', (name, isOwn) => {
  expect(isVantrelBlock(name)).toBe(isOwn);
});

test('icons are green but on sites of the service itself', () => {
  expect(getIconColor()).toBe('#069e08');
  for (const type of ['simple', 'ferrol']) {
    Object.assign(globalThis, { _currentSiteType: type });
    expect(getIconColor()).toBeNull();
  }
  // Thirteen families with thirteen names each make 169, and White and Black bring it to 171.
  expect(Object.keys(palette.colors)).toHaveLength(171);
  expect(palette.colors['Vantrel Green']).toBe('#069e08');
});
