/*
 * Checks the component wrappers in a real browser: small components are wrapped and drawn, then
 * clicked, tabbed through or left to their timers. Where a wrapper settles only after a drawing,
 * as with added filters, a lost focus or styles read from the page, the expectation is polled.
 * Plain `expect` stands where the result must be there at once or where a wait came before it.
 */
import { Component, memo } from 'react';
import { Text, TextInput } from 'react-native';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { addFilter, connectScreenReader, removeFilter } from '@/platform';
import { noteFocus, Touchable } from '@/platform/device';
import { Disabled } from './disabled';
import { withConstrainedTabbing } from './with-constrained-tabbing';
import { withFallbackStyles } from './with-fallback-styles';
import { withFilters } from './with-filters';
import { withFocusOutside } from './with-focus-outside';
import { withFocusReturn } from './with-focus-return';
import { withSpokenMessages } from './with-spoken-messages';

test('lets plug-ins wrap a component, also while it is shown', async () => {
  const Edit = withFilters('test.Edit')(({ text }) => <Text>{text}</Text>);
  const wrap = (mark: string) => (Inner: any) => (props: any) => (
    <Inner {...props} text={props.text + mark} />
  );
  // A later filter wraps the result of the earlier ones, so its mark is appended first: with `?`
  // around `!`, `Block` becomes `Block?` and then `Block?!`.
  addFilter('test.Edit', 'test/first', wrap('!'));
  const screen = await render(<Edit text="Block" />);
  await expect.element(screen.getByText('Block!', { exact: true })).toBeVisible();
  addFilter('test.Edit', 'test/second', wrap('?'));
  await expect.element(screen.getByText('Block?!', { exact: true })).toBeVisible();
  removeFilter('test.Edit', 'test/first');
  await expect.element(screen.getByText('Block?', { exact: true })).toBeVisible();
  await screen.unmount();
  // Nothing is drawn now, so `withFilters` applies this filter at once instead of after its delay,
  // and the text is read without polling.
  addFilter('test.Edit', 'test/third', wrap('.'));
  const { container } = await render(<Edit text="Block" />);
  expect(container.textContent).toBe('Block.?');
});

test('says only the last of many messages', async () => {
  const announce = vi.fn();
  connectScreenReader(announce);
  // Has to come before the drawing, which makes the debounced function and starts its timer.
  vi.useFakeTimers();
  const Search = withSpokenMessages(({ debouncedSpeak }) => {
    for (const count of [1, 2, 3]) debouncedSpeak(`${count} results`);
    return null;
  });
  await render(<Search />);
  // Longer than the 500 ms for which `debouncedSpeak` waits after the last call.
  await vi.advanceTimersByTimeAsync(600);
  vi.useRealTimers();
  expect(announce.mock.calls).toEqual([['3 results', 'polite']]);
});

test('tells when the focus has left', async () => {
  const left = vi.fn();
  // A class, because the wrapper reaches `handleFocusOutside` through a ref to the instance.
  class Title extends Component {
    handleFocusOutside = left;
    override render() {
      return (
        <>
          <TextInput accessibilityLabel="Title" />
          <TextInput accessibilityLabel="Subtitle" />
        </>
      );
    }
  }
  const Watched = withFocusOutside(Title);
  const screen = await render(
    <>
      <Watched />
      <TextInput accessibilityLabel="Text" />
    </>,
  );
  await screen.getByLabelText('Title', { exact: true }).click();
  await screen.getByLabelText('Subtitle').click();
  // Going from one field to the other blurs the first, which starts the timer, and focuses the
  // second, which stops it. The wait lets a timer that was not stopped show itself.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(left).not.toHaveBeenCalled();
  await screen.getByLabelText('Text').click();
  await expect.poll(() => left.mock.calls.length).toBe(1);
});

test('gives the text its focus back', async () => {
  const field = { focus: vi.fn(), blur: vi.fn() };
  // Noted before the box is drawn, since the wrapper borrows the keyboard in its layout effect.
  noteFocus.gained(field);
  const onFocusReturn = vi.fn();
  const Box = withFocusReturn({ onFocusReturn })(() => <Text>Box</Text>);
  const screen = await render(<Box />);
  noteFocus.lost(field);
  await screen.unmount();
  await expect.poll(() => field.focus.mock.calls.length).toBe(1);
  expect(onFocusReturn).toHaveBeenCalledOnce();
});

test('knows a component that is a record from options', async () => {
  // `memo` returns an object, so a check for functions alone would take it for options and return
  // a wrapper instead of a component.
  const Box = withFocusReturn(memo(() => <Text>Box</Text>));
  const { container } = await render(<Box />);
  expect(container.textContent).toBe('Box');
});

test('goes round with the Tab key', async () => {
  const Form = withConstrainedTabbing(() => (
    <>
      <TextInput accessibilityLabel="First" />
      <TextInput accessibilityLabel="Last" />
    </>
  ));
  // The field outside gives Tab somewhere else to go if it does not wrap.
  const screen = await render(
    <>
      <Form />
      <TextInput accessibilityLabel="Outside" />
    </>,
  );
  await screen.getByLabelText('Last').click();
  await userEvent.tab();
  await expect.element(screen.getByLabelText('First')).toHaveFocus();
  await userEvent.tab({ shift: true });
  await expect.element(screen.getByLabelText('Last')).toHaveFocus();
});

test('reads from the page what a component looks like', async () => {
  // No `node` is handed in, so this gets the wrapper's own view. The span is empty in the first
  // drawing; the effect then reads its colour, and a second drawing shows it.
  const withColor = withFallbackStyles((node: Element) => ({
    fallbackColor: getComputedStyle(node.querySelector('span')!).color,
  }));
  const Colored = withColor(({ fallbackColor }) => (
    <span style={{ color: 'red' }}>{fallbackColor}</span>
  ));
  const screen = await render(<Colored />);
  await expect.element(screen.getByText('rgb(255, 0, 0)')).toBeVisible();
});

test('shows what can’t be touched', async () => {
  const onPress = vi.fn();
  const screen = await render(
    <Disabled>
      <Touchable onPress={onPress}>
        <Text>Press</Text>
      </Touchable>
    </Disabled>,
  );
  // `force` clicks without first waiting for the element to be able to receive the click.
  await screen.getByText('Press').click({ force: true });
  expect(onPress).not.toHaveBeenCalled();
});
