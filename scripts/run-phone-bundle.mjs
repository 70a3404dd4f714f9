// Starts a phone bundle as a host application does, without a phone: a post goes in and comes back.
// It sees what no browser test can: the phones' own files, and a name that only browsers have.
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

/** The arguments of a call to the host; an error in the bundle ends everything. */
async function waitFor(name) {
  for (let tries = 0; tries < 500; tries++) {
    const error = phone.calls.find(({ module }) => module === 'ExceptionsManager');
    if (error) fail(error.args[0].message);
    const call = phone.calls.find((call) => call.module === 'HostBridge' && call.name === name);
    if (call) return call.args;
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  fail(`The editor never called ${name}.`);
}

function fail(reason) {
  console.error(reason);
  process.exit(1);
}

const initialData = '<!-- qz:paragraph -->\n<p>On a phone</p>\n<!-- /qz:paragraph -->';
phone.start({ initialData, initialTitle: 'A title' });
await waitFor('editorDidMount');
phone.emit('requestGetHtml');
const [html, title, changed] = await waitFor('provideToNative_Html');
if (html !== initialData || title !== 'A title' || changed)
  fail(`The post came back as "${title}", ${html}`);
const text = phone.readText();
if (!text.includes('A title')) fail(`The screen shows only: ${text}`);
process.exit(0);
