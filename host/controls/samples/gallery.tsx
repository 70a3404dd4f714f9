/*
 * Builds the markup of two gallery blocks and opens both in the page editor. Up to four site files
 * become image blocks nested in the first gallery, while the second gets no images.
 */
import { listSiteFiles, siteAddress } from '../../site/library';
import { PageEditor } from '../page-editor';
import type { SampleProps } from '../samples';

/**
 * The id in the attributes and the one in the class come from the same file and have to agree.
 */
const images = listSiteFiles()
  .slice(0, 4)
  .map(
    ({ id, file, alt }) => `<!-- qz:image {"id":${id},"sizeSlug":"large"} -->
<figure class="qz-block-image size-large"><img src="${siteAddress}media/${file}" alt="${alt}" class="qz-image-${id}"/></figure>
<!-- /qz:image -->`,
  );

const draw = (attributes: string, content = '') => `<!-- qz:gallery ${attributes} -->
<figure class="qz-block-gallery has-nested-images columns-default is-cropped">${content}</figure>
<!-- /qz:gallery -->`;

const post = [
  draw(
    '{"linkTo":"none","style":{"spacing":{"blockGap":{"top":"4px","left":"24px"}}}}',
    images.join('\n\n'),
  ),
  draw('{"linkTo":"none"}'),
].join('\n\n');

/** A gallery with gaps of its own, and an empty one, which takes pictures from the computer. */
export default function GallerySample({ report }: SampleProps) {
  return <PageEditor post={post} report={report} />;
}
