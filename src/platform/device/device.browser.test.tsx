import { type ReactElement, useEffect } from 'react';
import { Linking, Text, View } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { showActionSheet } from './action-sheet';
import { readClipboard, writeClipboard } from './clipboard';
import { closeWithPost } from './close-with-post';
import { setPreferredColorScheme } from './color-scheme';
import { getDrawableColor } from './colors';
import { DeviceRoot } from './device-root';
import { afterTouch, endTouch, finger } from './finger';
import { dismissKeyboard, onKeyboard } from './keyboard';
import { openURL } from './open-url';
import { choosePhone, usePhone } from './phone';
import { showAlert, showTextPrompt } from './prompts';
import { announce } from './screen-reader';
import { useResizeObserver } from './size-observer';
import { storage } from './storage';
import { isTextFocused, noteFocus, useBorrowedKeyboard } from './text-focus';
import { useScreenReaderState } from './use-screen-reader-state';

const send = (name: string, detail: unknown) =>
  window.dispatchEvent(new CustomEvent(name, { detail }));

beforeEach(() => choosePhone('android'));
afterEach(() => setPreferredColorScheme(undefined));

test('tells views which phone the browser is', async () => {
  const Name = () => <Text>{usePhone()}</Text>;
  const screen = await render(<Name />);
  await expect.element(screen.getByText('android')).toBeVisible();
  choosePhone('ios');
  await expect.element(screen.getByText('ios')).toBeVisible();
});

test('plays a keyboard with the events of the phone', () => {
  const events: string[] = [];
  const subscriptions = (
    ['keyboardWillShow', 'keyboardDidShow', 'keyboardWillHide', 'keyboardDidHide'] as const
  ).map((name) =>
    onKeyboard(name, ({ endCoordinates }) => events.push(`${name} ${endCoordinates.height}`)),
  );
  send('folianter-keyboard', { height: 300 });
  // The phone is turned.
  window.visualViewport!.dispatchEvent(new Event('resize'));
  expect(events).toEqual(['keyboardDidShow 300']);
  dismissKeyboard();
  expect(events).toEqual(['keyboardDidShow 300', 'keyboardDidHide 0']);

  events.length = 0;
  choosePhone('ios');
  send('folianter-keyboard', { height: 300 });
  send('folianter-keyboard', { height: 0 });
  expect(events).toEqual([
    'keyboardWillShow 300',
    'keyboardDidShow 300',
    'keyboardWillHide 0',
    'keyboardDidHide 0',
  ]);
  for (const subscription of subscriptions) subscription.remove();
});

test.each([
  [['tomato', '#fff'], 'tomato'],
  [['hsl(0.5turn 100% 50%)', '#fff'], '#00ffff'],
  [[undefined, 'oklch(0.9 0.1 20)', '#fff'], '#fff'],
  [[5 as any, '#fff'], '#fff'],
])('finds the colour that a phone can draw in %j', (colors, drawn) => {
  expect(getDrawableColor(...colors)).toBe(drawn);
});

test('the ground is dark in the dark before there is anything on it', async () => {
  setPreferredColorScheme('dark');
  const { container } = await render(<DeviceRoot>{null}</DeviceRoot>);
  expect(getComputedStyle(container.firstElementChild!).backgroundColor).toBe('rgb(0, 0, 0)');
});

const post = <Text>Post</Text>;

test('asks for a text', async () => {
  const screen = await render(<DeviceRoot>{post}</DeviceRoot>);
  const prompt = { title: 'Type a URL', cancelLabel: 'Cancel', applyLabel: 'Apply' };
  const typed = showTextPrompt(prompt);
  await screen.getByRole('textbox', { name: 'Type a URL' }).fill('a.org');
  await screen.getByRole('button', { name: 'Apply' }).click();
  expect(await typed).toBe('a.org');

  const sent = showTextPrompt(prompt);
  await screen.getByRole('textbox').fill('b.org');
  await userEvent.keyboard('{Enter}');
  expect(await sent).toBe('b.org');

  const cancelled = showTextPrompt(prompt);
  await expect.element(screen.getByRole('textbox')).toHaveValue('');
  await userEvent.keyboard('{Escape}');
  expect(await cancelled).toBeUndefined();
});

test('offers a choice, and shows one dialog after the other', async () => {
  const screen = await render(<DeviceRoot>{post}</DeviceRoot>);
  const chosen = showActionSheet({
    options: ['Cancel', 'Copy', 'Remove'],
    cancelButtonIndex: 0,
    disabledButtonIndices: [1],
  });
  showAlert('Removed');
  await expect.element(screen.getByRole('button', { name: 'Copy' })).toBeDisabled();
  await expect.element(screen.getByText('Removed')).not.toBeInTheDocument();
  await screen.getByRole('button', { name: 'Remove' }).click();
  expect(await chosen).toBe(2);
  await screen.getByRole('button', { name: 'OK' }).click();
  await expect.element(screen.getByText('Removed')).not.toBeInTheDocument();

  const left = showActionSheet({ options: ['Copy', 'Cancel'], cancelButtonIndex: 1 });
  const dialog = screen.getByRole('dialog');
  async function tapBeside() {
    await dialog.click({ position: { x: 5, y: 5 } });
    return dialog.query();
  }
  // A dialog ignores a finger that was there before it.
  await expect.poll(tapBeside, { interval: 400 }).toBeNull();
  expect(await left).toBe(1);
});

test('the selected text gets the keyboard when nothing lies over it any more', async () => {
  const Cover = () => useBorrowedKeyboard() && <Text>Cover</Text>;
  const createField = () => {
    const field = { focus: vi.fn(), blur: () => noteFocus.lost(field) };
    return field;
  };
  const [first, second] = [createField(), createField()];
  const wait = () => new Promise((resolve) => setTimeout(resolve, 10));

  noteFocus.gained(first);
  const screen = await render([<Cover key="1" />, <Cover key="2" />]);
  expect(isTextFocused()).toBe(false);
  await screen.rerender([<Cover key="1" />]);
  await wait();
  expect(first.focus).not.toHaveBeenCalled();
  await screen.rerender([]);
  await expect.poll(() => first.focus.mock.calls).toHaveLength(1);

  noteFocus.gained(first);
  await screen.rerender([<Cover key="3" />]);
  noteFocus.unwanted(first);
  await screen.rerender([]);
  await wait();
  await screen.rerender([<Cover key="4" />]);
  noteFocus.wanted(second);
  await screen.rerender([]);
  await expect.poll(() => second.focus.mock.calls).toHaveLength(1);
  expect(first.focus).toHaveBeenCalledTimes(1);
});

test('dismisses with a post whatever lies over it, and shows none of it over the next', async () => {
  const screen = await render(<DeviceRoot>{post}</DeviceRoot>);
  const chosen = showActionSheet({ options: ['Remove', 'Cancel'], cancelButtonIndex: 1 });
  const typed = showTextPrompt({ title: 'Type a URL', cancelLabel: 'Cancel', applyLabel: 'Apply' });
  const closeSheet = vi.fn();
  closeWithPost(closeSheet);
  const closeOther = vi.fn();
  closeWithPost(closeOther)();
  await expect.element(screen.getByRole('button', { name: 'Remove' })).toBeVisible();

  // The host hasn't taken the root down yet when the next post opens.
  await screen.rerender(<DeviceRoot>{false}</DeviceRoot>);
  expect(await chosen).toBe(1);
  expect(await typed).toBeUndefined();
  expect(closeSheet).toHaveBeenCalledTimes(1);
  expect(closeOther).not.toHaveBeenCalled();
  const next = await render(<DeviceRoot>{post}</DeviceRoot>);
  await expect.element(next.getByText('Post')).toBeVisible();
  expect(document.querySelectorAll('[role=dialog]')).toHaveLength(0);
});

test('follows the screen reader and speaks to it', async () => {
  const State = () => <Text>{useScreenReaderState() ? 'on' : 'off'}</Text>;
  const screen = await render(<State />);
  await expect.element(screen.getByText('off')).toBeVisible();
  send('folianter-screen-reader', true);
  await expect.element(screen.getByText('on')).toBeVisible();
  send('folianter-screen-reader', false);
  announce('Block moved');
  expect(document.querySelector('[aria-live]')?.textContent).toBe('Block moved');
});

test('measures the view that holds its element', async () => {
  function Box({ width }: { readonly width: number }) {
    const [observer, size] = useResizeObserver();
    return (
      <View style={{ width, height: 20 }}>
        {observer}
        <Text>{`${size.width} × ${size.height}`}</Text>
      </View>
    );
  }
  const screen = await render(<Box width={100} />);
  await expect.element(screen.getByText('100 × 20')).toBeVisible();
  await screen.rerender(<Box width={50} />);
  await expect.element(screen.getByText('50 × 20')).toBeVisible();
});

test('keeps texts and copies them', async () => {
  await writeClipboard('copied');
  expect(await readClipboard()).toBe('copied');
  storage.setItem('test', 'kept');
  expect(await storage.getItem('test')).toBe('kept');
});

test('opens an address, whatever the phone says beforehand', async () => {
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const canOpen = vi.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  expect(await openURL('https://x.test/')).toBe(true);
  open.mockRejectedValue(new Error('no application'));
  expect(await openURL('https://x.test/')).toBe(false);
  canOpen.mockResolvedValue(true);
  await expect(openURL('https://x.test/')).rejects.toThrow('no application');
});

test('what fails after a touch keeps nothing else from moving', () => {
  const report = vi.spyOn(window, 'reportError').mockReturnValue();
  const move = vi.fn();
  finger.touch({ x: 0, y: 0 });
  afterTouch(() => {
    throw new Error('No');
  });
  afterTouch(move);
  endTouch();
  expect([move.mock.calls.length, report.mock.calls.length]).toEqual([1, 1]);
  report.mockRestore();
});

test('does nothing to views that have gone with the editor while a finger was near', async () => {
  const move = vi.fn();
  const Post = ({ onTouch }: { onTouch?: () => void }) => {
    useEffect(() => onTouch && afterTouch(onTouch));
    return <Text>post</Text>;
  };
  const draw = (post: ReactElement) => <DeviceRoot>{post}</DeviceRoot>;
  const screen = await render(draw(<Post />));
  window.dispatchEvent(new PointerEvent('pointerdown'));
  await screen.rerender(draw(<Post onTouch={move} />));
  await screen.unmount();
  await Promise.resolve();
  expect(move).not.toHaveBeenCalled();
});
