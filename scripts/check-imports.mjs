// Keeps imports pointing one way: see modules.mjs.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { modules } from './modules.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const rank = new Map(modules.map(({ path }, index) => [path, index]));
const importPattern =
  /(?:\b(?:import|export)\b([^'";]*))?(?:\bfrom\s*|\bimport\s*\(?\s*)(['"])([^'"]+)\2/g;
const viewPackages = /^(react-native|react-dom|@react-navigation)(\W|$)/;

/**
 * The phone's views of all block types are one module, those of a web page another, though each
 * stands with its type.
 */
const blockView = /^src\/blocks\/[^/]+\/(edit|page)(?=\/|$)/;
const blockTypeOf = (path) => path.split('/')[2];

/** The nearest folder with an entry that holds this path. */
function owner(path) {
  const [, kind] = blockView.exec(path) ?? [];
  if (kind) return `src/blocks/${kind}`;
  for (let folder = path; folder !== '.'; folder = dirname(folder))
    if (rank.has(folder)) return folder;
  return undefined;
}

const isHeadless = (folder) => modules[rank.get(folder)]?.headless;
const isForPages = (folder) => modules[rank.get(folder)]?.page;

/** Many have the names of a phone's. What is drawn in a page takes these. */
const pageControls = new Set(
  readFileSync(join(root, 'src/page/controls/index.ts'), 'utf8').match(/\b[A-Z]\w+/g),
);
const isDrawnInPage = (folder) => folder === 'src/page' || folder === 'src/blocks/page';

function fault(file, specifier, names = '') {
  const from = owner(file);
  const isTest = /\.test\.tsx?$/.test(file);
  const needsView = isHeadless(from) && !isTest ? `brings a phone or a browser into ${from}` : '';
  if (viewPackages.test(specifier)) return needsView;
  const isAlias = specifier.startsWith('@/');
  if (!isAlias && !specifier.startsWith('.')) return '';
  const target = isAlias ? join('src', specifier.slice(2)) : join(dirname(file), specifier);
  const to = owner(target);
  if (to === from) return isAlias ? 'is in the same folder: use a relative import' : '';
  if (isForPages(to) && !isForPages(from) && !names.startsWith(' type') && !isTest)
    return `would have every phone load ${to}, which no phone needs`;
  if (to === 'src/controls' && isDrawnInPage(from)) {
    const twin = names.match(/\w+/g)?.find((name) => pageControls.has(name));
    if (twin) return `has the ${twin} of phones: import that of "@/page/controls"`;
  }
  const isOwnType = blockView.test(file) && blockTypeOf(file) === blockTypeOf(target);
  if (isOwnType) return '';
  if (!isAlias && from !== 'host')
    return 'reaches into another folder: import its entry through "@/"';
  if (target !== to && !modules[rank.get(from)]?.reachesIn)
    return `is not an entry: import "@/${relative('src', to ?? 'src')}"`;
  if (rank.get(to) > rank.get(from) && !isTest) return `stands above ${from}`;
  return isHeadless(to) ? '' : needsView;
}

const files = ['src', 'host'].flatMap((folder) =>
  readdirSync(join(root, folder), { recursive: true })
    .filter((file) => /\.tsx?$/.test(file))
    .map((file) => join(folder, file)),
);
let faults = 0;
for (const file of files) {
  const text = readFileSync(join(root, file), 'utf8');
  for (const [, names, , specifier] of text.matchAll(importPattern)) {
    const reason = fault(file, specifier, names);
    if (!reason) continue;
    faults++;
    console.error(`${file}: "${specifier}" ${reason}`);
  }
}
process.exitCode = faults ? 1 : 0;
