/*
 * Plays the host against a running editor: a test opens one with start properties, sends events,
 * and reads the outcome from the stores, the page or the answer that the host gets. The editors
 * share one process and its stores, so a filter that a test adds has to go again, and the first
 * test depends on its place. What happens at once is checked directly; what waits for drawing or
 * an effect is polled.
 */
import { useEffect } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { BlockControls } from '@/canvas';
import { parse, registerBlockType } from '@/content';
import { InspectorControls } from '@/panels';
import { addAction, addFilter, dispatch, removeFilter, select } from '@/platform';
import { isTextFocused, usePreferredColorScheme } from '@/platform/device';
import { editPostStore } from '@/post';
import {
  bridge,
  canvas,
  content,
  editor,
  emit,
  idAt,
  open,
  paragraphs,
  post,
  shown,
} from './played-host.fixture';

// Stands first: no editor has been open yet.
test('the host chooses the colours before the first start, and the featured image during it', async () => {
  // Returns the scheme as bare text, so that the page can be searched for it.
  const Scheme = () => usePreferredColorScheme();
  emit('preferredColorScheme', 'dark');
  // Not awaited yet: the next event has to arrive while the start is still under way and must not
  // get lost.
  const opening = open();
  emit('featuredImageIdNativeUpdated', { featuredImageId: 5 });
  await opening;
  expect(post.getEditedPostAttribute('featured_media')).toBe(5);
  const screen = await render(<Scheme />);
  await expect.element(screen.getByText('dark')).toBeVisible();
  // An event without a scheme takes the choice back, and light is what remains.
  emit('preferredColorScheme');
  await expect.element(screen.getByText('light')).toBeVisible();
});

test('the post is handed over before it is shown as text, and before it is shown as blocks', async () => {
  await open({ initialData: paragraphs('One'), initialTitle: 'T' });
  emit('toggleHTMLMode');
  expect(bridge.provideToNative_Html.mock.lastCall!.slice(0, 3)).toEqual([
    paragraphs('One'),
    'T',
    false,
  ]);
  expect(select(editPostStore).getEditorMode()).toBe('text');
  // Nobody answers for the text between two screens.
  expect(content()).toMatchObject({ html: paragraphs('One'), changed: false });

  // The filter stands in for a text view that answers with other html than the host knows, so the
  // answer counts as changed.
  addFilter('native.persist-html', 'test', () => '<p>loose</p>');
  expect(content()).toMatchObject({ html: '<p>loose</p>', changed: true });
  emit('toggleHTMLMode');
  removeFilter('native.persist-html', 'test');
  editor.resetEditorBlocks(parse('<p>loose</p>'));
  // The loose html was already handed over when the host asked above, so handing it over again is
  // no change.
  expect(bridge.provideToNative_Html.mock.lastCall![2]).toBe(false);
  // Html without block comments becomes a single freeform block.
  await expect.poll(() => shown.getBlocks()[0]?.name).toBe('core/freeform');
  expect(content()).toMatchObject({ html: '<p>loose</p>', changed: false });
});

test.each([
  ['toolbar', BlockControls],
  ['settings', InspectorControls],
])(
  'a control in the %s that fails as it goes takes nothing else along',
  async (place, Controls) => {
    function Failing() {
      // Mounting does nothing; only the cleanup throws, so the error strikes while React is taking
      // the control off the screen.
      useEffect(
        () => () => {
          throw new Error('Gone');
        },
        [],
      );
      return <p>{place}</p>;
    }
    const edit = () => (
      <Controls>
        <Failing />
      </Controls>
    );
    // Has to be hooked in before the start, or the block's type would be unknown when the post is
    // read.
    addAction('native.render', 'test', () =>
      registerBlockType(`test/${place}`, { title: place, edit, save: () => null }),
    );
    await open({ initialData: `<!-- qz:test/${place} /-->` });
    canvas.selectBlock(idAt(0));
    // Controls of the settings are drawn only in an open sidebar, while those of the toolbar need
    // just the selected block.
    if (place === 'settings') dispatch(editPostStore).openGeneralSidebar('edit-post/block');
    await expect.element(page.getByText(place)).toBeInTheDocument();
    // Going to the text removes the canvas and the failing control with it. The text field, and
    // the Undo button after the way back, show that the rest of the screen has survived.
    emit('toggleHTMLMode');
    await expect.element(page.getByLabelText('html-view-content')).toBeInTheDocument();
    emit('toggleHTMLMode');
    await expect.element(page.getByRole('button', { name: 'Undo' })).toBeInTheDocument();
  },
);

test('what the host changes while the post is typed as text stays', async () => {
  await open({ initialData: paragraphs('One'), initialHtmlModeEnabled: true });
  const field = page.getByLabelText('html-view-content');
  await field.fill(paragraphs('Typed'));
  // The file must be added to the words typed so far, which the pattern checks by their order; its
  // flag lets the dot run over line breaks.
  emit('mediaAppend', { mediaType: 'image', mediaId: 7, mediaUrl: 'https://x.test/a.png' });
  await expect.element(field).toHaveValue(expect.stringMatching(/Typed.*a\.png/s));
  await field.fill(paragraphs('Typed again'));
  // A whole new text from the host wins over what has been typed, unlike the appended file above.
  emit('updateHtml', { html: paragraphs('Older') });
  await expect.element(field).toHaveValue(paragraphs('Older'));
  // Leaving the text hands it over, so the host already has it when it asks again, and nothing
  // counts as changed.
  emit('toggleHTMLMode');
  expect(content()).toMatchObject({ html: paragraphs('Older'), changed: false });
});

// One post has no block comments and the other a paragraph without words; both must come back to
// the letter instead of being written anew from blocks.
test.each(['<p>a</p>\n<p>b</p>', paragraphs('')])(
  'a post that is only looked at as text stays as it was: %s',
  async (initialData) => {
    await open({ initialData });
    emit('toggleHTMLMode');
    await expect.element(page.getByLabelText('html-view-content')).toBeInTheDocument();
    const untouched = { html: initialData, changed: false };
    // Asked once in each view, as the text view and the blocks must both leave the post alone.
    expect(content()).toMatchObject(untouched);
    emit('toggleHTMLMode');
    expect(content()).toMatchObject(untouched);
  },
);

test('a post that starts as text says so, and so does the way back', async () => {
  // Finds what a screen reader would say. It is polled below because the message can reach the
  // page after the mode has changed.
  const said = () => document.querySelector('[aria-live]')?.textContent;
  await open({ initialData: paragraphs('One'), initialHtmlModeEnabled: true });
  expect(select(editPostStore).getEditorMode()).toBe('text');
  await expect.poll(said).toBe('Code editor selected');
  emit('toggleHTMLMode');
  // No title was given at the start, so any text will do; what counts is the unchanged html and
  // the flag.
  expect(bridge.provideToNative_Html.mock.lastCall!.slice(0, 3)).toEqual([
    paragraphs('One'),
    expect.any(String),
    false,
  ]);
  await expect.poll(said).toBe('Visual editor selected');
});

test('what the host wants is done; what it leaves out does no harm', async () => {
  await open({ initialData: paragraphs('One', 'Two'), initialTitle: 'T', postType: 'product' });
  // Each event comes once with no payload at all and once with an empty one; the cast gets the
  // empty one past the types.
  for (const event of ['setTitle', 'updateHtml', 'replaceBlock', 'mediaAppend'] as const) {
    emit(event);
    emit(event, {} as never);
  }
  // A media type that the editor doesn't know adds no block.
  emit('mediaAppend', { mediaType: 'hologram', mediaId: 7, mediaUrl: '' });
  expect(content()).toMatchObject({ html: paragraphs('One', 'Two'), title: 'T', changed: false });

  // The one block gives way to two, and the block behind it stays: One, Two becomes a, b, Two.
  emit('replaceBlock', { html: paragraphs('a', 'b'), clientId: idAt(0) });
  expect(content().html).toBe(paragraphs('a', 'b', 'Two'));
  // An empty string is a value, not a missing field: it clears the text or the title, where the
  // events without fields above did nothing.
  emit('updateHtml', { html: '' });
  emit('setTitle', { title: '' });
  expect(content()).toMatchObject({ html: '', title: '', changed: true });
});

test('a new featured image is no step of the history', async () => {
  await open({ featuredImageId: 7 });
  // Without an id the picture from the start, 7, stays.
  emit('featuredImageIdNativeUpdated');
  expect(post.getEditedPostAttribute('featured_media')).toBe(7);
  emit('featuredImageIdNativeUpdated', { featuredImageId: 42 });
  expect(post.getEditedPostAttribute('featured_media')).toBe(42);
  // The new picture neither gives people something to undo nor makes the editor report an
  // autosave.
  expect([post.hasEditorUndo(), bridge.editorDidAutosave.mock.calls]).toEqual([false, []]);
});

// Addresses stay encoded as they came, while the file's name is made for reading: the query goes,
// %20%26%20 becomes " & ", and the result is escaped as html, which gives "Tides &amp;
// &lt;winds&gt;.pdf".
test.each([
  ['image', 'a%20b.png', { url: 'file:///phone/a%20b.png' }],
  ['video', 'a.mp4', { src: 'file:///phone/a.mp4' }],
  ['audio', 'a.mp3', { src: 'file:///phone/a.mp3' }],
  [
    'file',
    'Tides%20%26%20%3Cwinds%3E.pdf?v=2',
    {
      href: 'file:///phone/Tides%20%26%20%3Cwinds%3E.pdf?v=2',
      textLinkHref: 'file:///phone/Tides%20%26%20%3Cwinds%3E.pdf?v=2',
      fileName: 'Tides &amp; &lt;winds&gt;.pdf',
    },
  ],
])('a block keeps the address of an appended file: %s', async (mediaType, name, attributes) => {
  await open();
  emit('mediaAppend', { mediaType, mediaId: 7, mediaUrl: `file:///phone/${name}` });
  // Parsing the answer again checks the stored form: the block is valid only if its markup fits
  // its attributes.
  const [block] = parse(content().html);
  expect(block).toMatchObject({
    name: `core/${mediaType}`,
    isValid: true,
    attributes: { id: 7, ...attributes },
  });
});

test('media land after the selected block, or after the one that holds it', async () => {
  const quote = `<!-- qz:quote -->\n<blockquote class="qz-block-quote">${paragraphs('a', 'b')}</blockquote>\n<!-- /qz:quote -->`;
  await open({ initialData: [quote, paragraphs('One')].join('\n\n') });
  const image = { mediaType: 'image', mediaId: 7, mediaUrl: 'https://x.test/a.png' };
  const names = () => shown.getBlocks().map(({ name }) => name.slice('core/'.length));
  // With nothing selected, the video goes to the end of the post.
  canvas.clearSelectedBlock();
  emit('mediaAppend', { ...image, mediaType: 'video' });
  // Selects the second paragraph inside the quote. The image must land behind the whole quote, not
  // within it.
  canvas.selectBlock(shown.getBlocks(idAt(0))[1].clientId);
  emit('mediaAppend', image);
  expect(names()).toEqual(['quote', 'image', 'paragraph', 'video']);

  // Who is writing goes on writing.
  canvas.selectionChange(idAt(2), 'content', 1, 1);
  // The caret stays in the paragraph, yet the second file lands behind the first: paragraph,
  // audio, image. Inserting each right after the selected block would turn the two around.
  emit('mediaAppend', { ...image, mediaType: 'audio' });
  emit('mediaAppend', image);
  expect(names()).toEqual(['quote', 'image', 'paragraph', 'audio', 'image', 'video']);
  expect(shown.getSelectionStart()).toMatchObject({ clientId: idAt(2), offset: 1 });
});

test('who is writing stays in the same place of a post that the host sends anew', async () => {
  await open({ initialData: paragraphs('One', 'Two') });
  canvas.selectionChange(idAt(1), 'content', 2, 2);
  // The field must really have the focus before the post is replaced, or there would be no writing
  // to keep up.
  await expect.poll(isTextFocused).toBe(true);
  // Gives the text of the block with the caret instead of its id, so the check holds even if the
  // new blocks have other ids.
  const caret = () => {
    const { clientId, offset } = shown.getSelectionStart();
    return [shown.getBlockAttributes(clientId!)?.content, offset];
  };
  // An offset of 2 fits into "Twelve" and stays; "T" has one character, so the caret moves back to
  // 1.
  for (const [text, offset] of [
    ['Twelve', 2],
    ['T', 1],
  ] as const) {
    emit('updateHtml', { html: paragraphs('One', text, 'Three') });
    await expect.poll(caret).toEqual([text, offset]);
  }
});

test('the latest capabilities count, whatever else changes', async () => {
  await open({ capabilities: { mentions: true, xposts: true } });
  // New capabilities replace the old ones as a whole: mentions, which this event leaves out, is
  // gone below.
  emit('updateCapabilities', { xposts: true });
  // Hiding a type makes the settings be worked out anew, which must not bring back the
  // capabilities from the start.
  dispatch(editPostStore).hideBlockTypes('core/quote');
  const settings = () => shown.getSettings();
  await expect.poll(() => settings().allowedBlockTypes).not.toContain('core/quote');
  expect(settings().capabilities).toEqual({ xposts: true });
  // The type has to return to the list, so the list without it must not outlast the hiding.
  dispatch(editPostStore).showBlockTypes('core/quote');
  await expect.poll(() => settings().allowedBlockTypes).toContain('core/quote');

  emit('updateCapabilities', { supportSection: true });
  emit('showEditorHelp');
  await expect.element(page.getByText('Get support')).toBeInTheDocument();
});

test('the canvas knows what the host can do, and where a new block goes', async () => {
  const records = [{ id: 31, title: { raw: 'Sign-off' } }];
  // Set before the start, so that the request for reusable blocks already finds this answer.
  bridge.fetchRequest.mockResolvedValue(records as never);
  await open({ capabilities: { reusableBlock: true }, hostAppNamespace: 'app', locale: 'de' });
  const settings = () => shown.getSettings();
  expect(settings()).toMatchObject({ locale: 'de', __experimentalShouldInsertAtTheTop: false });
  expect(settings().hostAppNamespace).toBeUndefined();
  await expect.poll(() => settings().__experimentalReusableBlocks).toMatchObject(records);
  // While the title is selected, a new block goes to the top of the post.
  editor.togglePostTitleSelection();
  await expect.poll(() => settings().__experimentalShouldInsertAtTheTop).toBe(true);
});

test('the theme is known before the post is read, and the host may change it', async () => {
  // The host sends a theme as JSON texts; here it has a palette of one colour.
  const theme = (color: string) => ({
    rawStyles: '{}',
    rawFeatures: JSON.stringify({ color: { palette: { theme: [{ slug: 'sea', color }] } } }),
  });
  const palette = () => shown.getSettings().__experimentalFeatures!.color!.palette!;
  // The saved markup is the palette's colour itself. The block is therefore valid only if #00f was
  // known when the post was read; a theme that came later would leave it invalid.
  const save = vi.fn(() => palette().theme![0].color);
  addAction('native.render', 'test', () =>
    registerBlockType('test/themed', { title: 'Themed', save }),
  );
  await open({
    initialData: '<!-- qz:test/themed -->#00f<!-- /qz:test/themed -->',
    ...theme('#00f'),
  });
  expect(shown.isBlockValid(idAt(0))).toBe(true);
  // Broken JSON, JSON that says null, and no text at all: each must take the theme away and bring
  // the default palette back.
  for (const noTheme of ['{', 'null', null]) {
    emit('updateEditorSettings', theme('#08f'));
    // An update that doesn't mention the theme leaves it alone, so the colour is still #08f
    // afterwards.
    emit('updateEditorSettings', { galleryWithImageBlocks: true });
    await expect.poll(() => palette().theme?.[0].color).toBe('#08f');
    emit('updateEditorSettings', { rawStyles: noTheme, rawFeatures: noTheme });
    await expect.poll(() => palette().default?.[0].slug).toBe('black');
  }
});
