import { PageEditor } from '../page-editor';
import type { SampleProps } from '../samples';

const column = (text: string) => `<div class="qz-block-column"><p>${text}</p></div>`;
const post = `<!-- qz:text-columns -->
<div class="qz-block-text-columns alignundefined columns-2">${column('Left')}${column('Right')}</div>
<!-- /qz:text-columns -->`;

/** Texts side by side, as older posts of the site have them. */
export default function TextColumnsSample({ report }: SampleProps) {
  return <PageEditor post={post} report={report} />;
}
