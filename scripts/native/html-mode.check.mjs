// A post is written as HTML.
import { equal } from 'node:assert/strict';
import { test } from 'node:test';
import { isAndroid, paragraphs, startEditor } from './editor.mjs';

async function open(initialData) {
  const editor = startEditor({ initialData });
  await editor.called('editorDidMount');
  editor.emit('toggleHTMLMode');
  await editor.drawn();
  return editor;
}

test('an iPhone leaves no curly quotes in tags', async () => {
  const { drawn, fields, readPost, tap } = await open('');
  await tap('html-view-content');
  for (const typed of ['<a href=', '“', '#', '”', '>', '“', 'One</a>']) {
    fields.type(typed);
    await drawn();
  }
  equal((await readPost()).html, isAndroid ? '<a href=“#”>“One</a>' : '<a href="#">“One</a>');
});

// What an iPhone does about that isn't played.
test('a touched line stays above the keyboard', { skip: !isAndroid }, async () => {
  const { drawn, fields, findAt, layout, tapAt, until } = await open(paragraphs('a '.repeat(4000)));
  const place = findAt({ x: 100, y: 700 });
  const line = 700 - layout.getPlace(place.touched).y;
  tapAt(place);
  await until(fields.isWrittenIn, 'opened the keyboard');
  await drawn();
  const { y } = layout.getPlace(place.touched);
  equal(findAt({ x: 100, y: y + line }).touched, place.touched);
});
