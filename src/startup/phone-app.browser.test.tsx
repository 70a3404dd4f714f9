/*
 * Checks what the editor adds on a phone: the font for a weight on Android, the texts for blocks
 * that can't be edited, the tracking of actions and the log messages left out.
 */
import { LogBox, StyleSheet, type TextStyle } from 'react-native';
import { expect, test, vi } from 'vitest';
import { blockEditorStore } from '@/document';
import { applyFilters, createReduxStore, createRegistry, dispatch } from '@/platform';
import { withAndroidFont } from './android-font';
import { addMissingBlockTexts, trackActions } from './phone-app';
import { setupNativeEditor } from './setup-native-editor';

// In a list the last weight counts, so 700 followed by 400 gives the light font. A weight given as
// a number is left as it is, since only strings are looked up.
test.each<[TextStyle | TextStyle[], unknown[]]>([
  [{ fontWeight: '300' }, ['sans-serif-thin', 'normal']],
  [{ fontWeight: 'bold' }, ['sans-serif', 'bold']],
  [{ fontWeight: '800' }, ['sans-serif-medium', 'bold']],
  [
    [{ fontWeight: '700' }, { fontWeight: '400' }],
    ['sans-serif-light', 'normal'],
  ],
  [{ fontWeight: 700 }, [undefined, 700]],
  [{ color: 'red' }, [undefined, undefined]],
])('Android draws %j in %j', (style, font) => {
  const { fontFamily, fontWeight } = StyleSheet.flatten(withAndroidFont(style));
  expect([fontFamily, fontWeight]).toEqual(font);
});

const offer = 'You can edit this block using the web version of the editor.';
const note = 'Note: You must allow Corvanahub login to edit this block in the mobile editor.';

// The web editor being on outweighs the rest; the note and the other button appear only where it
// is off but can be enabled. With neither, the incoming detail and label pass through.
test.each([
  [{ unsupportedBlockEditor: true }, offer, 'Edit'],
  [
    { unsupportedBlockEditor: false, canEnableUnsupportedBlockEditor: true },
    `${offer}\n\n${note}`,
    'Open Vantrel Security settings',
  ],
  [{}, null, 'Edit'],
])('a block that cannot be edited here, with %j', (capabilities, detail, label) => {
  addMissingBlockTexts();
  dispatch(blockEditorStore).updateSettings({ capabilities });
  expect(applyFilters('native.missing_block_detail', null, 'core/table')).toBe(detail);
  expect(applyFilters('native.missing_block_action_button', 'Edit')).toBe(label);
});

test('an action is tracked with its arguments, and done whatever the tracker does', () => {
  const store = createReduxStore('test/store', {
    reducer: (state = 0, { type, by }) => (type === 'ADD' ? state + by : state),
    actions: { add: (by: number) => ({ type: 'ADD', by }) },
    selectors: { get: (state: number) => state },
  });
  // Throws at every call, to show that a failing tracker can't stop the action itself.
  const track = vi.fn(() => {
    throw new Error('No network');
  });
  const registry = createRegistry([store]).use(trackActions, { 'test/store': { add: track } });
  expect(registry.dispatch(store).add(2)).toEqual({ type: 'ADD', by: 2 });
  // The store is named by its string this time, and must be tracked just as by its object: 2 and 3
  // add up to 5.
  registry.dispatch('test/store').add(3);
  expect([registry.select(store).get(), track.mock.calls]).toEqual([5, [[2], [3]]]);
});

test("the log box leaves out the gesture package's advice to use its newer interface", () => {
  // The spy has to be in place before the setup, which hands over the patterns.
  const ignoreLogs = vi.spyOn(LogBox, 'ignoreLogs');
  setupNativeEditor();
  const advice =
    "[react-native-gesture-handler] Seems like you're using an old API with gesture components, check out new Gestures system!";
  const [patterns] = ignoreLogs.mock.calls[0];
  expect(patterns.some((pattern) => advice.match(pattern))).toBe(true);
});
