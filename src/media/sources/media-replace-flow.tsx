import type { MediaItem } from '@/blocks';
import { ToolbarButton } from '@/controls';
import { glyphs } from '@/icons';
import { __ } from '@/platform';
import { MediaUpload } from './media-upload';
import type { MediaType } from './sources';

export interface MediaReplaceFlowProps {
  readonly allowedTypes?: readonly MediaType[];
  readonly onSelect: (media: MediaItem) => void;
}

/**
 * The button of a block's toolbar that asks for another file. Plug-ins also tell it what the block has
 * now, which the host needn't know.
 */
export const MediaReplaceFlow = ({ allowedTypes, onSelect }: MediaReplaceFlowProps) => (
  <MediaUpload
    allowedTypes={allowedTypes}
    isReplacingMedia
    onSelect={onSelect}
    render={({ open, getMediaOptions }) => (
      <>
        {getMediaOptions()}
        <ToolbarButton icon={glyphs.replace} onClick={open} title={__('Replace')} />
      </>
    )}
  />
);
