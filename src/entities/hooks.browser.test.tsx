/*
 * Renders small components that use the entity hooks and compares what they show with what the
 * store's selectors return. Each test makes its own registry through openPost, which fills the
 * store by hand with one post. The first two tests edit that post through a provider; the last one
 * sets a fetch handler and follows requests that succeed, fail or are never made.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { type Block, createBlock, registerBlockType } from '@/content';
import { createRegistry, RegistryProvider, setFetchHandler } from '@/platform';
import { computeContent, getEditedPostTypes } from './entity-config';
import { EntityProvider, useEntityBlockEditor, useEntityProp } from './entity-provider';
import { coreStore } from './store';
import { useEntityRecord, useEntityRecords, useResourcePermissions } from './use-entity-record';

// The text is read from the same paragraph that save writes, so a note survives being parsed and
// written again.
registerBlockType('core/note', {
  title: 'Note',
  attributes: { text: { type: 'string', source: 'text', selector: 'p' } },
  save: ({ attributes }) => <p>{attributes.text}</p>,
});
const note = (text: string) => `<!-- qz:note -->\n<p>${text}</p>\n<!-- /qz:note -->`;

const post = ['postType', 'post', 1] as const;

function openPost() {
  const registry = createRegistry([coreStore]);
  const core = registry.dispatch(coreStore);
  core.addEntities(getEditedPostTypes());
  core.startEditingSession(...post);
  core.receiveEntityRecords('postType', 'post', {
    id: 1,
    title: { raw: 'A', rendered: 'B' },
    content: { raw: note('one') },
  });
  return { registry, core, select: registry.select(coreStore) };
}

test('a record’s blocks are parsed once, typed into, and written when read', async () => {
  const { registry, select } = openPost();
  let editor: ReturnType<typeof useEntityBlockEditor>;
  // Both editors report to this one spy. Two distinct values leave room for one before the parse
  // and one parsed list that both share; a list for each editor would make three.
  const renders = vi.fn();
  function BlockEditor() {
    editor = useEntityBlockEditor('postType', 'post');
    renders(editor[0]);
    return null;
  }
  const screen = await render(
    <RegistryProvider value={registry}>
      <EntityProvider kind="postType" type="post" id={1}>
        <BlockEditor />
        <BlockEditor />
      </EntityProvider>
    </RegistryProvider>,
  );
  const parsed = editor![0];
  expect(parsed).toMatchObject([{ name: 'core/note', attributes: { text: 'one' } }]);
  expect(new Set(renders.mock.calls.map(([blocks]) => blocks)).size).toBe(2);
  // Parsing alone must not count as an edit, or opening a post would already make it unsaved.
  expect(select.hasUndo() || select.hasEditsForEntityRecord(...post)).toBe(false);

  const type = (text: string): readonly Block[] => [createBlock('core/note', { text })];
  const [, onInput, onChange] = editor!;
  // Three calls follow each other here, yet the single undo below has to bring back "one", not
  // "t", and leave nothing more to undo.
  onChange(type('t'), {});
  const typed = type('two');
  onInput(typed, {});
  onChange(typed, {});
  const record = select.getEditedEntityRecord(...post);
  // The edited content is the function itself, so no text has been written up to here; calling it
  // with the record serializes the blocks of that moment.
  expect(record.content).toBe(computeContent);
  expect(record.content(record)).toBe(note('two'));
  registry.dispatch(coreStore).undo();
  // This unmounts both editors, so the blocks read next are what the store holds without them.
  await screen.rerender(<div />);
  const { blocks } = select.getEditedEntityRecord(...post);
  expect(blocks).toEqual(parsed);
  // The block editor would take the identical list for one that it has shown already.
  expect(blocks).not.toBe(parsed);
  expect(select.hasUndo()).toBe(false);
});

test('a field is read and edited through its provider', async () => {
  const { registry } = openPost();
  function Title() {
    // The first value is the title's raw text, "A", while the third is the whole stored field. An
    // edit changes only the first, hence "C of B" after the click.
    const [title, setTitle, stored] = useEntityProp('postType', 'post', 'title');
    return (
      <button type="button" onClick={() => setTitle('C')}>
        {title} of {stored?.rendered}
      </button>
    );
  }
  const screen = await render(
    <RegistryProvider value={registry}>
      <EntityProvider kind="postType" type="post" id={1}>
        <Title />
      </EntityProvider>
    </RegistryProvider>,
  );
  await screen.getByText('A of B').click();
  await expect.element(screen.getByText('C of B')).toBeVisible();
  const error = 'Missing entity config for kind: other.';
  await expect(render(<EntityProvider kind="other" type="a" id={1} />)).rejects.toThrow(error);
});

test('records come with the progress of their fetch', async () => {
  const { registry } = openPost();
  // Only the list of media gets an answer. Whatever else is asked for is rejected, including
  // record 4 and the permissions.
  const fetch = vi.fn(async ({ path }: { path?: string }) => {
    if (path?.startsWith('/qz/v2/media?')) return [{ id: 3 }];
    throw 'refused';
  });
  setFetchHandler(fetch);
  function Progress() {
    const media = useEntityRecords('root', 'media', { per_page: 10 });
    const missing = useEntityRecord('root', 'media', 4);
    const off = useEntityRecord('root', 'media', 5, { enabled: false });
    const { status, hasResolved, canCreate } = useResourcePermissions('media');
    const found = media.records?.length;
    // Values become text before they are joined, since join alone would leave undefined out.
    return [media.status, found, missing.status, off.status, status, hasResolved, canCreate]
      .map(String)
      .join(' ');
  }
  const screen = await render(
    <RegistryProvider value={registry}>
      <Progress />
    </RegistryProvider>,
  );
  // In order: the list with its one record, the refused record, the disabled one without a status,
  // then the permissions. Those count as resolved although their request was refused, and
  // canCreate stays undefined.
  await expect
    .element(screen.getByText('SUCCESS 1 ERROR undefined SUCCESS true undefined'))
    .toBeVisible();
  expect(fetch).not.toHaveBeenCalledWith(expect.objectContaining({ path: '/qz/v2/media/5' }));
});
