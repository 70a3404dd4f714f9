/** Most columns of the layouts that have them, and so many images stand beside one another at most. */
export const MAX_COLUMNS = 20;
export const MAX_ROUNDED_CORNERS = 20;

export const LAYOUT_DEFAULT = 'rectangular';
export const LAYOUT_CIRCLE = 'circle';
export const LAYOUT_SQUARE = 'square';
export const LAYOUT_COLUMN = 'columns';

interface LayoutStyle {
  readonly name: string;
  readonly isDefault?: boolean;
}

/** A block has its layout as a class: "is-style-circle". */
export const LAYOUT_STYLES: readonly LayoutStyle[] = [
  { name: LAYOUT_DEFAULT, isDefault: true },
  { name: LAYOUT_CIRCLE },
  { name: LAYOUT_SQUARE },
  { name: LAYOUT_COLUMN },
];

/** The first style that a block's classes name, else the default one. */
export function getActiveStyleName(
  styles: readonly LayoutStyle[],
  className: string | undefined,
): string | null {
  const named = (className ?? '')
    .split(/\s+/)
    .filter((word) => word.includes('is-style-'))
    .map((word) => styles.find(({ name }) => name === word.slice('is-style-'.length)))
    .find(Boolean);
  return (named ?? styles.find(({ isDefault }) => isDefault))?.name ?? null;
}

/** Whether every image has a tile of the same size and shape. */
export const isSquareishLayout = (style: string | null | undefined): boolean =>
  style === LAYOUT_CIRCLE || style === LAYOUT_SQUARE;
