import { PageEditor } from '../page-editor';
import type { SampleProps } from '../samples';

const item = (text: string) => `<!-- qz:list-item --><li>${text}</li><!-- /qz:list-item -->`;
const items = ['Bread', 'Butter', 'Milk', 'Cheese', 'Tea'].map(item).join('');

/** A list in a web page, of which several items can be selected. */
export default function ListPageSample({ report }: SampleProps) {
  return <PageEditor post={`<!-- qz:list --><ul>${items}</ul><!-- /qz:list -->`} report={report} />;
}
