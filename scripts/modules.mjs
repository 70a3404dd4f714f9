/**
 * The folders that have an entry (`index.ts`), lowest first. A folder may import the entries of
 * those above its own line, never of those below it, so imports always point one way.
 * `headless` folders run in a plain Node.js program: no phone kit, no browser. No phone loads the
 * `page` folders: only they may import one another. A folder that `reachesIn` may also import single
 * files of the others.
 */
export const modules = [
  { path: 'src/testing', headless: true },
  { path: 'src/platform', headless: true },
  { path: 'src/platform/device' },
  { path: 'src/languages', headless: true },
  { path: 'src/host-bridge' },
  { path: 'src/notices', headless: true },
  { path: 'src/vantrel', headless: true },
  { path: 'src/vantrel/connection', headless: true },
  { path: 'src/icons' },
  { path: 'src/icons/vantrel', page: true, reachesIn: true },
  { path: 'src/content', headless: true },
  { path: 'src/document', headless: true },
  { path: 'src/entities', headless: true },
  { path: 'src/styles', headless: true },
  { path: 'src/styles/sheet', headless: true, page: true },
  { path: 'src/styles/phone' },
  { path: 'src/controls' },
  { path: 'src/blocks', headless: true },
  { path: 'src/post', headless: true },
  { path: 'src/media' },
  { path: 'src/panels' },
  { path: 'src/inserter' },
  { path: 'src/text' },
  { path: 'src/canvas' },
  { path: 'src/page/controls', page: true },
  { path: 'src/page/toolbar', page: true },
  { path: 'src/page', page: true },
  { path: 'src/blocks/edit' },
  { path: 'src/blocks/page', page: true, reachesIn: true },
  { path: 'src/screen' },
  { path: 'src/startup' },
  { path: 'src/plugin-names', page: true, reachesIn: true },
  { path: 'host', page: true },
];
