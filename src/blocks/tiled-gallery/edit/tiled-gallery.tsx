import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isOnPhone, type MediaItem, readWholeNumber } from '@/blocks';
import type { EditProps } from '@/canvas';
import { type Block, createBlock } from '@/content';
import { Gradient } from '@/controls';
import { BlockContextProvider, blockEditorStore } from '@/document';
import { __, type Registry, useRegistry, useSelect } from '@/platform';
import { describeImages, findAddedImages } from '../../edit/adopt-images';
import { getBoxStyle, getInnerWidth } from '../../edit/block-look';
import { useOwnGradient } from '../../edit/button-colors';
import { createImages } from '../../edit/create-images';
import { gap, ImageGrid } from '../../edit/image-grid';
import type { TiledGalleryImage } from '../image-address';
import { getActiveStyleName, LAYOUT_DEFAULT, LAYOUT_SQUARE, LAYOUT_STYLES } from '../layout-styles';
import type { TiledGalleryAttributes } from '../saved-form';
import { TiledGallerySettings } from './tiled-gallery-settings';

/** How many columns a new gallery has. */
const DEFAULT_COLUMNS = 2;

/** Makes an image block that is written as the image was read; nothing may be added to it. */
function toImageBlock({ url, alt, link, ...numbers }: TiledGalleryImage): Block {
  const [id, width, height] = [numbers.id, numbers.width, numbers.height].map(
    (value) => readWholeNumber(value) ?? value,
  );
  const attributes = { url, alt, link, id, width, height };
  return { ...createBlock('core/image'), attributes };
}

/** Gives a gallery image blocks in place of the list of images that it is read with. */
function completeGallery(registry: Registry, clientId: string): void {
  const { getBlock } = registry.select(blockEditorStore);
  const { changeUnasked, replaceInnerBlocks, updateBlockAttributes } =
    registry.dispatch(blockEditorStore);
  const { attributes, innerBlocks, originalContent } = getBlock(clientId)!;
  if (attributes.images.length && !innerBlocks.length)
    changeUnasked(() => {
      replaceInnerBlocks(clientId, attributes.images.map(toImageBlock));
      updateBlockAttributes(clientId, { images: [] });
    });
  if (originalContent === undefined && !attributes.columns)
    changeUnasked(() => updateBlockAttributes(clientId, { columns: DEFAULT_COLUMNS }));
}

/** Asks the site how large images are that come into the gallery. */
function useSizes(clientId: string, order: readonly string[]): void {
  const registry = useRegistry();
  const former = useRef(order);
  useEffect(() => {
    const added = findAddedImages(registry, clientId);
    // A new layout has to be right for the others, too; without one, nothing of them changes.
    const isNewLayout = former.current.length > 0 && former.current !== order;
    former.current = order;
    const images = registry.select(blockEditorStore).getBlocks(clientId) as readonly Block[];
    const isUnknown = ({ attributes: { id, url, width, height } }: Block) =>
      id && !isOnPhone(url) && !(width && height);
    describeImages(registry, isNewLayout ? images.filter(isUnknown) : added);
  }, [registry, clientId, order]);
}

/** A gallery whose images are laid out where the post is read. Here they stand in a plain grid. */
export function TiledGalleryEdit(props: EditProps<TiledGalleryAttributes>) {
  const { clientId, attributes, isSelected } = props;
  const { images, columns, align, className } = attributes;
  const registry = useRegistry();
  const order = useSelect((select) => select(blockEditorStore).getBlockOrder(clientId), [clientId]);
  // Before anything is seen of it: the gallery would look empty.
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every new list
  useLayoutEffect(() => completeGallery(registry, clientId), [registry, clientId, images]);
  useSizes(clientId, order);

  const window = useWindowDimensions();
  const gradient = useOwnGradient(attributes);
  const style = gradient === undefined ? props.style : { ...props.style, padding: 12 };
  const count = order.length;
  const mostColumns = window.width < window.height ? 2 : 4;
  const shownColumns = Math.min(columns || count || 1, mostColumns);
  const margin = align === 'full' ? gap : 0;
  const width = getInnerWidth(props.blockWidth, style) - 2 * margin;
  const layoutStyle = getActiveStyleName(LAYOUT_STYLES, className);
  const isSquare = layoutStyle === LAYOUT_DEFAULT || layoutStyle === LAYOUT_SQUARE;

  function add(picked: readonly MediaItem[]) {
    const { insertBlocks, updateBlockAttributes } = registry.dispatch(blockEditorStore);
    const added = createImages(registry, clientId, picked);
    if (!added.length) return;
    registry.batch(() => {
      if (!columns && !count) updateBlockAttributes(clientId, { columns: DEFAULT_COLUMNS });
      insertBlocks(added, undefined, clientId);
    });
  }
  return (
    <View style={[getBoxStyle(style), { marginHorizontal: margin }]}>
      <Gradient gradientValue={gradient} style={StyleSheet.absoluteFill} />
      {isSelected && <TiledGallerySettings {...props} images={order} />}
      <BlockContextProvider value={{ fixedHeight: isSquare && (width + gap) / shownColumns - gap }}>
        <ImageGrid
          {...props}
          add={add}
          columns={shownColumns}
          icon="tiles"
          title={__('Tiled Gallery', 'vantrel')}
        />
      </BlockContextProvider>
    </View>
  );
}
