import { afterEach, expect, test } from 'vitest';
import { renderHook } from 'vitest-browser-react';
import { registerFormatType, richText, unregisterFormatType } from '@/content';
import { useFormatTypes } from './format-handlers';

const look = { title: 'Test', className: null };
const names = ['test/link', 'test/marked', 'test/watched'];

afterEach(() => names.forEach(unregisterFormatType));

test('a plug-in’s field gets what its format types do to a text', async () => {
  registerFormatType('test/link', { ...look, tagName: 'a' });
  registerFormatType('test/marked', {
    ...look,
    tagName: 'mark',
    __experimentalGetPropsForEditableTreePreparation: (select) => ({
      count: select(richText.store).getFormatTypes().length,
    }),
    __experimentalCreatePrepareEditableTree: (own, field) => () => ({ own, field }),
  });
  registerFormatType('test/watched', {
    ...look,
    tagName: 'ins',
    __experimentalCreatePrepareEditableTree: () => () => 'value',
    __experimentalGetPropsForEditableTreeChangeHandler: () => ({ act: 'act' }),
    __experimentalCreateOnChangeEditableValue: (actions) => () => actions,
  });
  const { result } = await renderHook(() =>
    useFormatTypes({
      clientId: 'block',
      identifier: 'content',
      allowedFormats: names,
      withoutInteractiveFormatting: true,
    }),
  );
  const { formatTypes, prepareHandlers, valueHandlers, changeHandlers, dependencies } =
    result.current;
  const count = names.length;
  const run = (handlers: readonly ((...args: any[]) => any)[]) =>
    handlers.map((handle) => handle());
  expect(formatTypes.map(({ name }) => name)).toEqual(['test/marked', 'test/watched']);
  expect(run(prepareHandlers)).toEqual([
    { own: { count }, field: { blockClientId: 'block', richTextIdentifier: 'content' } },
  ]);
  expect(run(valueHandlers)).toEqual(['value']);
  expect(run(changeHandlers)).toEqual([{ act: 'act' }]);
  expect(dependencies).toEqual([count]);
});
