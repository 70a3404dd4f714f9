import { useState } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { DeviceRoot } from '@/platform/device';
import { BottomSheet } from '../bottom-sheet';
import { createSlotFill, SlotFillProvider } from '../slot-fill/slot-fill';

// React tells of each failure.
vi.spyOn(console, 'error').mockImplementation(() => {});

function Fragile({ text }: { readonly text?: string }) {
  if (!text) throw new Error('No text');
  return <Text>{text}</Text>;
}

test('a bar goes without the tool that fails, until that is another one', async () => {
  const Bar = createSlotFill('Bar');
  const view = (text?: string) => (
    <SlotFillProvider>
      <Bar.Slot />
      <Bar.Fill>
        <Fragile text={text} />
      </Bar.Fill>
      <Bar.Fill>
        <Text>Italic</Text>
      </Bar.Fill>
    </SlotFillProvider>
  );
  const { container, rerender } = await render(view());
  expect(container.textContent).toBe('Italic');
  await rerender(view('Bold'));
  expect(container.textContent).toBe('BoldItalic');
});

test('a sheet whose content fails closes, and can be opened again', async () => {
  function Screen() {
    const [text, setText] = useState<string>();
    const [isOpen, setOpen] = useState(false);
    return (
      <>
        <button onClick={() => setOpen(true)} type="button">
          Open
        </button>
        <BottomSheet
          isVisible={isOpen}
          onClose={() => setOpen(false)}
          onDismiss={() => setText('Better')}
        >
          <Fragile text={text} />
        </BottomSheet>
      </>
    );
  }
  const screen = await render(
    <DeviceRoot>
      <Screen />
    </DeviceRoot>,
  );
  await screen.getByText('Open').click();
  await expect.poll(() => document.querySelector('[aria-modal]')).toBeNull();
  await screen.getByText('Open').click();
  await expect.element(screen.getByText('Better')).toBeVisible();
});
