import { useState } from 'react';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import {
  compose,
  createHigherOrderComponent,
  ifCondition,
  usePrevious,
  withInstanceId,
} from './compose';

const withMark = (mark: string) =>
  createHigherOrderComponent(
    (Component) => (props) => <Component {...props} marks={`${props.marks ?? ''}${mark}`} />,
    `with${mark}`,
  );

test('applies the first wrapper outermost and names the result', async () => {
  const Marks = ({ marks }: { marks?: string }) => <p>{marks}</p>;
  const Wrapped = compose(
    ifCondition(({ isHidden }) => !isHidden),
    withMark('A'),
    withMark('B'),
  )(Marks);
  const screen = await render(<Wrapped />);
  await expect.element(screen.getByText('AB')).toBeVisible();
  expect(Wrapped.displayName).toBe('ifCondition(withA(withB(Marks)))');
  await screen.rerender(<Wrapped isHidden />);
  expect(screen.container.textContent).toBe('');
});

test('gives each component a lasting number of its own', async () => {
  const Numbered = withInstanceId(({ instanceId }: { instanceId?: number }) => <i>{instanceId}</i>);
  const screen = await render([<Numbered key="a" />, <Numbered key="b" />]);
  const numbers = () => [...screen.container.querySelectorAll('i')].map((i) => i.textContent);
  const before = numbers();
  expect(new Set(before).size).toBe(2);
  await screen.rerender([<Numbered key="a" />, <Numbered key="b" />]);
  expect(numbers()).toEqual(before);
});

test('remembers the value of the render before', async () => {
  function Counter() {
    const [count, setCount] = useState(1);
    return (
      <button
        type="button"
        onClick={() => setCount(count + 1)}
      >{`${usePrevious(count)} ${count}`}</button>
    );
  }
  const screen = await render(<Counter />);
  await screen.getByText('undefined 1').click();
  await expect.element(screen.getByText('1 2')).toBeVisible();
});
