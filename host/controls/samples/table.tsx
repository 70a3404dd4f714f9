import { PageEditor } from '../page-editor';
import type { SampleProps } from '../samples';

/** A new table in a web page. */
export default function TableSample({ report }: SampleProps) {
  return <PageEditor post="<!-- qz:table /-->" report={report} />;
}
