import { expect, it } from 'vitest';
import { parseHTML } from './parse';

it('reads', () => {
  const body = parseHTML('<figure><a href="x">A &amp; b</a><img src=1></figure><tr>');
  expect(body.innerHTML).toBe('<figure><a href="x">A &amp; b</a><img src="1"></figure>');
  expect(body.querySelector('figure > a')?.getAttribute('href')).toBe('x');
  expect(body.firstChild?.nodeName).toBe('FIGURE');
});
