import { Text, type TextStyle } from 'react-native';
import { afterEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { setPreferredColorScheme } from '@/platform/device';
import { BlockQuotation } from './block-quotation';
import { HorizontalRule } from './horizontal-rule';

afterEach(() => setPreferredColorScheme(undefined));

interface FieldProps {
  readonly identifier?: string;
  readonly style?: TextStyle;
  readonly tagsToEliminate?: readonly string[];
}

const Field = ({ identifier, style, tagsToEliminate = [] }: FieldProps) => (
  <Text style={style}>{`${identifier} without ${tagsToEliminate}`}</Text>
);

const Quotation = ({ style }: { readonly style?: TextStyle }) => (
  <BlockQuotation style={style}>
    <Field identifier="value" style={{ marginTop: 99 }} />
    <Field identifier="citation" style={{ marginTop: 99 }} />
    {null}
  </BlockQuotation>
);

test('draws a quotation and its texts in one colour', async () => {
  const { container, rerender } = await render(<Quotation />);
  const looks = () => {
    const quotation = container.firstElementChild!;
    const [value, citation] = [...quotation.children].map((text) => getComputedStyle(text));
    const { borderLeft, paddingTop } = getComputedStyle(quotation);
    return [
      borderLeft,
      paddingTop,
      value.marginTop,
      value.color,
      citation.marginTop,
      citation.color,
    ];
  };
  const [black, white, red] = ['rgb(0, 0, 0)', 'rgb(255, 255, 255)', 'rgb(255, 0, 0)'];
  expect(container.textContent).toBe('value without divcitation without ');
  expect(looks()).toEqual([`4px solid ${black}`, '6px', '0px', black, '16px', black]);
  await rerender(<Quotation style={{ color: '#f00', backgroundColor: '#ff0' }} />);
  expect(looks()).toEqual([`4px solid ${red}`, '13px', '0px', red, '16px', red]);
  setPreferredColorScheme('dark');
  await rerender(<Quotation />);
  expect(looks()[0]).toBe(`4px solid ${white}`);
});

test('draws a rule in the colour of the scheme, unless it has its own', async () => {
  const { container, rerender } = await render(<HorizontalRule />);
  const look = () => getComputedStyle(container.querySelector('div > div > div')!);
  expect([look().height, look().backgroundColor]).toEqual(['2px', 'rgb(200, 215, 225)']);
  setPreferredColorScheme('dark');
  await expect.poll(() => look().backgroundColor).toBe('rgb(100, 105, 112)');
  await rerender(<HorizontalRule lineStyle={{ backgroundColor: '#f00' }} />);
  expect(look().backgroundColor).toBe('rgb(255, 0, 0)');
});
