import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { registerFormatType } from '@/content';
import { open, texts } from './post.fixture';

// React tells of each view that fails.
vi.spyOn(console, 'error').mockReturnValue();
const report = vi.spyOn(window, 'reportError').mockReturnValue();

const fail = () => {
  throw new Error('No');
};

test('a text goes on where the formats and completers of a plug-in fail', async () => {
  registerFormatType('test/faulty', {
    title: 'Faulty',
    tagName: 'mark',
    className: null,
    edit: fail,
  });
  const item = { key: 'item', value: { title: 'Item' } };
  await open('ios', ['a|'], {
    autocompleters: [
      { name: 'one', triggerPrefix: '@', useItems: () => [[item]], getOptionCompletion: fail },
      { name: 'two', triggerPrefix: '+', allowContext: fail },
      { name: 'three', triggerPrefix: '~', useItems: fail },
      { name: 'four', triggerPrefix: '%', options: [item.value], getOptionLabel: fail },
    ],
  });
  await userEvent.keyboard('b+c ~d %');
  // One for each of "+" and "%"; React itself tells of "~".
  await expect.poll(() => report.mock.calls.length).toBe(2);
  await userEvent.keyboard(' @e');
  await expect.poll(texts).toEqual(['ab+c ~d % @e|']);
  await userEvent.keyboard('{Enter}f');
  await expect.poll(texts).toEqual(['ab+c ~d % @ef|']);
  expect(report).toHaveBeenCalledTimes(3);
});
