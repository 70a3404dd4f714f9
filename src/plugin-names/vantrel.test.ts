import { expect, test } from 'vitest';
import { addFilter } from '@/platform';
import { setupVantrelEditor } from '@/vantrel';
import { registerVantrelPlugin } from './vantrel';

test('what an available extension adds reaches whoever has a registry', () => {
  setupVantrelEditor(undefined, 'ios');
  const settings = { title: 'Stories' };
  expect(registerVantrelPlugin('story', settings)).toBe(false);
  addFilter('vantrel.registerPlugin', 'test', (_, name, given) => ({ name, ...given }));
  expect(registerVantrelPlugin('story', settings)).toEqual({ name: 'vantrel-story', ...settings });
  expect(registerVantrelPlugin('map', settings)).toBe(false);
});
