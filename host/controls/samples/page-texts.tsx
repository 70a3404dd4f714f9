import { PageEditor } from '../page-editor';
import type { SampleProps } from '../samples';

const post = [
  '<!-- qz:paragraph --><p>Foam on the sand</p><!-- /qz:paragraph -->',
  '<!-- qz:heading --><h2 class="qz-block-heading">Tide</h2><!-- /qz:heading -->',
  '<!-- qz:verse --><pre class="qz-block-verse">In,\n  and out</pre><!-- /qz:verse -->',
  '<!-- qz:preformatted --><pre class="qz-block-preformatted">High  04:12\nLow   10:31</pre><!-- /qz:preformatted -->',
].join('');

/** Texts in a web page, which look like the elements that they are. */
export default function PageTextsSample({ report }: SampleProps) {
  return <PageEditor post={post} report={report} />;
}
