import { clsx } from 'clsx';
import type { CSSProperties } from 'react';
import { describeCaption } from '@/blocks/edit/caption-label';
import { ImageGrid } from '@/blocks/edit/image-grid';
import type { EditProps } from '@/canvas';
import { useBlockProps } from '@/page';
import { __ } from '@/platform';
import { BlockCaption } from '@/text';
import { useHasOwnImages } from '../edit/gallery';
import { GalleryToolbar } from '../edit/gallery-toolbar';
import { useImageBlocks } from '../edit/image-blocks-gallery';
import { ImageBlocksSettings } from '../edit/image-blocks-settings';
import { LegacyGalleryEdit } from '../edit/legacy-gallery';
import { defaultColumnsNumber } from '../layout';
import type { GalleryAttributes } from '../saved-form';
import { GalleryPagePanel } from './gallery-panel';
import { GalleryPagePlaceholder } from './gallery-placeholder';
import { GalleryGapStyles } from './gap-styles';
import { usePageFiles } from './page-files';

/** A gallery in a web page, which has the gaps that readers see. */
export function GalleryPageEdit(props: EditProps<GalleryAttributes>) {
  usePageFiles(props.clientId);
  return useHasOwnImages(props) ? <OwnImages {...props} /> : <ImageBlocks {...props} />;
}

const OwnImages = (props: EditProps<GalleryAttributes>) => (
  <figure {...useBlockProps()}>
    <LegacyGalleryEdit {...props} Panel={GalleryPagePanel} Placeholder={GalleryPagePlaceholder} />
  </figure>
);

function ImageBlocks(props: EditProps<GalleryAttributes>) {
  const { clientId, attributes, isSelected } = props;
  const { columns, imageCrop, style } = attributes;
  const { count, add } = useImageBlocks(props);
  const shownColumns = columns || defaultColumnsNumber(count);
  const element = useBlockProps({
    id: `block-${clientId}`,
    // With a caption, it can be nothing else.
    role: 'figure',
    className: clsx(
      'has-nested-images',
      `columns-${columns ?? 'default'}`,
      imageCrop && 'is-cropped',
    ),
    style: { '--gallery-columns': shownColumns } as CSSProperties,
  });
  return (
    <figure {...element}>
      <GalleryGapStyles blockGap={style?.spacing?.blockGap} clientId={clientId} />
      {isSelected && count > 0 && (
        <>
          <GalleryToolbar {...props} add={add} />
          <ImageBlocksSettings {...props} Panel={GalleryPagePanel} />
        </>
      )}
      <ImageGrid
        {...props}
        add={add}
        columns={shownColumns}
        icon="gallery"
        Placeholder={GalleryPagePlaceholder}
        title={__('Gallery')}
      />
      <figcaption className="blocks-gallery-caption">
        <BlockCaption
          accessibilityLabelCreator={describeCaption.gallery}
          clientId={clientId}
          insertBlocksAfter={props.insertBlocksAfter}
        />
      </figcaption>
    </figure>
  );
}
