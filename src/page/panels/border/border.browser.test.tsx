import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import type { BlockStyleObject } from '@/document';
import type { BlockStyleSettings } from '@/styles';
import { BorderPanel, useHasBorderPanel } from './border-panel';
import { getAllUnit, getAllValue, hasDefinedValues, hasMixedValues, type Radius } from './radius';

const read = (topLeft: string, ...others: readonly string[]): Radius => {
  const [topRight = topLeft, bottomLeft = topLeft, bottomRight = topLeft] = others;
  return { topLeft, topRight, bottomLeft, bottomRight };
};

test.each([
  ['one length for all', '4px', '4px', true, false],
  ['the same for each', read('4px'), '4px', true, false],
  ['other lengths', read('4px', '8px'), undefined, true, true],
  ['the same numbers', read('10px', '10em'), '10px', true, false],
  ['no units', read('0'), '0', true, false],
  ['as many of one unit as of another', read('1em', '1px', '1px', '1em'), '1em', true, false],
  ['one that is round', { topLeft: '20px' }, undefined, true, true],
  ['empty corners', read(''), undefined, false, true],
  ['nothing', undefined, undefined, false, true],
])('corners with %s', (_, radius, value, isDefined, isMixed) => {
  expect(getAllValue(radius)).toBe(value);
  expect([hasDefinedValues(radius), hasMixedValues(radius)]).toEqual([isDefined, isMixed]);
});

test.each([
  [{ flat: 'em', topLeft: 'px' }, 'em'],
  [{ topLeft: 'px', topRight: 'rem', bottomLeft: 'rem' }, 'rem'],
  [{ topLeft: 'rem', topRight: 'px' }, 'rem'],
  [undefined, 'px'],
])('of the units %j the one for all is %s', (units, unit) => expect(getAllUnit(units)).toBe(unit));

const settings = {
  border: { color: true, radius: true, style: true, width: true },
  color: { palette: { theme: [{ name: 'Sea', slug: 'sea', color: '#0088aa' }] } },
} as unknown as BlockStyleSettings;

async function open(value: BlockStyleObject, inheritedValue?: BlockStyleObject) {
  const onChange = vi.fn();
  const screen = await render(<BorderPanel {...{ value, inheritedValue, onChange, settings }} />);
  return { screen, getBorder: () => onChange.mock.lastCall?.[0].border };
}

test('a colour of the theme stays one while the rest changes', async () => {
  const border = { color: 'var:preset|color|sea', width: '1px', radius: '4px' };
  const { screen, getBorder } = await open({ border });
  await expect.element(screen.getByRole('button', { name: 'All sides (#0088aa)' })).toBeVisible();
  await screen.getByRole('spinbutton', { name: 'Border radius' }).fill('9');
  expect(getBorder()).toEqual({ ...border, radius: '9px' });
  await screen.getByRole('spinbutton', { name: 'All sides Width' }).fill('2');
  expect(getBorder()).toEqual({ ...border, width: '2px' });
  await screen.getByRole('button', { name: 'More options' }).click();
  await screen.getByRole('menuitem', { name: 'Reset Border' }).click();
  expect(getBorder()).toEqual({ radius: '4px' });
  await screen.unmount();
});

test('who sets the corners keeps following the border of the theme', async () => {
  const theme = { border: { color: 'red', width: '1px', radius: '4px' } };
  const { screen, getBorder } = await open({}, theme);
  await screen.getByRole('spinbutton', { name: 'Border radius' }).fill('9');
  expect(getBorder()).toEqual({ radius: '9px' });
  await screen.getByRole('spinbutton', { name: 'All sides Width' }).fill('2');
  expect(getBorder()).toEqual({ color: 'red', width: '2px' });
  await screen.unmount();
});

test('a calculated length is shown', async () => {
  const radius = 'calc(1em + 2px)';
  const { screen } = await open({ border: { radius } });
  const field = screen.getByRole('spinbutton', { name: 'Border radius' });
  await expect.element(field).toHaveAttribute('placeholder', radius);
  await screen.unmount();
});

test('a theme that lets only the line be chosen has a panel all the same', () => {
  const hasPanel = (border: object) => useHasBorderPanel({ border } as BlockStyleSettings);
  expect([hasPanel({ style: true }), hasPanel({ style: false })]).toEqual([true, false]);
});
