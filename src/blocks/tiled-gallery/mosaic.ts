import { sumBy } from 'es-toolkit';
import { MAX_COLUMNS } from './layout-styles';

/** Pixels between two columns, and between images on top of one another. */
const GUTTER_WIDTH = 4;

/** The size of an image in pixels. From stored HTML it comes as text. */
export interface ImageSize {
  readonly width?: number | string;
  readonly height?: number | string;
}

/** The columns of a row, by how many images each has on top of one another. */
export type RowShape = readonly number[];

/** Width by height; an image whose size isn't known counts as a square. */
export function ratioFromImage({ width, height }: ImageSize): number {
  const ratio = Number(width) / Number(height);
  return ratio > 0 && Number.isFinite(ratio) ? ratio : 1;
}

export const imagesToRatios = (images: readonly ImageSize[]): readonly number[] =>
  images.map(ratioFromImage);

const shapes = {
  landscape: (ratio: number) => ratio >= 1 && ratio < 2,
  portrait: (ratio: number) => ratio < 1,
  moderate: (ratio: number) => ratio >= 0.9 && ratio < 2,
  notTooWide: (ratio: number) => ratio < 1.6,
  panorama: (ratio: number) => ratio >= 2,
};
const { landscape: L, portrait: P, moderate: M, notTooWide: N, panorama: W } = shapes;

/** The images that no row has yet. */
interface Remaining {
  readonly count: number;
  /** Whether the next images have these shapes. */
  readonly begin: (...pattern: readonly ((ratio: number) => boolean)[]) => boolean;
  /** How wide the next so many images are beside one another, by their height. */
  readonly width: (count: number) => number;
  readonly isSymmetric: boolean;
  readonly isWide: boolean;
}

interface RowRule {
  readonly shape: RowShape;
  /** None of so many rows above may have the same shape. */
  readonly distance?: number;
  readonly fits: (remaining: Remaining) => boolean;
}

/** The first rule that fits gives the next row. */
const rowRules: readonly RowRule[] = [
  { shape: [2, 1, 2], distance: 5, fits: (next) => next.count > 15 && next.begin(L, L, P, L, L) },
  {
    shape: [3, 1, 3],
    distance: 5,
    fits: (next) => next.count > 15 && next.begin(L, L, L, P, L, L, L),
  },
  { shape: [1, 2, 1], distance: 5, fits: (next) => next.count !== 5 && next.begin(P, L, L, P) },
  { shape: [1, 3], distance: 3, fits: (next) => next.begin(P, L, L, L) },
  { shape: [3, 1], distance: 3, fits: (next) => next.begin(L, L, L, P) },
  { shape: [1, 2], distance: 3, fits: (next) => next.begin(N, M, M) },
  {
    shape: [1, 1, 1, 1, 1],
    distance: 1,
    fits: ({ isWide, count, width }) =>
      isWide && (count === 5 || (count > 6 && count !== 10)) && width(5) < 5,
  },
  { shape: [1, 1, 1, 1], distance: 1, fits: ({ count, width }) => count > 5 && width(4) < 3.5 },
  { shape: [1, 1, 1, 1], fits: ({ count, width }) => count === 4 && width(4) < 7 },
  {
    shape: [1, 1, 1],
    distance: 3,
    fits: ({ isWide, count, width, isSymmetric }) =>
      count >= 3 &&
      count !== 4 &&
      count !== 6 &&
      (isWide || width(3) < 2.5 || (width(3) < 5 && isSymmetric)),
  },
  { shape: [2, 1], distance: 3, fits: (next) => next.begin(M, M, N) },
  { shape: [1], fits: (next) => next.begin(W) },
  { shape: [1, 1], fits: ({ count }) => count > 3 },
  { shape: [1, 1, 1], fits: ({ count }) => count === 3 },
  { shape: [1, 1], fits: ({ count }) => count === 2 },
  { shape: [1], fits: () => true },
];

const isEqualShape = (a: RowShape, b: RowShape) => a.join() === b.join();

interface MosaicOptions {
  /** Whether the gallery is wider than the text. */
  readonly isWide?: boolean;
}

/** Lays images out in rows that differ from one another, as their shapes allow. */
export function ratiosToMosaicRows(
  ratios: readonly number[],
  { isWide = false }: MosaicOptions = {},
): readonly RowShape[] {
  const rows: RowShape[] = [];
  for (let start = 0; start < ratios.length; ) {
    const next = ratios.slice(start, start + 7);
    const remaining: Remaining = {
      count: ratios.length - start,
      begin: (...pattern) =>
        next.length >= pattern.length && pattern.every((fits, index) => fits(next[index])),
      width: (count) => next.slice(0, count).reduce((sum, ratio) => sum + ratio, 0),
      isSymmetric: next[0] === next[2],
      isWide,
    };
    const { shape } = rowRules.find(
      ({ shape, distance, fits }) =>
        fits(remaining) &&
        !(distance && rows.slice(-distance).some((row) => isEqualShape(row, shape))),
    )!;
    rows.push(shape);
    start += sumBy([...shape], Number);
  }
  return rows;
}

/** Deals images into columns of about the same height. A column next to a panorama may stay empty. */
export function ratiosToColumns(ratios: readonly number[], columns: number): readonly RowShape[] {
  if (ratios.length <= columns) return [ratios.map(() => 1)];
  const share = ratios.reduce((sum, ratio) => sum + ratio, 0) / columns;
  const shape: number[] = [];
  let taken = 0;
  let sum = 0;
  for (let column = 1; column < columns; column++) {
    const start = taken;
    while (taken < ratios.length && sum <= column * share) sum += ratios[taken++];
    shape.push(taken - start);
  }
  return [[...shape, ratios.length - taken]];
}

/** Rows of equal tiles, the short one first. */
export function getSquareRows(count: number, columns: number): readonly RowShape[] {
  const perRow = Math.min(MAX_COLUMNS, Math.floor(columns));
  if (!(perRow > 0)) return [];
  const first = count % perRow;
  const rest = Array.from({ length: Math.floor(count / perRow) }, () => perRow);
  return [...(first ? [first] : []), ...rest].map((length) => Array(length).fill(1));
}

/** Cuts the images of a gallery into its rows, and these into their columns. */
export function dealIntoRows<Image>(
  images: readonly Image[],
  rows: readonly RowShape[],
): readonly (readonly (readonly Image[])[])[] {
  let taken = 0;
  return rows.map((shape) =>
    shape.map((count) => {
      taken += count;
      return images.slice(taken - count, taken);
    }),
  );
}

interface ColumnSize {
  /** In pixels. */
  readonly width: number;
  /** How high its images are, in pixels. */
  readonly heights: readonly number[];
  /** Its share of the row without gutters, in percent. */
  readonly share: string;
}

/**
 * Sizes the columns of a row for all of them to be equally high. A column without images has no size; the
 * others share the row.
 */
export function measureRow(
  row: readonly (readonly ImageSize[])[],
  width: number,
): readonly (ColumnSize | undefined)[] {
  const columns = row
    .filter((images) => images.length)
    .map((images) => {
      const ratios = imagesToRatios(images);
      return { ratios, ratio: 1 / sumBy([...ratios], (ratio) => 1 / ratio) };
    });
  const room = width - GUTTER_WIDTH * (columns.length - 1);
  const height =
    (room - sumBy(columns, ({ ratio, ratios }) => ratio * ratios.length || 1)) /
    sumBy(columns, ({ ratio }) => ratio);
  const widths = columns.map(
    ({ ratio, ratios }) => (height - GUTTER_WIDTH * (ratios.length - 1)) * ratio,
  );
  const rest = (room - sumBy(widths, Number)) / columns.length;
  const sizes = columns.map(({ ratios }, index) => {
    const own = widths[index];
    return {
      width: own + rest,
      heights: ratios.map((ratio) => own / ratio),
      share: (((own + rest) / room) * 100).toFixed(5),
    };
  });
  return row.map((images) => (images.length ? sizes.shift() : undefined));
}

/** How wide the columns of a row are: shares of the row without its gutters, in percent. */
export const handleRowResize = (...row: Parameters<typeof measureRow>) =>
  measureRow(...row).map((column) => column?.share);
