// What Vite and Vitest share: how an import finds its file, and what the phone packages need to run in a browser.
import { fileURLToPath } from 'node:url';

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

/** Bundled before the first page load; found later, they would make the page load twice. */
export const optimizeDeps = {
  include: [
    'react',
    'react/jsx-runtime',
    'react/jsx-dev-runtime',
    'react-dom',
    'react-dom/client',
    'react-native-web',
    'react-native-svg',
    'react-native-gesture-handler',
    'react-native-reanimated',
    'react-native-safe-area-context',
    '@react-navigation/native',
    '@react-navigation/stack',
    'parse5',
    'parse5-htmlparser2-tree-adapter',
    'css-select',
    'clsx',
    'colord',
    'fast-deep-equal',
    'make-plural',
  ],
  rolldownOptions: {
    shimMissingExports: true,
    resolve: { extensions },
    transform: { define },
  },
};

export const build = { rolldownOptions: { shimMissingExports: true } };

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
