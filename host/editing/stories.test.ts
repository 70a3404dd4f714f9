import { expect } from 'vitest';
import { phones, test } from '../testing';
import { addBlock } from '../testing/add-block';

const capabilities = { mediaFilesCollectionBlock: true };

test.for(phones)(
  'a story gets to the site, also what fails at first on %s',
  async (phone, { open }) => {
    const editor = await open(phone, '', { capabilities });
    const { button, press, html, content, start } = editor;
    const message = (text: string) => button('Story').getByText(text).waitFor();
    const readFiles = async () => {
      const { mediaFiles } = JSON.parse(/{.*}/.exec(await html())![0]);
      return mediaFiles.map(({ id, url }: Record<string, unknown>) => `${id} ${url}`);
    };
    await addBlock(editor, 'Story');
    await press('Story', 'Bread', 'Gulls', 'The tide comes in', 'Add');
    await message('Failed to upload files.');
    await press('Story', 'Try again');
    await message('Failed to save files.');
    await press('Story', 'Try again');
    const onSite = (name: string) => expect.stringMatching(RegExp(`^\\d+ http.*/${name}$`));
    await expect
      .poll(readFiles, { timeout: 30_000 })
      .toEqual(['bread.svg', 'gulls.svg', 'tide.webm'].map(onSite));
    expect(new Set(await readFiles())).toHaveLength(3);

    const stored = await html();
    await start(stored, { capabilities });
    expect(await content()).toMatchObject({ html: stored, changed: false });
    await start(stored, { capabilities, vantrelState: { isVantrelActive: false } });
    expect(await content()).toMatchObject({ html: stored, changed: false });
  },
);
