import { PageEditor } from '../page-editor';
import type { SampleProps } from '../samples';

/** HTML of one's own in a web page, with a preview. */
export default function HtmlSample({ report }: SampleProps) {
  return <PageEditor post="<!-- qz:html /-->" report={report} />;
}
