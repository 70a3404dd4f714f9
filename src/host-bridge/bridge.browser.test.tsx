import { afterEach, expect, test, vi } from 'vitest';
import { choosePhone, type Phone } from '@/platform/device';
import {
  editorDidAutosave,
  fetchRequest,
  postRequest,
  requestEmbedFullscreenPreview,
  requestImageFullscreenPreview,
  sendActionButtonPressedAction,
  sendNativeEditorDidLayout,
  showUserSuggestions,
} from './calls';
import { subscribeAndroidModalClosed } from './events';
import { HostBridge } from './native-module';

let sent: unknown[][] = [];
const hostMethods = [
  'actionButtonPressed',
  'editorDidLayout',
  'fetchRequest',
  'postRequest',
  'requestEmbedFullscreenPreview',
  'requestImageFullscreenPreview',
];
for (const method of hostMethods)
  Object.assign(HostBridge, { [method]: (...args: unknown[]) => sent.push([method, ...args]) });

const onPhone = (phone: Phone, call: () => unknown) => {
  choosePhone(phone);
  sent = [];
  call();
  return sent;
};
afterEach(() => choosePhone('android'));

const preview = 'requestImageFullscreenPreview';

test.each<readonly [call: () => unknown, ios: unknown[][], android: unknown[][]]>([
  [() => fetchRequest('/a'), [['fetchRequest', '/a']], [['fetchRequest', '/a', true]]],
  [() => fetchRequest('/a', false), [['fetchRequest', '/a']], [['fetchRequest', '/a', false]]],
  [() => postRequest('/a'), [['postRequest', '/a', {}]], [['postRequest', '/a', {}]]],
  [
    () => requestImageFullscreenPreview('shown', 'source'),
    [[preview, 'shown', 'source']],
    [[preview, 'source']],
  ],
  [
    () => requestImageFullscreenPreview('shown', ''),
    [[preview, 'shown', '']],
    [[preview, 'shown']],
  ],
  [
    () => requestEmbedFullscreenPreview('<p>', 'A'),
    [],
    [['requestEmbedFullscreenPreview', '<p>', 'A']],
  ],
  [() => sendNativeEditorDidLayout(), [['editorDidLayout']], []],
  [
    () => sendActionButtonPressedAction('x'),
    [['actionButtonPressed', 'x']],
    [['actionButtonPressed', 'x']],
  ],
])('%s reaches the host as each phone expects it', (call, ios, android) => {
  expect(onPhone('ios', call)).toEqual(ios);
  expect(onPhone('android', call)).toEqual(android);
});

test('listens for closed sheets on Android alone', () => {
  choosePhone('ios');
  expect(subscribeAndroidModalClosed(() => {})).toBeUndefined();
});

test('what the host lacks is said once and does no harm', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  editorDidAutosave();
  editorDidAutosave();
  await expect(showUserSuggestions()).rejects.toMatchObject({ code: 501 });
  expect(warn.mock.calls).toEqual([
    [expect.stringContaining('"editorDidAutosave"')],
    [expect.stringContaining('"showUserSuggestions"')],
  ]);
});
