import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { connectScreenReader } from '@/platform';
import { open, texts } from '../post.fixture';

const labels = () =>
  page
    .getByRole('toolbar')
    .getByRole('button')
    .elements()
    .map((button) => `${button.getAttribute('aria-label')} ${button.getAttribute('aria-pressed')}`);
const press = (name: string) => page.getByRole('button', { name }).click();

test.each(['ios', 'android'] as const)(
  'the toolbar formats what is selected on %s',
  async (phone) => {
    const speak = vi.fn();
    connectScreenReader(speak);
    await open(phone, ['one |two| three']);
    expect(labels()).toEqual([
      'Bold false',
      'Italic false',
      'Link false',
      'Strikethrough false',
      'Text color false',
    ]);

    await press('Bold');
    await expect.poll(texts).toEqual(['one |<strong>two</strong>| three']);
    expect(labels()).toContain('Bold true');
    await press('Strikethrough');
    await press('Bold');
    await expect.poll(texts).toEqual(['one |<s>two</s>| three']);
    await press('Strikethrough');
    expect(speak.mock.calls.map(([message]) => message)).toEqual([
      'Strikethrough applied.',
      'Strikethrough removed.',
    ]);

    await userEvent.keyboard('{ArrowRight}');
    await press('Italic');
    await userEvent.keyboard('!{Shift>}{Enter}{/Shift}!');
    await press('Italic');
    await userEvent.keyboard('?');
    await expect.poll(texts).toEqual(['one two<em>!</em><br><em>!</em>?| three']);
  },
);
