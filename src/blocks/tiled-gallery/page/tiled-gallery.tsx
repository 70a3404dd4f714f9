/*
 * Shows the whole gallery in the editor and keeps its stored column widths in step with the page.
 * The measured width and the images' ratios give the size of each column; these sizes go to the
 * layout, and the shares are written back to the block when they differ. Moving, removing and
 * filling in images all replace the images attribute, from which the next render lays everything
 * out anew.
 */
import equal from 'fast-deep-equal';
import { useEffect, useRef, useState } from 'react';
import type { EditProps } from '@/canvas';
import { blockEditorStore } from '@/document';
import { useBlockProps } from '@/page';
import { __, sprintf, useDispatch } from '@/platform';
import type { TiledGalleryImage } from '../image-address';
import { layOut } from '../layout';
import { isSquareishLayout } from '../layout-styles';
import { dealIntoRows, measureRow } from '../mosaic';
import { type TiledGalleryAttributes, TiledGalleryLayout } from '../saved-form';
import { TiledGalleryImageEdit } from './gallery-image';

/** The width of an element as the page gives it. */
function useWidth() {
  const ref = useRef<HTMLDivElement>(null);
  // Stays 0 until the observer first reports, which callers must take as not measured yet.
  const [width, setWidth] = useState(0);
  useEffect(() => {
    const observer = new ResizeObserver(([entry]) => setWidth(entry!.contentRect.width));
    observer.observe(ref.current!);
    return () => observer.disconnect();
  }, []);
  return [ref, width] as const;
}

/** A tiled gallery in a web page, laid out as readers see it. */
export function TiledGalleryPageEdit(props: EditProps<TiledGalleryAttributes>) {
  const { clientId, attributes, setAttributes, isSelected } = props;
  const { images, className, columns, columnWidths, imageFilter, linkTo } = attributes;
  const { changeUnasked, endStep, updateBlockAttributes } = useDispatch(blockEditorStore);
  // The index of the image, not its id, as the same file may occur twice. It outlives a removal,
  // so the image that moves up into the place is selected next.
  const [chosen, choose] = useState<number>();
  const [ref, width] = useWidth();
  const layout = layOut(images, attributes);
  const { layoutStyle, rows } = layout;

  // Nothing is measured before the width is known, nor for circles and squares, whose tiles are
  // all alike.
  const sizes =
    width && !isSquareishLayout(layoutStyle)
      ? dealIntoRows(images, rows).map((row) => measureRow(row, width))
      : [];
  const widths = sizes.map((row) => row.map((column) => column?.share));
  const styles = sizes.flat().flatMap((column) => column?.heights.map((height) => ({ height })));
  // Runs after every render and stops once the stored widths equal the measured ones. An empty
  // list is never written, so stored widths survive until there is a measurement.
  useEffect(() => {
    if (widths.length && !equal(widths, columnWidths))
      changeUnasked(() => updateBlockAttributes(clientId, { columnWidths: widths }));
  });

  function setImages(next: readonly TiledGalleryImage[]) {
    endStep();
    // Both lists are set together, so that ids follows the order of images.
    setAttributes({ images: next, ids: next.map(({ id }) => Number(id)) });
    endStep();
  }
  function move(from: number, to: number) {
    // The target index counts in the list without the moved image. In a, b, c, d, moving 1 to 2
    // leaves a, c, d and then gives a, c, b, d.
    setImages(images.toSpliced(from, 1).toSpliced(to, 0, images[from]));
    // The selection follows the image, so it can be moved several times in a row.
    choose(to);
  }
  const items = images.map((image, index) => (
    <TiledGalleryImageEdit
      // biome-ignore lint/suspicious/noArrayIndexKey: two images may be the same file
      key={index}
      columns={columns}
      image={image}
      imageFilter={imageFilter}
      isFirstItem={index === 0}
      isLastItem={index === images.length - 1}
      isSelected={isSelected && index === chosen}
      label={sprintf(__('image %1$d of %2$d in gallery', 'vantrel'), index + 1, images.length)}
      layoutStyle={layoutStyle}
      linkTo={linkTo}
      onMoveBackward={() => move(index, index - 1)}
      onMoveForward={() => move(index, index + 1)}
      onRemove={() => setImages(images.toSpliced(index, 1))}
      onSelect={() => choose(index)}
      setAttributes={(changes) =>
        changeUnasked(() =>
          updateBlockAttributes(clientId, {
            images: images.with(index, { ...image, ...changes }),
          }),
        )
      }
      style={styles[index]}
    />
  ));
  // The inner element is the one measured, so padding of the block around it doesn't count as room
  // for images.
  return (
    <div {...useBlockProps()}>
      <div ref={ref}>
        <TiledGalleryLayout {...layout} className={className} columnWidths={widths} items={items} />
      </div>
    </div>
  );
}
