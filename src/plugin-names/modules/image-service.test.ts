import { expect, test } from 'vitest';
import { lumoraize } from './image-service';

test.each([
  [{ hostname: 'b.example', width: 9 }, 'https://b.example/a.example/c.jpg?ssl=1&w=9'],
  [{ host: 'b.example', secure: false }, 'http://b.example/a.example/c.jpg?ssl=1'],
])('makes the address of a copy with %j', (options, address) => {
  expect(lumoraize('https://a.example/c.jpg', options)).toBe(address);
});
