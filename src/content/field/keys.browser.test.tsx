import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { open, texts } from './post.fixture';

type Case = readonly [before: readonly string[], keys: string, after: readonly string[]];

/** Each ends with a typed exclamation mark, which shows where the caret really is. */
const cases: readonly Case[] = [
  [['Hello |world'], '{Enter}!', ['Hello ', '!|world']],
  [['a <strong>bo|ld</strong>'], '{Enter}!', ['a <strong>bo</strong>', '!|<strong>ld</strong>']],
  [['|Hello'], '{Enter}!', ['', '!|Hello']],
  [['Hello|'], '{Enter}!', ['Hello', '!|']],
  [['|He|llo'], '{Enter}!', ['', '!|llo']],
  [['a|b'], '{Shift>}{Enter}{/Shift}!', ['a<br>!|b']],
  [['<em>ab|c</em>'], '{Shift>}{Enter}{/Shift}!', ['<em>ab</em><br><em>!</em>|<em>c</em>']],
  [['<em>one</em>', '|two'], '{Backspace}!', ['<em>one</em>!|two']],
  [['one|', '<em>two</em>'], '{Delete}!', ['one!|<em>two</em>']],
  [['one', '|'], '{Backspace}!', ['one!|']],
  [['|', 'one'], '{Backspace}', ['one']],
  [['---|'], '{Enter}', ['core/separator']],
  [['--|-'], '{Backspace}!', ['-!|-']],
];

for (const phone of ['ios', 'android'] as const)
  test.each(cases)(`%s and %s give %s on ${phone}`, async (before, keys, after) => {
    await open(phone, ...before);
    await userEvent.keyboard(keys);
    await expect.poll(texts).toEqual(after);
  });
