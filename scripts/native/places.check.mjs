// Whatever has a name can be seen and touched: with each block selected, and in its settings.
import { deepEqual } from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { paragraphs, startEditor } from './editor.mjs';

const posts = new URL('../../host/site/posts/', import.meta.url);
const readPost = (name) =>
  readFileSync(new URL(`${name}.html`, posts), 'utf8').replaceAll(
    'SITE',
    'https://harbour.example',
  );

/** The outermost blocks of a post, each with the name of its type. */
function splitBlocks(html) {
  const blocks = [];
  let depth = 0;
  let start = 0;
  for (const { 0: mark, 1: closes, 2: name, 3: isWhole, index } of html.matchAll(
    /<!-- (\/?)qz:(\S+) (?:\{.*?\} )?(\/?)-->/g,
  )) {
    if (!depth && !closes) start = index;
    if (!isWhole) depth += closes ? -1 : 1;
    if (!depth) blocks.push({ name, html: html.slice(start, index + mark.length) });
  }
  return blocks;
}

const editor = startEditor({ initialData: '', capabilities: {}, locale: 'en' });

async function checkSettings() {
  deepEqual(editor.findHidden(), []);
  if (!editor.findPlace('Open Settings')) return;
  await editor.tap('Open Settings');
  deepEqual(editor.findHidden(), []);
  await editor.goBack();
}

for (const { name, html } of ['everything', 'about', 'plugins'].map(readPost).flatMap(splitBlocks))
  test(`shows all of a block "${name}" that has a name`, async () => {
    await editor.write(paragraphs('The start'));
    editor.touch('The start');
    await editor.write(`${paragraphs('The start')}\n\n${html}`);
    const touched = new Set(['Paragraph Block. Row 1. The start']);
    /** Those within a block can be reached once that is selected. */
    const findNext = () =>
      editor
        .getNames()
        .find(
          (name) => / Block\. Row \d/.test(name) && !touched.has(name) && editor.findPlace(name),
        );
    for (let block = findNext(); block; block = findNext()) {
      touched.add(block);
      await editor.tap(block);
      await checkSettings();
    }
  });
