import {
  DEVICE_BREAKPOINTS,
  type Device,
  getColumnPositions,
  getGridWidth,
  type Places,
} from './grid';

/** What of a grid its classes tell. */
export interface GridLook extends Places {
  readonly gutterSize?: string;
  readonly addGutterEnds?: boolean;
  readonly verticalAlignment?: string | null;
}

/** One cell after another; the first cell of a row goes without saying. */
export const getPlaceClasses = (device: Device, columns: number, grid: Places, infix = '') =>
  getColumnPositions(columns, device, grid).flatMap(({ position, span }, index) => {
    const name = `column${index + 1}${infix}-grid`;
    const start = (position % getGridWidth(device)) + 1;
    const row = Math.floor(position / getGridWidth(device)) + 1;
    return [
      `${name}__span-${span}`,
      ...(start > 1 ? [`${name}__start-${start}`] : []),
      `${name}__row-${row}`,
    ];
  });

const withoutEnds = 'qz-block-vantrel-layout-gutter__nowrap';

/** The classes by which a site lays the grid out on each device. Posts hold them in this order. */
export function getAsCSS(columns: number, grid: GridLook = {}): readonly string[] {
  const { addGutterEnds, verticalAlignment } = grid;
  return [
    ...DEVICE_BREAKPOINTS.flatMap((device) =>
      getPlaceClasses(device, columns, grid, `-${device.toLowerCase()}`),
    ),
    ...(addGutterEnds ? [] : [withoutEnds]),
    ...(verticalAlignment && verticalAlignment !== 'top'
      ? [`are-vertically-aligned-${verticalAlignment}`]
      : []),
  ];
}

/** Large gutters go without saying. */
const namedGutters: readonly unknown[] = ['none', 'small', 'medium', 'huge'];

export const getGutterClasses = ({ addGutterEnds, gutterSize }: GridLook): readonly string[] => [
  ...(addGutterEnds ? [] : [withoutEnds]),
  ...(namedGutters.includes(gutterSize) ? [`qz-block-vantrel-layout-gutter__${gutterSize}`] : []),
];

/**
 * Takes the grid's own classes out of those that a person gave it: older posts have them there, too.
 * Only the first of some kinds goes. Stored posts were written that way, so it has to stay.
 */
export const removeGridClasses = (className: string | undefined): string | undefined =>
  className
    ?.replace(/column\d-\w*-grid__\w+-\d*/g, '')
    .replace(/column\d-grid__\w+-\d*/g, '')
    .replace(/\s{2,}/, ' ')
    .replace(/qz-block-vantrel-layout-gutter__\w+/, '')
    .replace(/is-vertically-aligned-\w+/, '')
    .replace(/is-style-[A-Za-z_-]+/, '')
    .replace(/are-vertically-aligned-\w+/, '');
