import type { MediaItem } from '@/blocks';
import { BlockControls, type EditProps } from '@/canvas';
import { isRichTextEmpty } from '@/content';
import { ToolbarButton, ToolbarGroup } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs } from '@/icons';
import { MediaUpload } from '@/media';
import { __, useDispatch } from '@/platform';
import type { GalleryAttributes } from '../saved-form';

type GalleryProps = EditProps<GalleryAttributes>;

interface GalleryToolbarProps extends GalleryProps {
  readonly add: (picked: readonly MediaItem[]) => void;
}

/** The buttons that a selected gallery has in the toolbar. */
export function GalleryToolbar({ clientId, attributes, setAttributes, add }: GalleryToolbarProps) {
  const { selectionChange } = useDispatch(blockEditorStore);
  const hasCaption = !isRichTextEmpty(attributes.caption);
  return (
    <>
      <BlockControls>
        <ToolbarGroup>
          <ToolbarButton
            icon={glyphs.caption}
            isActive={hasCaption}
            onClick={() =>
              hasCaption
                ? setAttributes({ caption: undefined })
                : selectionChange(clientId, 'caption', 0, 0)
            }
            title={hasCaption ? __('Remove caption') : __('Add caption')}
          />
        </ToolbarGroup>
      </BlockControls>
      <MediaUpload
        allowedTypes={['image']}
        multiple
        onSelect={add}
        render={({ open, getMediaOptions }) => (
          <>
            {getMediaOptions()}
            <BlockControls group="other">
              <ToolbarButton icon={glyphs.media} onClick={open} title={__('Add')} />
            </BlockControls>
          </>
        )}
      />
    </>
  );
}
