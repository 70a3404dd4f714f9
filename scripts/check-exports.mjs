// Finds exports that are of no use: neither the editor's code nor plug-ins import them.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseSync, Visitor } from 'rolldown/utils';

const root = fileURLToPath(new URL('..', import.meta.url));

/** What only tests import is of no use. */
const isTest = (file) => /\.(test|fixture)\.tsx?$|\/testing\//.test(file);
/** What plug-ins import from. */
const isOffered = (file) => /^src\/(plugin-names\/|(platform|content)\/index\.ts$)/.test(file);

const files = new Map(
  ['src', 'host', 'bench'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true })
      .filter((name) => /\.tsx?$/.test(name))
      .map((name) => join(folder, name))
      .map((file) => [file, parseSync(file, readFileSync(join(root, file), 'utf8'))]),
  ),
);

/** By the path that imports name them by. Phones may have a file each. */
const filesByPath = new Map();
for (const file of files.keys()) {
  const path = file.replace(/(\/index)?(\.(ios|android|web))?\.tsx?$/, '');
  filesByPath.set(path, [...(filesByPath.get(path) ?? []), file]);
}

function find(importer, { value }) {
  if (!/^(\.|@\/)/.test(value)) return [];
  const path = value.startsWith('@/')
    ? join('src', value.slice(2))
    : join(dirname(importer), value);
  return filesByPath.get(path) ?? [];
}

/** "*" for all names of a file. */
const read = ({ kind, name }) => (kind === 'Default' ? 'default' : (name ?? '*'));

const exportsOf = (file) => files.get(file).module.staticExports.flatMap(({ entries }) => entries);

const used = new Set();
const isUsed = (file, name) => used.has(`${file} ${name}`) || used.has(`${file} *`);

/** Notes that a name is used, here and where the file has it from. */
function use(file, name) {
  if (isUsed(file, name)) return;
  used.add(`${file} ${name}`);
  for (const { moduleRequest, importName, exportName } of exportsOf(file)) {
    const exported = read(exportName);
    if (!moduleRequest || !(name === '*' || ['*', name].includes(exported))) continue;
    for (const source of find(file, moduleRequest))
      use(source, exported === '*' ? name : read(importName));
  }
}

for (const [file, { module }] of files) {
  if (isTest(file)) continue;
  if (isOffered(file)) use(file, '*');
  for (const { moduleRequest, entries } of module.staticImports)
    for (const source of find(file, moduleRequest))
      for (const { importName } of entries) use(source, read(importName));
}

/** A type that only its own file uses is exported for its readers, a function for its tests. */
function isUsedInside(file, name) {
  const places = new Set();
  const note = (node) => node.name === name && places.add(node.start);
  new Visitor({ Identifier: note, JSXIdentifier: note }).visit(files.get(file).program);
  return places.size > 1;
}

for (const file of files.keys()) {
  if (isTest(file) || !file.startsWith('src/')) continue;
  for (const { moduleRequest, exportName, localName } of exportsOf(file)) {
    const name = read(exportName);
    // A default export is for `lazy`, or for a tool.
    if (['*', 'default'].includes(name) || isUsed(file, name)) continue;
    if (!moduleRequest && isUsedInside(file, localName.name)) continue;
    process.exitCode = 1;
    console.error(
      `${file}: no code imports "${name}": delete it, or move it to src/plugin-names if plug-ins know it`,
    );
  }
}
