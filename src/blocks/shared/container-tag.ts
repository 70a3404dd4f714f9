/** Elements that can't hold blocks: a browser would drop the blocks or show them as text. */
const holdsNoBlocks = new Set(
  `area base basefont bgsound body br col embed frame frameset head hr html iframe img input keygen
  link listing meta noembed noframes noscript option param plaintext script select source style
  template textarea title track wbr xmp`.split(/\s+/),
);

/** The element to save a container as. A post may name any, so only one that can hold blocks is used. */
export function getContainerTag(tagName: unknown): string {
  const isContainer =
    typeof tagName === 'string' &&
    /^[a-z][\w-]*$/i.test(tagName) &&
    !holdsNoBlocks.has(tagName.toLowerCase());
  return isContainer ? tagName : 'div';
}
