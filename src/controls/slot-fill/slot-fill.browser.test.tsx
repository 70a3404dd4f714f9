import { useState } from 'react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { createSlotFill, Fill, Slot, SlotFillProvider } from './slot-fill';

const Toolbar = createSlotFill('Toolbar');

test('draws what fills a place, where the slots of its name stand', async () => {
  const view = (bold: string | undefined) => (
    <SlotFillProvider>
      <Toolbar.Slot fillProps={{ state: 'on' }} />
      <Slot name="Toolbar">{(fills) => <Text>{`${fills.length} fills`}</Text>}</Slot>
      <Text>|</Text>
      <Toolbar.Fill>{bold && <Text>{bold}</Text>}</Toolbar.Fill>
      <Toolbar.Fill>{({ state = 'off' }) => <Text>{`Italic ${state}`}</Text>}</Toolbar.Fill>
      <Toolbar.Fill>{false}</Toolbar.Fill>
      <Fill name="Elsewhere">
        <Text>Hidden</Text>
      </Fill>
    </SlotFillProvider>
  );
  const { container, rerender } = await render(view('Bold'));
  expect(container.textContent).toBe('BoldItalic on2 fills|');
  await rerender(view('Bolder'));
  expect(container.textContent).toBe('BolderItalic on2 fills|');
  await rerender(view(undefined));
  expect(container.textContent).toBe('Italic on1 fills|');
});

/** Goes on showing what it was drawn with first. */
const First = ({ text }: { readonly text: string }) => <Text>{useState(text)[0]}</Text>;

test('only what has a key stays when another fill takes its place', async () => {
  const view = (block: string) => (
    <SlotFillProvider>
      <Slot name="Toolbar" />
      <Toolbar.Fill key={`${block} 1`}>
        <First key="bold" text={`Bold ${block}`} />
      </Toolbar.Fill>
      <Toolbar.Fill key={`${block} 2`}>
        <First key="bold" text={`, also bold ${block}`} />
      </Toolbar.Fill>
      <Toolbar.Fill key={`${block} 3`}>
        <First text={`, other ${block}`} />
      </Toolbar.Fill>
    </SlotFillProvider>
  );
  const { container, rerender } = await render(view('A'));
  expect(container.textContent).toBe('Bold A, also bold A, other A');
  await rerender(view('B'));
  expect(container.textContent).toBe('Bold A, also bold B, other B');
});
