import type { DragEvent } from 'react';
import { createBlobURL, type MediaItem } from '@/blocks';
import { checkImages } from '@/blocks/edit/create-images';
import { blockEditorStore } from '@/document';
import { MediaPlaceholder, type MediaPlaceholderProps } from '@/media';
import { __, useRegistry } from '@/platform';

/** Asks for pictures, and takes those that somebody who may upload them drags there from the computer. */
export function GalleryPagePlaceholder(props: MediaPlaceholderProps) {
  const registry = useRegistry();
  const add = props.onSelect as (media: readonly MediaItem[]) => void;
  function drop(event: DragEvent) {
    event.preventDefault();
    if (!registry.select(blockEditorStore).getSettings().mediaUpload) return;
    const files = [...event.dataTransfer.files];
    checkImages(registry, files);
    const images = files.filter(({ type }) => type.startsWith('image/'));
    if (images.length) add(images.map((file) => ({ url: createBlobURL(file) })));
  }
  const labels = {
    ...props.labels,
    instructions: __('Drag images, upload new ones or select files from your library.'),
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the button in it does the same
    <div onDragOver={(event) => event.preventDefault()} onDrop={drop}>
      <MediaPlaceholder {...props} labels={labels} />
    </div>
  );
}
