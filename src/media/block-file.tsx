import type { ReactNode } from 'react';
import type { MediaItem } from '@/blocks';
import type { PhoneFile } from '@/content';
import { MediaUpload, type MediaUploadProps } from './sources/media-upload';
import {
  MediaUploadProgress,
  type MediaUploadProgressProps,
  type UploadFlags,
} from './upload-progress';

interface BlockFileProps
  extends PhoneFile,
    Pick<MediaUploadProps, 'allowedTypes' | 'onSelectURL'>,
    Pick<MediaUploadProgressProps, 'containerStyle' | 'progressBarStyle'> {
  /** Whether the block is selected: only then can another file be chosen. */
  readonly isSelected: boolean;
  readonly onSelect: (media: MediaItem) => void;
  /** Draws the file. `replace` asks where another one is to come from. */
  readonly children: (upload: UploadFlags, replace: () => void) => ReactNode;
}

/** The file that a block has: a bar lies over it during its upload, and another one can take its place. */
export const BlockFile = (props: BlockFileProps) => {
  const { id, url, isSelected, containerStyle, progressBarStyle, children, ...source } = props;
  return (
    <MediaUpload
      {...source}
      isReplacingMedia={Boolean(url)}
      render={({ open, getMediaOptions }) => (
        <>
          {isSelected && getMediaOptions()}
          <MediaUploadProgress
            containerStyle={containerStyle}
            mediaId={id}
            mediaUrl={url}
            progressBarStyle={progressBarStyle}
            renderContent={(upload) => children(upload, open)}
          />
        </>
      )}
    />
  );
};
