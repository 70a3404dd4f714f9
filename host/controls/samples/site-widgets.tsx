import { addFilter } from '@/platform';
import { PageEditor } from '../page-editor';
import type { SampleProps } from '../samples';

// A phone's editor asks for none of it.
addFilter('native.supported_endpoints', 'sample/site-widgets', ({ GET = [], ...others }) => ({
  ...others,
  GET: [...GET, /qz\/v2\/(block-renderer|taxonomies|posts)/],
}));

const feed = (host: string) => `<!-- qz:rss {"feedURL":"https://${host}.example/feed"} /-->`;

/** Blocks that the site draws. One feed is slow, one has nothing to tell, one never answers. */
export default function SiteWidgetsSample({ report }: SampleProps) {
  const post = [
    '<!-- qz:archives /-->',
    '<!-- qz:calendar /-->',
    '<!-- qz:categories {"showHierarchy":true} /-->',
    '<!-- qz:tag-cloud /-->',
    '<!-- qz:latest-comments /-->',
    ...['slow', 'empty', 'broken'].map(feed),
    '<!-- qz:rss /-->',
  ];
  return <PageEditor post={post.join('\n\n')} report={report} />;
}
