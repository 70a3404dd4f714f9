import { expect } from 'vitest';
import { phones, test } from '../testing';

test.for(phones)(
  'files that the host appends are the site’s when %s has uploaded them',
  async (phone, { open }) => {
    const { page } = await open(phone, '');
    const html = await page.evaluate(async () => {
      const files = [
        { mediaType: 'image', mediaId: 7, mediaUrl: 'file:///phone/harbour.svg' },
        { mediaType: 'video', mediaId: 8, mediaUrl: 'file:///phone/tide.webm' },
        { mediaType: 'file', mediaId: 9, mediaUrl: 'file:///phone/tide-table.pdf' },
      ];
      for (const file of files) host.emit('mediaAppend', file);
      const appended = (await host.content()).html;
      for (const { mediaId, mediaUrl } of files)
        host.emit('mediaUpload', {
          mediaId,
          state: 2,
          mediaUrl: mediaUrl.replace('file:///phone', 'https://corvana.example'),
          mediaServerId: mediaId + 100,
        });
      return [appended, (await host.content()).html];
    });
    expect(html[0]).toMatch(/"id":7.*file:.*"id":8.*file:/s);
    expect(html[1]).toMatch(
      /"id":107.*corvana.example\/harbour.*"id":108.*corvana.example\/tide.*"id":109/s,
    );
    expect(html[1]).not.toContain('file:');
    const heard = () =>
      page.evaluate(() => host.calls.some(({ name }) => name === 'editorDidAutosave'));
    await expect.poll(heard).toBe(true);
  },
);
