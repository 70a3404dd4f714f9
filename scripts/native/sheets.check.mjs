import { test } from 'node:test';
import { paragraphs, startEditor } from './editor.mjs';

const { called, findBoxes, tap, touch, until } = startEditor({ initialData: paragraphs('One') });

test('a sheet slides in, and takes touches there', async () => {
  await called('editorDidMount');
  touch('One');
  await tap('Open Settings');
  await tap('Text, Default');
  const isPage = ({ props }) => props.testID === 'navigation-screen-Color';
  await until(() => findBoxes(isPage).length, 'opened the page of the touched row');
});
