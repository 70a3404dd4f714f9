import { clsx } from 'clsx';
import { type PointerEvent, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { isBlobURL, readFocalPoint } from '@/blocks';
import { blockEditorStore } from '@/document';
import { askAboutUpload, type UploadFlags } from '@/media';
import { Button } from '@/page/controls';
import { isRTL, useSelect } from '@/platform';
import { Waiting } from '../../page/waiting';
import { MediaArea, type MediaAreaProps } from '../edit/media-area';
import { imageFillStyles } from '../media';
import type { MediaTextAttributes } from '../saved-form';

interface WidthHandleProps {
  /** In percent of the block. */
  readonly mediaWidth: number;
  /** Gets the width while it is dragged; none when that is called off. */
  readonly onDrag: (width?: number) => void;
  readonly onDrop: () => void;
}

interface MediaColumnProps extends WidthHandleProps, Omit<MediaAreaProps, 'children'> {}

/** The picture or film beside the other blocks, with a handle at the edge to them. */
export function MediaColumn(props: MediaColumnProps) {
  const { clientId, attributes, isSelected } = props;
  const { mediaUrl, mediaId, imageFill, focalPoint, isStackedOnMobile } = attributes;
  const isLocked = useSelect(
    (select) => Boolean(select(blockEditorStore).__unstableGetContentLockingParent(clientId)),
    [clientId],
  );
  const isStacked = useWindowDimensions().width < 600 && isStackedOnMobile;
  const isTransient = !mediaId && isBlobURL(mediaUrl);
  return (
    <figure
      className={clsx(
        'qz-block-media-text__media',
        mediaUrl && 'editor-media-container__resizer',
        isTransient && 'is-transient',
      )}
      style={imageFill ? imageFillStyles(mediaUrl, readFocalPoint(focalPoint)) : undefined}
    >
      <MediaArea {...props}>
        {(upload) => (
          <>
            <Media attributes={attributes} />
            {isTransient && <Waiting />}
            <FailedUpload {...upload} attributes={attributes} />
          </>
        )}
      </MediaArea>
      {mediaUrl && isSelected && !isLocked && !isStacked && (
        <WidthHandle {...props} isOnRight={(attributes.mediaPosition === 'right') === isRTL()} />
      )}
    </figure>
  );
}

interface MediaProps {
  readonly attributes: MediaTextAttributes;
}

function Media({ attributes }: MediaProps) {
  const { mediaType, mediaUrl, mediaAlt, imageFill } = attributes;
  if (mediaType === 'video')
    // biome-ignore lint/a11y/useMediaCaption: a post has no tracks for it
    return <video controls src={mediaUrl} />;
  // One that fills the column is the ground of that.
  return <img alt={mediaAlt} className={imageFill ? 'page-unseen' : undefined} src={mediaUrl} />;
}

const FailedUpload = ({ attributes, ...upload }: UploadFlags & MediaProps) =>
  upload.isUploadFailed && (
    <Button
      onClick={() => askAboutUpload({ id: attributes.mediaId, url: attributes.mediaUrl }, false)}
      variant="secondary"
    >
      {upload.retryMessage}
    </Button>
  );

/** Drags the width of the column that it stands in. By keys, the settings change it. */
function WidthHandle(props: WidthHandleProps & { readonly isOnRight: boolean }) {
  const { mediaWidth, onDrag, onDrop, isOnRight } = props;
  /** Gives the width for a place of the pointer, from when it is held. */
  const getWidth = useRef<(x: number) => number>(undefined);
  return (
    <div
      aria-hidden
      className={clsx('media-text-handle', isOnRight && 'is-on-right')}
      // The text keeps the focus.
      onMouseDown={(event) => event.preventDefault()}
      onPointerCancel={() => onDrag(undefined)}
      onPointerDown={({ button, currentTarget, pointerId, clientX }: PointerEvent<HTMLElement>) => {
        if (button) return;
        currentTarget.setPointerCapture(pointerId);
        const percent = mediaWidth / currentTarget.parentElement!.offsetWidth;
        getWidth.current = (x) =>
          Math.trunc(mediaWidth + (isOnRight ? x - clientX : clientX - x) * percent);
      }}
      onLostPointerCapture={() => {
        getWidth.current = undefined;
      }}
      onPointerMove={({ clientX }) => getWidth.current && onDrag(getWidth.current(clientX))}
      onPointerUp={onDrop}
    />
  );
}
