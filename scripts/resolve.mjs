// What Vite and Vitest share: how an import finds its file, and what the phone packages need to run in a browser.
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const { dependencies } = JSON.parse(
  readFileSync(new URL('../package.json', import.meta.url), 'utf8'),
);
const src = fileURLToPath(new URL('../src/', import.meta.url));

export const extensions = [
  '.web.tsx',
  '.web.ts',
  '.web.mjs',
  '.web.js',
  '.tsx',
  '.ts',
  '.mjs',
  '.js',
  '.json',
];

export const define = {
  __DEV__: 'true',
  global: 'globalThis',
  'process.env.JEST_WORKER_ID': 'undefined',
  'process.env': '{}',
};

export const resolve = {
  extensions,
  alias: [
    { find: /^@\//, replacement: src },
    { find: /^react-native$/, replacement: 'react-native-web' },
  ],
};

/**
 * Packages that can't be bundled beforehand for the browser. Most run on phones alone, and `.web`
 * files take their place; the icons have no entry, only single files.
 */
const otherPackages = new Set([
  '@iconify-icons/simple-icons',
  '@react-native-async-storage/async-storage',
  '@react-native-clipboard/clipboard',
  'react-native',
  'react-native-video',
  'react-native-webview',
]);

/** Bundled before the first page load; found later, they would make the page load twice. */
export const optimizeDeps = {
  include: [
    ...Object.keys(dependencies).filter((name) => !otherPackages.has(name)),
    'colord/plugins/a11y',
    'entities/decode',
    'entities/escape',
    'react/jsx-dev-runtime',
    'react/jsx-runtime',
    'react-dom/client',
  ],
  rolldownOptions: {
    shimMissingExports: true,
    resolve: { extensions },
    transform: { define },
  },
};

export const build = {
  // The first that know `light-dark()`. What takes its place for others wants `color-scheme` in a sheet.
  cssTarget: ['chrome123', 'safari17.5', 'firefox120'],
  rolldownOptions: { shimMissingExports: true },
};

/** Bundles headless modules for Node.js, packages included, as a phone gets them. */
export const nodeProgram = (input, outDir) => ({
  configFile: false,
  logLevel: 'warn',
  mode: 'production',
  resolve,
  define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"' },
  ssr: { noExternal: true },
  build: {
    ssr: true,
    outDir,
    emptyOutDir: true,
    target: 'node20',
    rolldownOptions: { input, external: ['playwright-core'] },
  },
});
