import { useState } from 'react';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SlotFillProvider } from '@/controls';
import { BlockEditContextProvider, blockEditorStore } from '@/document';
import { dispatch } from '@/platform';
import { choosePhone } from '@/platform/device';
import { PlainText, UnformattedText } from './plain-text';

const phones = ['ios', 'android'] as const;

test.for(phones)('the text input follows the selection of its block on %s', async (phone) => {
  choosePhone(phone);
  let text = 'a';
  const view = (isSelected: boolean) => (
    <PlainText
      isSelected={isSelected}
      onChange={(changed) => {
        text = changed;
      }}
      style={{ fontSize: '2em' }}
      value="a"
    />
  );
  const { rerender } = await render(view(true));
  const input = page.getByRole('textbox');
  await expect.poll(() => document.activeElement).toBe(input.element());
  expect(getComputedStyle(input.element()).fontSize).toBe('32px');
  await userEvent.keyboard('b');
  expect(text).toBe('ab');
  await rerender(view(false));
  expect(document.activeElement).toBe(document.body);
});

function Shortcode({ onChange }: { readonly onChange: (text: string) => void }) {
  const [text, setText] = useState('[x a="<b>&amp;"');
  return (
    <UnformattedText
      onChange={(changed) => {
        setText(changed);
        onChange(changed);
      }}
      value={text}
    />
  );
}

test.for(phones)(
  'a rich text without formats keeps every character as it was typed on %s',
  async (phone) => {
    choosePhone(phone);
    let text = '';
    const block = { clientId: 'a', name: 'core/shortcode', attributes: {}, innerBlocks: [] };
    dispatch(blockEditorStore).resetBlocks([{ ...block, isValid: true }]);
    dispatch(blockEditorStore).selectBlock('a');
    await render(
      <SlotFillProvider>
        <BlockEditContextProvider
          value={{ name: 'core/shortcode', clientId: 'a', isSelected: true }}
        >
          <Shortcode
            onChange={(changed) => {
              text = changed;
            }}
          />
        </BlockEditContextProvider>
      </SlotFillProvider>,
    );
    await userEvent.keyboard('{End}  b="<&"{Enter}z]');
    await expect.poll(() => text).toBe('[x a="<b>&amp;"  b="<&"\nz]');
    await userEvent.keyboard('{Backspace}');
    await expect.poll(() => text).toBe('[x a="<b>&amp;"  b="<&"\nz');
  },
);
