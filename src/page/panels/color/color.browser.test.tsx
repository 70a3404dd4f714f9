import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import type { BlockStyleSettings } from '@/styles';
import { ColorGradientControl } from './color-gradient-control';
import { clearColors, getColorItems, getTabs, resetColors, setColor } from './color-items';
import { ColorPanel } from './color-panel';

const dawn = 'linear-gradient(#fcc,#c00)';
const palette = { theme: [{ name: 'Sea', slug: 'sea', color: '#0088aa' }] };
const gradients = { theme: [{ name: 'Dawn', slug: 'dawn', gradient: dawn }] };
const read = (color: object) => ({ color: { palette, ...color } }) as unknown as BlockStyleSettings;
const everything = read({
  gradients,
  text: true,
  background: true,
  link: true,
  caption: true,
  button: true,
  heading: true,
});

const listTabs = (settings: BlockStyleSettings) =>
  getColorItems(settings).map((item) => [
    item.label,
    ...getTabs(item).map(({ title, disabled }) => (disabled ? `(${title})` : title)),
  ]);

test('what has colours, and which', () => {
  expect(listTabs(everything).slice(0, 7)).toEqual([
    ['Text', 'Text'],
    ['Background', 'Solid', 'Gradient'],
    ['Link', 'Default', 'Hover'],
    ['Captions', 'Text'],
    ['Button', 'Text', 'Background', 'Gradient'],
    ['Heading', 'Text', 'Background', 'Gradient'],
    ['H1', 'Text', 'Background', 'Gradient'],
  ]);
  expect(listTabs(read({ background: true, heading: true })).slice(0, 2)).toEqual([
    ['Background', 'Solid', '(Gradient)'],
    ['Heading', 'Text', 'Background'],
  ]);
  expect(listTabs(read({ palette: {}, text: true }))).toEqual([]);
});

test('a colour takes the place of a gradient, and the other way round', () => {
  const ground = getColorItems(everything)[1];
  const [solid, gradient] = ground.choices;
  const blended = setColor(
    { color: { background: 'red', text: 'red' } },
    gradient,
    dawn,
    everything,
  );
  expect(blended).toEqual({ color: { text: 'red', gradient: 'var:preset|gradient|dawn' } });
  const colored = setColor(blended, solid, '#0088aa', everything);
  expect(colored).toEqual({ color: { text: 'red', background: 'var:preset|color|sea' } });
  expect(clearColors(colored, ground)).toEqual({ color: { text: 'red' } });
});

test('a reset takes the colours of all elements, and nothing else of them', () => {
  const color = { text: 'red' };
  const typography = { textDecoration: 'none' };
  const link = { color, typography, ':hover': { color, typography } };
  const { elements, ...left } = resetColors({ color, elements: { link }, shadow: '0 0 1px' });
  expect(left).toEqual({ shadow: '0 0 1px' });
  expect(elements?.link).toEqual({ typography, ':hover': { typography } });
  expect(Object.keys(elements!).sort()).toEqual([
    'button',
    'caption',
    'h1',
    'h2',
    'h3',
    'h4',
    'h5',
    'h6',
    'heading',
    'link',
  ]);
});

test('only a colour of one’s own can be taken away', async () => {
  const onChange = vi.fn();
  const inheritedValue = { color: { text: '#0088aa' } };
  const props = { onChange, inheritedValue, settings: everything };
  const screen = await render(<ColorPanel {...props} value={{}} />);
  await screen.getByRole('button', { name: 'Color Text styles' }).click();
  const clear = screen.getByRole('button', { name: 'Clear' });
  expect(clear.query()).toBeNull();
  await screen.rerender(<ColorPanel {...props} value={inheritedValue} />);
  await clear.click();
  expect(onChange).toHaveBeenCalledWith({ color: { text: undefined } });
  await screen.unmount();
});

test('where both can be chosen, the one that is there is open', async () => {
  const onColorChange = vi.fn();
  const onGradientChange = vi.fn();
  const screen = await render(
    <ColorGradientControl
      disableCustomColors
      disableCustomGradients
      colors={palette.theme}
      gradients={gradients.theme}
      gradientValue={dawn}
      onColorChange={onColorChange}
      onGradientChange={onGradientChange}
    />,
  );
  await expect
    .element(screen.getByRole('button', { name: 'Dawn' }))
    .toHaveAttribute('aria-pressed', 'true');
  await screen.getByRole('tab', { name: 'Solid' }).click();
  await screen.getByRole('button', { name: 'Sea' }).click();
  expect(onColorChange).toHaveBeenCalledWith('#0088aa');
  expect(onGradientChange).toHaveBeenCalledWith();
  await screen.unmount();
});
