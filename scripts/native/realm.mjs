import { createContext, runInContext } from 'node:vm';
import { clearTimeout, performance, setInterval, setTimeout } from './clock.mjs';

const { console, queueMicrotask } = globalThis;

/** What the phones' engine lacks of the language tools. */
const missing = ['DisplayNames', 'ListFormat', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'];

/**
 * An engine on a phone. What runs in it sees the language alone and what `globals` adds, nothing of a browser
 * or of Node.js.
 */
export function createRealm(globals) {
  const context = createContext({
    ...{ console, queueMicrotask },
    ...{ setTimeout, clearTimeout, setInterval, clearInterval: clearTimeout },
    ...globals,
  });
  const run = (source, filename) => runInContext(source, context, { filename });
  run(`for (const name of ${JSON.stringify(missing)}) delete Intl[name]`);
  const { parse } = run('JSON');
  const start = Date.now();
  run('Date').now = () => start + performance.now();
  return {
    globals: run('globalThis'),
    run,
    /** Data from outside, as objects of this engine: packages tell plain ones by their prototype. */
    copy: (data) => (data === undefined ? undefined : parse(JSON.stringify(data))),
  };
}
