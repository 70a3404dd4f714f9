import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { createBlobURL, registerCoreBlocks } from '@/blocks';
import { createBlock } from '@/content';
import { blockEditorStore } from '@/document';
import { HostBridge } from '@/host-bridge';
import { noticesStore } from '@/notices';
import { dispatch, select } from '@/platform';
import { DeviceRoot } from '@/platform/device';
import { mediaUpload } from '@/screen/media/media-upload';
import { GalleryPagePlaceholder } from './gallery-placeholder';
import { usePageFiles } from './page-files';

registerCoreBlocks({});

function View({ id }: { readonly id: string }) {
  usePageFiles(id);
  return null;
}

test('the site gets each picture of the page once, and nothing done meanwhile is lost', async () => {
  const canvas = dispatch(blockEditorStore);
  const mediaUpload = vi.fn();
  canvas.updateSettings({ mediaUpload });
  const files = ['a', 'b'].map((name) => new File([name], name, { type: 'image/png' }));
  const [a, b] = files.map(createBlobURL);
  const gallery = createBlock('core/gallery', { images: [{ url: a }, { url: b }] });
  const setImages = (...images: readonly object[]) =>
    canvas.updateBlockAttributes(gallery.clientId, { images });
  const getImages = () => select(blockEditorStore).getBlockAttributes(gallery.clientId)!.images;
  canvas.resetBlocks([gallery]);

  await render(<View id={gallery.clientId} />);
  const { filesList, onFileChange } = mediaUpload.mock.lastCall![0];
  expect(filesList).toEqual(files);
  setImages({ url: b, caption: 'B' }, { url: a });
  onFileChange([{ url: a }, { id: 8, url: 'https://s.example/b' }]);
  const arrived = { id: '8', url: 'https://s.example/b', caption: 'B' };
  expect(getImages()).toEqual([arrived, { url: a }]);

  // An undo brings the former address back, and a scroll the view.
  setImages({ url: b, caption: 'B' }, { url: a });
  await render(<View id={gallery.clientId} />);
  await expect.poll(getImages).toEqual([arrived, { url: a }]);
  expect(mediaUpload).toHaveBeenCalledOnce();

  const image = createBlock('core/image', { url: a });
  canvas.replaceBlocks(gallery.clientId, image);
  onFileChange([{ id: 7, url: 'https://s.example/a' }]);
  expect(select(blockEditorStore).getBlockAttributes(image.clientId)!.id).toBe(7);
});

test('a picture that the site doesn’t take is sent again with the next one, and the person hears of it', async () => {
  const canvas = dispatch(blockEditorStore);
  canvas.updateSettings({ mediaUpload });
  const [a, b] = ['a', 'b'].map((name) => createBlobURL(new File([name], name)));
  const gallery = createBlock('core/gallery', { images: [{ url: a }] });
  canvas.resetBlocks([gallery]);
  HostBridge.requestMediaImport = (_, callback) => callback();
  await render(<View id={gallery.clientId} />);
  const notice = { status: 'error', content: 'Failed to insert media.' };
  expect(select(noticesStore).getNotices()).toMatchObject([notice]);

  let id = 6;
  HostBridge.requestMediaImport = (_, callback) => callback(++id, `https://s.example/${id}`);
  canvas.updateBlockAttributes(gallery.clientId, { images: [{ url: a }, { url: b }] });
  const getImages = () => select(blockEditorStore).getBlockAttributes(gallery.clientId)!.images;
  await expect.poll(getImages).toMatchObject([{ id: '7' }, { id: '8' }]);
});

test('who may not upload can drop no pictures', async () => {
  const add = vi.fn();
  const { container } = await render(
    <DeviceRoot>
      <GalleryPagePlaceholder allowedTypes={['image']} onSelect={add} />
    </DeviceRoot>,
  );
  const dataTransfer = new DataTransfer();
  dataTransfer.items.add(new File(['a'], 'a', { type: 'image/png' }));
  const button = container.querySelector('button')!;
  for (const allowed of [undefined, vi.fn()]) {
    dispatch(blockEditorStore).updateSettings({ mediaUpload: allowed });
    button.dispatchEvent(new DragEvent('drop', { dataTransfer, bubbles: true }));
    expect(add).toHaveBeenCalledTimes(allowed ? 1 : 0);
  }
});
