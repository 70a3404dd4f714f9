// Starts a phone bundle as a host application does, without a phone: a post goes in, is written in,
// and comes back. It sees what no browser test can: the phones' own files, and a name that only
// browsers have.
import { deepEqual, equal, match } from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { createContext, runInContext } from 'node:vm';

const [platform, bundle] = process.argv.slice(2);
const { console, setTimeout, clearTimeout, setInterval, clearInterval, queueMicrotask } =
  globalThis;
const engine = createContext({
  ...{ console, setTimeout, clearTimeout, setInterval, clearInterval, queueMicrotask },
  isAndroid: platform === 'android',
});

const ownFiles = ['text-view.js', 'native-layer.js'].map((name) =>
  fileURLToPath(new URL(name, import.meta.url)),
);
for (const file of [...ownFiles, bundle])
  runInContext(readFileSync(file, 'utf8'), engine, { filename: file });
const { phone } = engine;

/**
 * Waits for a call to the host or to one of its views, and gives its arguments. Skips as many calls as
 * there were earlier. An error in the bundle ends the program.
 */
async function waitFor(name, earlierCalls = 0) {
  for (let tries = 0; tries < 500; tries++) {
    const error = phone.calls.find(({ module }) => module === 'ExceptionsManager');
    if (error) throw new Error(error.args[0].message);
    const call = phone.calls.slice(earlierCalls).find((call) => call.name === name);
    if (call) return call.args;
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  throw new Error(`The editor never called ${name}.`);
}

async function readPost() {
  const earlierCalls = phone.calls.length;
  phone.emit('requestGetHtml');
  const [html, title, changed] = await waitFor('provideToNative_Html', earlierCalls);
  return { html, title, changed };
}

/** Settles when the editor has drawn all that has changed. */
async function drawing() {
  for (let quiet = 0, drawn; quiet < 4; quiet++) {
    await new Promise((resolve) => setTimeout(resolve, 20));
    if (drawn !== phone.countDrawings()) quiet = 0;
    drawn = phone.countDrawings();
  }
}

const title = 'A title';
const post = (text) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;

phone.start({
  initialData: post('On a phone'),
  initialTitle: title,
  capabilities: { mentions: true },
});
// At once: a host needn't wait until the phone has been measured and the editor drawn.
deepEqual(await readPost(), { html: post('On a phone'), title, changed: false });
await waitFor('editorDidMount');
match(phone.readText(), /A title.*On a phone/);
// After a touch the phone places the caret, not the editor.
phone.touch('On a phone', 5);
await drawing();
equal(phone.readCaret('On a phone'), undefined);
phone.type('small ');
await drawing();
phone.touch('On a small phone', 0);
phone.paste('Now: ');
await drawing();
// An open editor is started again when it gets other properties: the post stays.
phone.start({ initialData: post('Another') });
deepEqual(await readPost(), { html: post('Now: On a small phone'), title, changed: true });
// A text field that is removed never reports that it has lost the focus. The title has to get the
// focus again all the same.
phone.touch(title);
for (const _ of ['there', 'back']) {
  phone.emit('toggleHTMLMode');
  await drawing();
}
let earlierCalls = phone.calls.length;
phone.emit('setFocusOnTitle');
await waitFor('focus', earlierCalls);

// A merge gives the text before the focus, whatever a view that doesn't wait for it still tells.
phone.emit('updateHtml', { html: `${post('One')}\n\n${post('Two')}` });
await drawing();
phone.touch('Two');
await drawing();
earlierCalls = phone.calls.length;
phone.eraseAndType('Two', 'x');
await waitFor('focus', earlierCalls);
equal((await readPost()).html, post('OneTwo'));

// What is typed after one Backspace too many stays in the title.
await drawing();
phone.touch(title);
for (const _ of `${title}!`) phone.press('Backspace');
phone.type('Sky');
await drawing();
equal((await readPost()).title, 'Sky');

const paragraphs = (...texts) => texts.map(post).join('\n\n');
function list(...texts) {
  const item = (text) => `<!-- qz:list-item -->\n<li>${text}</li>\n<!-- /qz:list-item -->`;
  return `<!-- qz:list -->\n<ul>${texts.map(item).join('\n\n')}</ul>\n<!-- /qz:list -->`;
}

const button = (text) =>
  `<!-- qz:buttons -->\n<div class="qz-block-buttons"><!-- qz:button -->\n<div class="qz-block-button"><a class="qz-block-button__link qz-element-button">${text}</a></div>\n<!-- /qz:button --></div>\n<!-- /qz:buttons -->`;
const anchor = '<a id="top"></a>';

// Letters that are typed before the editor can answer stand where they belong. Each line has a post, the
// words that are touched and where, what is done there before "abc" is typed, and the post afterwards.
const { press, paste, type } = phone;
for (const [html, place, act, expected] of [
  [paragraphs('One two'), ['One', 3], () => press('Enter'), paragraphs('One', 'abc two')],
  [paragraphs('One'), ['One'], () => type('s') || press('Enter'), paragraphs('Ones', 'abc')],
  [paragraphs('One', 'Two'), ['Two', 0], () => press('Backspace'), paragraphs('OneabcTwo')],
  [
    paragraphs('One', 'Two'),
    ['One', 0],
    () => press('Backspace') || type('x') || phone.touch('Two'),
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
  [paragraphs('One'), ['One'], () => type(' @'), paragraphs('One @jane abc')],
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
    `${list('One')}\n\n${post('abc')}`,
  ],
]) {
  phone.emit('updateHtml', { html });
  await drawing();
  phone.touch(...place);
  act();
  type('abc');
  await drawing();
  equal((await readPost()).html, expected);
}

// A button is as wide as its words.
phone.emit('updateHtml', { html: button('Read more') });
await drawing();
deepEqual([...phone.readSize('Read more')], [72, 20]);

// Whatever a keyboard does to a text, the editor knows the caret, and pastes the "!" there. Each line has
// the text and the caret, what is typed, how often that is drawn, and the text afterwards.
const { put } = phone;
for (const [text, caret, act, drawings, expected] of [
  ['one', 2, () => type('a'), 1, 'ona!e'],
  ['a ㅎ b', 3, () => put(2, 3, '하'), 1, 'a 하! b'],
  ['a wo b', 4, () => put(2, 4, 'world '), 1, 'a world ! b'],
  ['a teh', 5, () => put(2, 5, 'the '), 1, 'a the !'],
  ['a One', 5, () => put(2, 5, 'one two'), 1, 'a one two!'],
  ['abb', 1, () => press('Delete'), 1, 'a!b'],
  // Only the view can tell where the caret is.
  ['abbb', 3, () => press('Backspace'), 2, 'ab!b'],
  ['a worl', 4, () => put(2, 6, 'world'), 2, 'a world!'],
  ['a', 1, () => put(1, 1, '()', 2), 2, 'a(!)'],
]) {
  phone.emit('updateHtml', { html: post(text) });
  await drawing();
  phone.touch(text, caret);
  await drawing();
  const before = phone.countDrawings();
  act();
  await drawing();
  equal(phone.countDrawings() - before, drawings);
  paste('!');
  await drawing();
  equal((await readPost()).html, post(expected));
}
process.exit(0);
