import { __ } from '@/platform';
import { getPaddingValues } from '../layout-grid-column/padding-values';

export const DEVICE_DESKTOP = 'Desktop';
export const DEVICE_TABLET = 'Tablet';
export const DEVICE_MOBILE = 'Mobile';

/** In the order in which posts name them. */
export const DEVICE_BREAKPOINTS = [DEVICE_DESKTOP, DEVICE_TABLET, DEVICE_MOBILE] as const;
export type Device = (typeof DEVICE_BREAKPOINTS)[number];

export const MAX_COLUMNS = 4;

/** How wide each column is on each device, and what is free before it, in units of the grid. */
export type Places = Readonly<
  Partial<Record<`column${number}${Device}${'Span' | 'Offset'}`, number>>
>;

// Indexes count from 0, the names in posts from 1.
export const getSpanForDevice = (index: number, device: Device) =>
  `column${index + 1}${device}Span` as const;
export const getOffsetForDevice = (index: number, device: Device) =>
  `column${index + 1}${device}Offset` as const;

const sizes = {
  Desktop: { width: 12, rows: 1 },
  Tablet: { width: 8, rows: 2 },
  Mobile: { width: 4, rows: 4 },
} as const;

export const getGridWidth = (device: Device): number => sizes[device].width;

export const getGridRows = (device: Device): number => sizes[device].rows;

/** The units of all the rows that so many columns take. */
export function getGridMax(device: Device, columns: number): number {
  if (device === DEVICE_MOBILE) return columns * getGridWidth(device);
  return getGridWidth(device) * (device === DEVICE_TABLET && columns > 2 ? 2 : 1);
}

/** The width of a column for which none is kept. */
export function getDefaultSpan(device: Device, columns: number, index: number): number {
  if (device === DEVICE_DESKTOP) return getGridWidth(device) / columns;
  const isAlone = columns === 1 || (columns === 3 && index === 2);
  return device === DEVICE_TABLET && isAlone ? 8 : 4;
}

export interface ColumnPosition {
  /** Counts on from row to row. */
  readonly position: number;
  readonly span: number;
}

export function getColumnPositions(
  columns: number,
  device: Device,
  places: Places,
): readonly ColumnPosition[] {
  let end = 0;
  return Array.from({ length: columns }, (_, index) => {
    const span = places[getSpanForDevice(index, device)] || getDefaultSpan(device, columns, index);
    const position = end + (places[getOffsetForDevice(index, device)] || 0);
    end = position + span;
    return { position, span };
  });
}

/** The widths with which a grid of so many columns begins. Those of further columns stay kept. */
export const getDefaultPlaces = (columns: number): Places =>
  Object.fromEntries(
    Array.from({ length: columns }, (_, index) =>
      DEVICE_BREAKPOINTS.flatMap((device) => [
        [getSpanForDevice(index, device), getDefaultSpan(device, columns, index)],
        [getOffsetForDevice(index, device), 0],
      ]),
    ).flat(),
  );

/** What keeps two columns apart in the editor. */
const gap = 32;

/** How wide a column is in the editor, in a grid of `width` points. */
export function getGridColumnWidth(
  columns: number,
  index: number,
  width: number,
  device: Device,
): number {
  if (columns > MAX_COLUMNS) return width;
  const inRow = getGridWidth(device) / getDefaultSpan(device, columns, index);
  return Math.floor(width / inRow) - Math.ceil((gap * (inRow - 1)) / inRow);
}

// What can be chosen, for editors that offer it.

export const getGutterValues = () => [
  { value: 'none', label: __('No gutter', 'layout-grid') },
  ...getPaddingValues().slice(1),
];

export const getColumns = () => [
  { value: 1, label: __('1 column', 'layout-grid') },
  { value: 2, label: __('2 columns', 'layout-grid') },
  { value: 3, label: __('3 columns', 'layout-grid') },
  { value: 4, label: __('4 columns', 'layout-grid') },
];

export const getLayouts = () => [
  { value: DEVICE_DESKTOP, label: __('Desktop', 'layout-grid'), icon: 'desktop' },
  { value: DEVICE_TABLET, label: __('Tablet', 'layout-grid'), icon: 'tablet' },
  { value: DEVICE_MOBILE, label: __('Mobile', 'layout-grid'), icon: 'mobile' },
];
