import { readFile } from 'node:fs/promises';
import { dirname, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { rolldown } from 'rolldown';
import { define, extensions } from './resolve.mjs';

const src = fileURLToPath(new URL('../src', import.meta.url));

/** Packages stay modules of their own, but for the icons, which are hundreds of files. */
const packages = /^(?!@\/|@iconify-icons\/)[\w@]/;

/** A page gets a style sheet with the module that imports it. */
const styles = {
  name: 'styles',
  load: {
    filter: { id: /\.css$/ },
    async handler(file) {
      const css = JSON.stringify(await readFile(file, 'utf8'));
      const code = `document.head.appendChild(document.createElement('style')).textContent = ${css};`;
      return { code, moduleType: 'js' };
    },
  },
};

/** `import text from './a.html?raw'` gives what the file says. */
const texts = {
  name: 'texts',
  resolveId: {
    filter: { id: /\?raw$/ },
    handler: (file, importer) => resolve(dirname(importer), file),
  },
  load: {
    filter: { id: /\?raw$/ },
    async handler(file) {
      const text = await readFile(file.replace(/\?raw$/, ''), 'utf8');
      return { code: `export default ${JSON.stringify(text)};`, moduleType: 'js' };
    },
  },
};

/**
 * Gives the browser each test as one module with all that it imports from this project. It would
 * fetch some eight hundred modules one by one, for each test file anew.
 */
export const bundledTests = {
  name: 'bundled-tests',
  enforce: 'pre',
  async load(id) {
    const [input] = id.split('?');
    if (!input.endsWith('.browser.test.tsx')) return null;
    const bundle = await rolldown({
      input,
      external: packages,
      shimMissingExports: true,
      resolve: { extensions, alias: { '@': src } },
      transform: {
        define: { ...define, 'process.env.SEED': JSON.stringify(process.env.SEED) ?? 'undefined' },
      },
      plugins: [styles, texts],
    });
    // Next to its source, a failed test finds the line that it names.
    const place = { dir: dirname(input), sourcemap: true };
    const { output } = await bundle.generate({ ...place, codeSplitting: false });
    await bundle.close();
    return { code: output[0].code, map: output[0].map };
  },
};
