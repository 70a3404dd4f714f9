import { expect, test } from 'vitest';
import { addAction, deprecated } from './hooks';

test('reports each distinct message once', () => {
  const messages: string[] = [];
  addAction('deprecated', 'test', (_feature, _options, message) => messages.push(message));
  deprecated('a', { version: '7', plugin: 'Editor' });
  deprecated('a', { version: '7', plugin: 'Editor' });
  deprecated('a', { plugin: 'Editor', hint: 'Soon.' });
  deprecated('a', { since: '6', alternative: 'b', link: 'c' });
  expect(messages).toEqual([
    'a is deprecated and will be removed from Editor in version 7.',
    'a is deprecated. Note: Soon.',
    'a is deprecated since version 6. Please use b instead. See: c',
  ]);
});
