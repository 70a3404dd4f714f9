/*
 * Checks the React bindings in a browser: which store changes make a view map and render again,
 * and what the wrappers hand to the component inside them. Each test makes its own registry from
 * the shared descriptors, so no state carries over from one to the next. The views reach that
 * registry through the provider, and some tests also dispatch to it directly, to change a store
 * without a click.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { createReduxStore } from './descriptor';
import { RegistryProvider, useDispatch, useSelect, withDispatch, withSelect } from './react';
import { createRegistry } from './registry';

const createNumberStore = (name: string) =>
  createReduxStore(name, {
    reducer: (state: Record<string, number> = {}, action) =>
      action.type === 'SET' ? { ...state, [action.key]: action.value } : state,
    actions: { set: (key: string, value: number) => ({ type: 'SET', key, value }) },
    selectors: { get: (state: Record<string, number>, key: string) => state[key] ?? 0 },
  });
const numbers = createNumberStore('numbers');
const others = createNumberStore('others');

test('a view renders again only when what it selected changed', async () => {
  const registry = createRegistry([numbers, others]);
  const rendered = vi.fn();
  const mapped = vi.fn();
  function View() {
    const [key, setKey] = useState('a');
    const { value } = useSelect(
      (select) => {
        mapped();
        return { value: select(numbers).get(key) };
      },
      [key],
    );
    const { set } = useDispatch(numbers);
    rendered();
    return (
      <>
        <button type="button" onClick={() => set(key, value + 1)}>
          {key} is {value}
        </button>
        <button type="button" onClick={() => setKey('b')}>
          Next
        </button>
      </>
    );
  }
  const screen = await render(
    <RegistryProvider value={registry}>
      <View />
    </RegistryProvider>,
  );
  await screen.getByText('a is 0').click();
  await expect.element(screen.getByText('a is 1')).toBeVisible();
  // The counts so far include the mount and the click; from here on they measure the direct
  // dispatches alone.
  rendered.mockClear();
  mapped.mockClear();
  registry.dispatch(numbers).set('b', 5);
  // The view has read `numbers`, so its mapping must run to find out whether `a` changed. It gives
  // `{ value: 1 }` again, which is shallowly equal to the former result, so that object is kept
  // and nothing renders.
  expect(mapped).toHaveBeenCalledTimes(1);
  registry.dispatch(others).set('a', 5);
  // The mapping never read `others`, so the view doesn't listen to it and the count stays at 1.
  expect(mapped).toHaveBeenCalledTimes(1);
  expect(rendered).not.toHaveBeenCalled();
  // The new key is a dependency, so the mapping is made anew and reads the 5 that was set while
  // `a` was shown.
  await screen.getByText('Next').click();
  await expect.element(screen.getByText('b is 5')).toBeVisible();
});

test('the wrappers add selected values and functions that keep their identity', async () => {
  const registry = createRegistry([numbers]);
  const seen = new Set();
  const View = withSelect((select, { id }: { id: string }) => ({
    value: select(numbers).get(id),
  }))(
    withDispatch((dispatch, { id, value }: { id: string; value: number }) => ({
      // The second click must see `value` as 1 to arrive at 2, although the function given to the
      // button is still the first one.
      onPress: () => dispatch(numbers).set(id, value + 1),
    }))(({ value, onPress }) => {
      seen.add(onPress);
      return (
        <button type="button" onClick={onPress}>
          {value}
        </button>
      );
    }),
  );
  const screen = await render(
    <RegistryProvider value={registry}>
      <View id="a" />
    </RegistryProvider>,
  );
  await screen.getByRole('button').click();
  await screen.getByRole('button').click();
  await expect.element(screen.getByText('2')).toBeVisible();
  expect(seen.size).toBe(1);
});

test('10,000 views of another store cost a dispatch less than a millisecond', async () => {
  const registry = createRegistry([numbers, others]);
  const Row = ({ id }: { id: number }) => (
    <i>{useSelect((select) => select(others).get(String(id)), [id])}</i>
  );
  /** The best of many runs, since a busy machine holds up some of them. */
  const time = () => {
    const times = Array.from({ length: 200 }, () => {
      const start = performance.now();
      for (let round = 0; round < 5; round++) registry.dispatch(numbers).set('a', Math.random());
      return (performance.now() - start) / 5;
    });
    return Math.min(...times);
  };
  // The result of this first run is dropped, so that warming up doesn't count towards `alone`.
  time();
  const alone = time();
  await render(
    <RegistryProvider value={registry}>
      {Array.from({ length: 10_000 }, (_, id) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows never move
        <Row key={id} id={id} />
      ))}
    </RegistryProvider>,
  );
  // The rows listen to `others` only, so a change of `numbers` has none of them to wake.
  expect(time() - alone).toBeLessThan(1);
});
