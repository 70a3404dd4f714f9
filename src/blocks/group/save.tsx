import { getBlockProps, getInnerBlocksProps, type Save } from '@/content';

/** Elements without content, and those whose content a reader takes for text or drops. */
const holdsNoBlocks = new Set(
  `area base basefont bgsound body br col embed frame frameset head hr html iframe img input keygen
  link listing meta noembed noframes noscript option param plaintext script select source style
  template textarea title track wbr xmp`.split(/\s+/),
);

/** Content may name any element; one that would lose the inner blocks is no container. */
export function getContainerTag(tagName: unknown): string {
  const isContainer =
    typeof tagName === 'string' &&
    /^[a-z][\w-]*$/i.test(tagName) &&
    !holdsNoBlocks.has(tagName.toLowerCase());
  return isContainer ? tagName : 'div';
}

export const save: Save = ({ attributes }) => {
  const Tag = getContainerTag(attributes.tagName) as 'div';
  return <Tag {...getInnerBlocksProps(getBlockProps())} />;
};
