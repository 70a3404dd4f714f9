/*
 * Writes a list as `ol` or `ul`, with its items as inner blocks.
 */
import { getBlockProps, getInnerBlocksProps, type Save } from '@/content';

export const save: Save = ({ attributes: { ordered, type, reversed, start } }) => {
  const TagName = ordered ? 'ol' : 'ul';
  return <TagName {...getInnerBlocksProps(getBlockProps({ type, reversed, start }))} />;
};
