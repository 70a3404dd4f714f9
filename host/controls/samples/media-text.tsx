/*
 * Builds two media-text blocks as markup and opens them in the page editor, the first with a
 * picture and a paragraph, the second with neither.
 */
import { listSiteFiles, siteAddress } from '../../site/library';
import { PageEditor } from '../page-editor';
import type { SampleProps } from '../samples';

/**
 * Runs when the module loads and needs at least one site file, since an empty list leaves nothing
 * to destructure.
 */
const [{ id, file, alt }] = listSiteFiles();
const image = `<img src="${siteAddress}media/${file}" alt="${alt}" class="qz-image-${id} size-full"/>`;
const text = `<!-- qz:paragraph -->
<p>The boats are back before the lamps are lit.</p>
<!-- /qz:paragraph -->`;

const draw = (attributes: string, media = '', content = '') => `<!-- qz:media-text ${attributes} -->
<div class="qz-block-media-text"><figure class="qz-block-media-text__media">${media}</figure><div class="qz-block-media-text__content">${content}</div></div>
<!-- /qz:media-text -->`;

/**
 * The mediaId has to match the number in the image's class, so both use id.
 */
const post = [
  draw(`{"mediaId":${id},"mediaType":"image","isStackedOnMobile":false}`, image, text),
  draw('{"isStackedOnMobile":false}'),
].join('\n\n');

/** A picture with a text beside it, and one that is still to come. The pictures’ width is dragged. */
export default function MediaTextSample({ report }: SampleProps) {
  return <PageEditor post={post} report={report} />;
}
