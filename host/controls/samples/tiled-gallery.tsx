/*
 * Builds one tiled gallery as markup and opens it in the page editor. The first site file fills
 * the wide column, and the next two share the narrow one.
 */
import { listSiteFiles, siteAddress } from '../../site/library';
import { PageEditor } from '../page-editor';
import type { SampleProps } from '../samples';

/**
 * The markup below takes these by index, so it needs three files.
 */
const images = listSiteFiles()
  .slice(0, 3)
  .map(({ id, file }) => {
    const address = `${siteAddress}media/${file}`;
    return `<figure class="tiled-gallery__item"><img alt="" data-id="${id}" data-url="${address}" src="${address}" data-amp-layout="responsive"/></figure>`;
  });
/**
 * The widths of the columns in a row add up to the whole: 66.73360 and 33.26640 make 100.
 */
const post = `<!-- qz:vantrel/tiled-gallery -->
<div class="qz-block-vantrel-tiled-gallery aligncenter is-style-rectangular"><div class="tiled-gallery__gallery"><div class="tiled-gallery__row"><div class="tiled-gallery__col" style="flex-basis:66.73360%">${images[0]}</div><div class="tiled-gallery__col" style="flex-basis:33.26640%">${images[1]}${images[2]}</div></div></div></div>
<!-- /qz:vantrel/tiled-gallery -->`;

/** A gallery in a web page, whose images fit together. The site knows their sizes. */
export default function TiledGallerySample({ report }: SampleProps) {
  return <PageEditor post={post} report={report} />;
}
