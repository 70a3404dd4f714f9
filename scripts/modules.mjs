/**
 * The folders that have an entry (`index.ts`), lowest first. A folder may import the entries of
 * those above its own line, never of those below it, so imports always point one way.
 * `headless` folders run in a plain Node.js program: no phone kit, no browser.
 */
export const modules = [
  { path: 'src/testing', headless: true },
  { path: 'src/platform', headless: true },
  { path: 'src/platform/device' },
  { path: 'src/languages', headless: true },
  { path: 'src/content', headless: true },
  { path: 'src/controls/notices', headless: true },
  { path: 'src/packages/block-editor/global-styles', headless: true },
  { path: 'src/packages/block-editor/supports', headless: true },
  { path: 'src/packages/block-library', headless: true },
  { path: 'src/packages/block-editor/state', headless: true },
  { path: 'src/packages/block-editor/presets', headless: true },
  { path: 'src/entities', headless: true },
  { path: 'src/packages/editor/state', headless: true },
  { path: 'src/startup/bridge' },
  { path: 'src/controls/drawing' },
  { path: 'src/icons' },
  { path: 'src/controls' },
  { path: 'src/content/native-text' },
  { path: 'src/content/field' },
  { path: 'src/packages/block-editor' },
  { path: 'src/packages/block-library/views' },
  { path: 'src/packages/editor' },
  { path: 'src/startup' },
  { path: 'host' },
];
