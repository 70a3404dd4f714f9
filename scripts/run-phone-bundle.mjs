// Starts a phone bundle as a host application does, without a phone: a post goes in, is written in,
// and comes back. It sees what no browser test can: the phones' own files, and a name that only
// browsers have.
import { deepEqual, equal, match } from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { createContext, runInContext } from 'node:vm';

const { console, setTimeout, clearTimeout, setInterval, clearInterval, queueMicrotask } =
  globalThis;
const engine = createContext({
  ...{ console, setTimeout, clearTimeout, setInterval, clearInterval, queueMicrotask },
});

for (const file of [fileURLToPath(new URL('native-layer.js', import.meta.url)), process.argv[2]])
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

/** Long enough for the editor to draw what has changed. */
const drawing = () => new Promise((resolve) => setTimeout(resolve, 50));

const title = 'A title';
const post = (text) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;

phone.start({ initialData: post('On a phone'), initialTitle: title });
// At once: a host needn't wait until the phone has been measured and the editor drawn.
deepEqual(await readPost(), { html: post('On a phone'), title, changed: false });
await waitFor('editorDidMount');
match(phone.readText(), /A title.*On a phone/);
// After a touch the phone places the caret, not the editor.
phone.touch('On a phone');
await drawing();
equal(phone.readCaret('On a phone'), undefined);
phone.write('On a phone', (text) => text.replace('phone', 'small phone'));
phone.paste('On a phone', 'Now: ');
// An open editor is started again when it gets other properties: the post stays.
phone.start({ initialData: post('Another') });
deepEqual(await readPost(), { html: post('Now: On a small phone'), title, changed: true });
// A text field that is removed never reports that it has lost the focus. The title has to get the
// focus again all the same.
phone.write(title, (text) => text);
for (const _ of ['there', 'back']) {
  phone.emit('toggleHTMLMode');
  await drawing();
}
let earlierCalls = phone.calls.length;
phone.emit('setFocusOnTitle');
await waitFor('focus', earlierCalls);
// A merge gives the text before the focus, whatever the merged one still tells.
phone.emit('updateHtml', { html: `${post('One')}\n\n${post('Two')}` });
await drawing();
phone.write('Two', (text) => text);
await drawing();
earlierCalls = phone.calls.length;
phone.eraseAndType('Two', 'x');
await waitFor('focus', earlierCalls);
equal((await readPost()).html, post('OneTwo'));
process.exit(0);
