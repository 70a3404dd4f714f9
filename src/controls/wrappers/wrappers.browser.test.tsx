import { Component } from 'react';
import { Text, TextInput } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { addFilter, removeFilter } from '@/platform';
import { withSpokenMessages } from './spoken-messages';
import { withFilters } from './with-filters';
import { withFocusOutside } from './with-focus-outside';

test('lets plug-ins wrap a component, also while it is shown', async () => {
  const Edit = withFilters('test.Edit')(({ text }) => <Text>{text}</Text>);
  const wrap = (mark: string) => (Inner: any) => (props: any) => (
    <Inner {...props} text={props.text + mark} />
  );
  addFilter('test.Edit', 'test/first', wrap('!'));
  const screen = await render(<Edit text="Block" />);
  await expect.element(screen.getByText('Block!', { exact: true })).toBeVisible();
  addFilter('test.Edit', 'test/second', wrap('?'));
  await expect.element(screen.getByText('Block?!', { exact: true })).toBeVisible();
  removeFilter('test.Edit', 'test/first');
  await expect.element(screen.getByText('Block?', { exact: true })).toBeVisible();
  await screen.unmount();
  addFilter('test.Edit', 'test/third', wrap('.'));
  const { container } = await render(<Edit text="Block" />);
  expect(container.textContent).toBe('Block.?');
});

test('says only the last of many messages', async () => {
  vi.useFakeTimers();
  const Search = withSpokenMessages(({ debouncedSpeak }) => {
    for (const count of [1, 2, 3]) debouncedSpeak(`${count} results`);
    return null;
  });
  await render(<Search />);
  await vi.advanceTimersByTimeAsync(600);
  vi.useRealTimers();
  expect(document.querySelector('[aria-live]')?.textContent).toBe('3 results');
});

test('tells when the focus has left', async () => {
  const left = vi.fn();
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
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(left).not.toHaveBeenCalled();
  await screen.getByLabelText('Text').click();
  await expect.poll(() => left.mock.calls.length).toBe(1);
});
