export const ROOT_BLOCK_NAME = 'root';
export const ROOT_BLOCK_SELECTOR = 'body';

/** What the whole page may be styled with, as a block type's supported styles. */
export const ROOT_BLOCK_SUPPORTS: readonly string[] = [
  'background',
  'backgroundColor',
  'color',
  'linkColor',
  'captionColor',
  'buttonColor',
  'headingColor',
  'fontFamily',
  'fontSize',
  'fontStyle',
  'fontWeight',
  'lineHeight',
  'textDecoration',
  'textTransform',
  'padding',
];

/** Every selector of the second list inside every selector of the first. */
export function scopeSelector(scope: string, selector: string): string {
  const selectors = selector.split(',');
  return scope
    .split(',')
    .flatMap((outer) => selectors.map((inner) => `${outer.trim()} ${inner.trim()}`))
    .join(', ');
}
