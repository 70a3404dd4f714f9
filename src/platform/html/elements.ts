const voidElements = new Set(
  'area base basefont bgsound br col embed frame hr img input keygen link meta param source track wbr'.split(
    ' ',
  ),
);

/** Elements that have neither content nor an end tag. */
export function isVoidElement(name: string): boolean {
  return voidElements.has(name);
}
