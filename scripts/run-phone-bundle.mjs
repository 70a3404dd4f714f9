// Starts a phone bundle as a host application does, without a phone: a post goes in, is written in,
// and comes back. It sees what no browser test can: the phones' own files, and a name that only
// browsers have.
import { deepEqual, match } from 'node:assert/strict';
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

/** The arguments of a call to the host, the first after so many; an error in the bundle ends everything. */
async function waitFor(name, earlierCalls = 0) {
  for (let tries = 0; tries < 500; tries++) {
    const error = phone.calls.find(({ module }) => module === 'ExceptionsManager');
    if (error) throw new Error(error.args[0].message);
    const call = phone.calls
      .slice(earlierCalls)
      .find((call) => call.module === 'HostBridge' && call.name === name);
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

const title = 'A title';
const post = (text) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;

phone.start({ initialData: post('On a phone'), initialTitle: title });
// At once: a host needn't wait until the phone has been measured and the editor drawn.
deepEqual(await readPost(), { html: post('On a phone'), title, changed: false });
await waitFor('editorDidMount');
match(phone.readText(), /A title.*On a phone/);
phone.write('On a phone', (text) => text.replace('phone', 'small phone'));
// An open editor is started again when it gets other properties: the post stays.
phone.start({});
deepEqual(await readPost(), { html: post('On a small phone'), title, changed: true });
process.exit(0);
