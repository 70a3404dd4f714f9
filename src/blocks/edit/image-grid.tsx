import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOnPhone, type MediaItem } from '@/blocks';
import { type EditProps, InnerBlocks } from '@/canvas';
import { blockEditorStore } from '@/document';
import { BlockIcon } from '@/inserter';
import { MediaPlaceholder, type MediaPlaceholderProps } from '@/media';
import { __, useSelect } from '@/platform';
import { useWasJustAdded } from './just-added';

const allowedBlocks = ['core/image'];
const layout = { type: 'default', alignments: [] } as const;

/** Points between two images. */
export const gap = 16;

interface ImageGridProps extends Pick<EditProps, 'clientId' | 'isSelected' | 'onFocus'> {
  readonly title: string;
  /** The name of a glyph. */
  readonly icon: string;
  readonly columns: number;
  readonly add: (picked: readonly MediaItem[]) => void;
  /** Asks for images. */
  readonly Placeholder?: ComponentType<MediaPlaceholderProps>;
}

/** The image blocks of a gallery side by side, and the button that adds more. */
export function ImageGrid(props: ImageGridProps) {
  const { clientId, isSelected, title, icon, columns, Placeholder = MediaPlaceholder } = props;
  const { count, isUploading } = useSelect(
    (select) => {
      const { getBlockOrder, getBlockAttributes } = select(blockEditorStore);
      const order = getBlockOrder(clientId);
      return {
        count: order.length,
        isUploading: order.some((id) => isOnPhone(getBlockAttributes(id)?.url)),
      };
    },
    [clientId],
  );
  const wasJustAdded = useWasJustAdded(props);
  return (
    <>
      <InnerBlocks
        __experimentalLayout={layout}
        allowedBlocks={allowedBlocks}
        contentResizeMode="stretch"
        gridProperties={{ numColumns: columns }}
        marginHorizontal={gap / 2}
        marginVertical={gap / 2}
        orientation="horizontal"
        renderAppender={false}
      />
      <View
        aria-hidden={isUploading}
        // It keeps its place: what is below must not move away from a finger when an upload ends.
        style={[styles.adding, isUploading && styles.hidden]}
      >
        <Placeholder
          allowedTypes={['image']}
          autoOpenMediaUpload={!count && wasJustAdded}
          disableMediaButtons={count > 0 && !isSelected}
          icon={<BlockIcon icon={icon} />}
          isAppender={count > 0}
          labels={{ title, instructions: __('ADD MEDIA') }}
          multiple
          onFocus={props.onFocus}
          onSelect={props.add}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  /** Without images, the list above still reaches out of its place by the gap. */
  adding: { paddingTop: gap },
  hidden: { opacity: 0, pointerEvents: 'none' },
});
