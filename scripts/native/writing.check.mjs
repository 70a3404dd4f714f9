// A post goes in, is written in, and comes back.
import { deepEqual, equal, ok } from 'node:assert/strict';
import { test } from 'node:test';
import { isAndroid, paragraphs, startEditor } from './editor.mjs';

const title = 'A title';
const editor = startEditor({
  initialData: paragraphs('On a phone'),
  initialTitle: title,
  capabilities: { mentions: true },
});
const {
  called,
  calls,
  drawn,
  emit,
  findText,
  paste,
  press,
  readPost,
  rested,
  tap,
  touch,
  type,
  write,
} = editor;

test('gives the post at once', async () => {
  // A host needn't wait until the phone has been measured and the editor drawn.
  deepEqual(await readPost(), { html: paragraphs('On a phone'), title, changed: false });
  await called('editorDidMount');
  await drawn();
  ok(findText(title) && findText('On a phone'));
});

test('takes what is written, and keeps it when the host changes properties', async () => {
  // After a touch the phone places the caret, not the editor.
  touch('On a phone', 5);
  await drawn();
  equal(findText('On a phone').props.text.selection, undefined);
  type('small ');
  await drawn();
  touch('On a small phone', 0);
  paste('Now: ');
  await drawn();
  editor.start({ initialData: paragraphs('Another') });
  deepEqual(await readPost(), { html: paragraphs('Now: On a small phone'), title, changed: true });
});

test('writes on after a touch close below the post, though the application has a bar above it', async () => {
  await write(paragraphs('One'));
  const { point } = editor.findPlace('Add paragraph block');
  const earlierCalls = editor.calls.length;
  editor.tapAt(editor.findAt({ ...point, y: point.y + 80 }));
  await called('focus', earlierCalls);
  await drawn();
  type('Two');
  await drawn();
  equal((await readPost()).html, paragraphs('One', 'Two'));
});

test('Android’s keyboard stays away until somebody wants to write', {
  skip: !isAndroid,
}, async () => {
  async function bringsBack(act) {
    editor.putKeyboardAway();
    await rested();
    await act();
    await rested();
    return editor.getNames().includes('Hide keyboard');
  }
  // The next touch on "Undo" would meet a key.
  const undo = () => tap('Undo');
  const lookAtSettings = () => tap('Open Settings').then(editor.goBack);
  const chooseInMenu = async (...options) => {
    await tap('Open Block Actions Menu');
    for (const option of options) await editor.choose(option);
  };
  const remove = () => chooseInMenu('Remove block');
  const transform = () => chooseInMenu('Transform block…', 'Heading');
  for (const act of [undo, lookAtSettings, remove, transform]) {
    await write(paragraphs('One'));
    touch('One');
    await drawn();
    press('Enter');
    await rested();
    equal(await bringsBack(act), false);
  }
  const writeOn = () => tap('Add paragraph block');
  await write(paragraphs('One', ''));
  await writeOn();
  await rested();
  equal(await bringsBack(writeOn), true);
});

test('gives the title the focus again after it was away', async () => {
  // A text field that is removed never reports that it has lost the focus.
  touch(title);
  for (const _ of ['there', 'back']) {
    emit('toggleHTMLMode');
    await drawn();
  }
  const earlierCalls = calls.length;
  emit('setFocusOnTitle');
  await called('focus', earlierCalls);
});

test('has the caret where the last touch has put it', async () => {
  await write(paragraphs('One', 'Two'));
  for (const place of [['Two'], ['One'], ['Two', 0]]) {
    touch(...place);
    await drawn();
  }
  type('x');
  await drawn();
  equal((await readPost()).html, paragraphs('One', 'xTwo'));
});

/** Presses Backspace at the start of a text, and types on without waiting for the editor. */
function eraseAndType(box, letter) {
  const { text, eventCount = 0 } = box.props.text;
  const changed = text.replace('>', `>${letter}`);
  const caret = (at) => ({ selection: { start: at, end: at } });
  for (const [index, [name, event]] of [
    ['topSelectionChange', { ...caret(0), text }],
    ['topKeyDown', { keyCode: 8 }],
    ['topChange', { text: changed }],
    ['topSelectionChange', { ...caret(1), text: changed }],
  ].entries())
    editor.tell(box, name, { ...event, eventCount: eventCount + 1 + index });
}

test('merges two texts before the focus moves, whatever a view still tells that does not wait', async () => {
  await write(paragraphs('One', 'Two'));
  touch('Two');
  await drawn();
  const earlierCalls = calls.length;
  eraseAndType(findText('Two'), 'x');
  await called('focus', earlierCalls);
  equal((await readPost()).html, paragraphs('OneTwo'));
});

test('keeps in the title what is typed after one Backspace too many', async () => {
  await drawn();
  touch(title);
  for (const _ of `${title}!`) press('Backspace');
  type('Sky');
  await drawn();
  equal((await readPost()).title, 'Sky');
});

function list(...texts) {
  const item = (text) => `<!-- qz:list-item -->\n<li>${text}</li>\n<!-- /qz:list-item -->`;
  return `<!-- qz:list -->\n<ul>${texts.map(item).join('\n\n')}</ul>\n<!-- /qz:list -->`;
}

const button = (text) =>
  `<!-- qz:buttons -->\n<div class="qz-block-buttons"><!-- qz:button -->\n<div class="qz-block-button"><a class="qz-block-button__link qz-element-button">${text}</a></div>\n<!-- /qz:button --></div>\n<!-- /qz:buttons -->`;
const anchor = '<a id="top"></a>';
const link = (text) => `<a href="a.org">${text}</a>`;

// Each line has a post, the words that are touched and where, what is done there before "abc" is typed, and the
// post afterwards.
for (const [html, place, act, expected] of [
  [paragraphs('One two'), ['One', 3], () => press('Enter'), paragraphs('One', 'abc two')],
  [paragraphs('One'), ['One'], () => type('s') || press('Enter'), paragraphs('Ones', 'abc')],
  [paragraphs('One', 'Two'), ['Two', 0], () => press('Backspace'), paragraphs('OneabcTwo')],
  [
    paragraphs('One', 'Two'),
    ['One', 0],
    () => press('Backspace') || type('x') || touch('Two'),
    paragraphs('xOne', 'Twoabc'),
  ],
  [paragraphs('One', 'Two'), ['One'], () => press('Delete'), paragraphs('OneabcTwo')],
  [paragraphs('One'), ['One', 0, 3], () => press('Backspace'), paragraphs('abc')],
  [paragraphs('One'), ['One', 0], () => press('Backspace'), paragraphs('abcOne')],
  [paragraphs('One'), ['One'], () => press('Delete'), paragraphs('Oneabc')],
  [button('One'), ['One'], () => press('Enter'), button('One<br>abc')],
  [paragraphs('One'), ['One'], () => paste(null), paragraphs('Oneabc')],
  [paragraphs('One'), ['One', 1], () => paste('-'), paragraphs('O-abcne')],
  [paragraphs('One'), ['One'], () => paste('\n\nTwo\n\nSix'), paragraphs('One', 'Two', 'Sixabc')],
  [paragraphs('One'), ['One'], () => type(' <&'), paragraphs('One &lt;&amp;abc')],
  [paragraphs('One'), ['One'], () => type(' @'), paragraphs('One @jane abc')],
  [paragraphs(link('One')), ['One', 1], () => type('@'), paragraphs(link('O@abcne'))],
  // Things that show nothing.
  [paragraphs(`${anchor}One`), ['One'], () => press('Enter'), paragraphs(`${anchor}One`, 'abc')],
  [paragraphs('O<!--more-->ne'), ['ne'], () => paste('-'), paragraphs('O<!--more-->ne-abc')],
  [
    paragraphs(`${anchor}One`, 'Two'),
    ['One'],
    () => press('Delete'),
    paragraphs(`${anchor}OneabcTwo`),
  ],
  [list('One'), ['One'], () => press('Enter'), list('One', 'abc')],
  [list('<p>One</p><p>Two</p>'), ['One', 1], () => {}, list('<p>Oabcne</p><p>Two</p>')],
  [list('One', 'Two'), ['Two', 0], () => press('Backspace'), list('OneabcTwo')],
  [
    list('One'),
    ['One'],
    () => press('Enter') || press('Enter'),
    `${list('One')}\n\n${paragraphs('abc')}`,
  ],
])
  test(`puts what is typed too early where it belongs: ${expected.replace(/<.*?>|\s+/g, ' ')}`, async () => {
    await write(html);
    touch(...place);
    await drawn();
    act();
    type('abc');
    await drawn();
    equal((await readPost()).html, expected);
  });

test('makes a button as wide as its words', async () => {
  await write(button('Read more'));
  const { width, minWidth, minHeight } = findText('Read more').props;
  deepEqual([width ?? minWidth, minHeight], [72, 20]);
});
