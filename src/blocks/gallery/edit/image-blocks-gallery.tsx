import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { MediaItem } from '@/blocks';
import { type EditProps, InnerBlocks } from '@/canvas';
import { blockEditorStore } from '@/document';
import { BlockIcon } from '@/inserter';
import { isOnPhone, MediaPlaceholder } from '@/media';
import { __, useRegistry, useSelect } from '@/platform';
import { BlockCaption } from '@/text';
import { getBoxStyle } from '../../edit/block-look';
import { useWasJustAdded } from '../../edit/just-added';
import { defaultColumnsNumber, getShownColumns } from '../layout';
import { LINK_DESTINATION_NONE } from '../link-destinations';
import type { GalleryAttributes } from '../saved-form';
import { adoptImages } from './adopt-images';
import { createImages } from './create-images';
import { GalleryToolbar } from './gallery-toolbar';
import { ImageBlocksSettings } from './image-blocks-settings';

const allowedBlocks = ['core/image'];
const layout = { type: 'default', alignments: [] } as const;

/** Gives a function that puts picked pictures behind those that the gallery has. */
function useAdding({ clientId, attributes }: EditProps<GalleryAttributes>) {
  const registry = useRegistry();
  return function add(picked: readonly MediaItem[]) {
    const canvas = registry.dispatch(blockEditorStore);
    const added = createImages(registry, clientId, picked);
    if (!added.length) return;
    registry.batch(() => {
      if (!attributes.linkTo)
        canvas.updateBlockAttributes(clientId, { linkTo: LINK_DESTINATION_NONE });
      canvas.insertBlocks(added, undefined, clientId);
    });
  };
}

/** A gallery whose pictures are blocks of their own. */
export function ImageBlocksGallery(props: EditProps<GalleryAttributes>) {
  const { clientId, attributes, isSelected } = props;
  const { columns, align } = attributes;
  const registry = useRegistry();
  const { order, isUploading } = useSelect(
    (select) => {
      const { getBlockOrder, getBlockAttributes } = select(blockEditorStore);
      const order = getBlockOrder(clientId);
      return { order, isUploading: order.some((id) => isOnPhone(getBlockAttributes(id)?.url)) };
    },
    [clientId],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every change of the images
  useEffect(() => void adoptImages(registry, clientId), [registry, clientId, order]);
  const isNarrow = useWindowDimensions().width < 600;
  const wasJustAdded = useWasJustAdded(props);
  const add = useAdding(props);
  const count = order.length;
  return (
    <View style={[getBoxStyle(props.style), align === 'full' && { marginHorizontal: 16 }]}>
      {isSelected && count > 0 && (
        <>
          <GalleryToolbar {...props} add={add} />
          <ImageBlocksSettings {...props} />
        </>
      )}
      <InnerBlocks
        __experimentalLayout={layout}
        allowedBlocks={allowedBlocks}
        contentResizeMode="stretch"
        gridProperties={{
          numColumns: getShownColumns(columns || defaultColumnsNumber(count), isNarrow),
        }}
        marginHorizontal={8}
        marginVertical={8}
        orientation="horizontal"
        renderAppender={false}
      />
      <View
        aria-hidden={isUploading}
        // It keeps its place: what is below must not move away from a finger when an upload ends.
        style={[count > 0 && { paddingTop: 16 }, isUploading && styles.hidden]}
      >
        <MediaPlaceholder
          allowedTypes={['image']}
          autoOpenMediaUpload={!count && wasJustAdded}
          disableMediaButtons={count > 0 && !isSelected}
          icon={<BlockIcon icon="gallery" />}
          isAppender={count > 0}
          labels={{ title: __('Gallery'), instructions: __('ADD MEDIA') }}
          multiple
          onFocus={props.onFocus}
          onSelect={add}
        />
      </View>
      <BlockCaption
        clientId={clientId}
        insertBlocksAfter={props.insertBlocksAfter}
        kind={__('Gallery caption')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { opacity: 0, pointerEvents: 'none' },
});
