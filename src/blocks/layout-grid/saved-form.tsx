import { clsx } from 'clsx';
import {
  type AttributeSchema,
  type AttributesOf,
  type BlockMetadata,
  getInnerBlocksProps,
  type Save,
} from '@/content';
import { __ } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { getAsCSS, getGutterClasses, removeGridClasses } from './class-names';
import {
  DEVICE_BREAKPOINTS,
  getOffsetForDevice,
  getSpanForDevice,
  MAX_COLUMNS,
  type Places,
} from './grid';

const own = {
  align: { type: 'string', default: 'full' },
  gutterSize: { type: 'string', default: 'large' },
  addGutterEnds: { type: 'boolean', default: true },
  verticalAlignment: { type: 'string' },
} as const satisfies AttributeSchema;

const places: AttributeSchema = Object.fromEntries(
  Array.from({ length: MAX_COLUMNS }, (_, index) =>
    DEVICE_BREAKPOINTS.flatMap((device) => [
      [getSpanForDevice(index, device), { type: 'number' }],
      [getOffsetForDevice(index, device), { type: 'number', default: 0 }],
    ]),
  ).flat(),
);

export const metadata: BlockMetadata = {
  name: 'vantrel/layout-grid',
  get title() {
    return __('Layout Grid', 'layout-grid');
  },
  get description() {
    return __(
      'Align blocks to a global grid, with support for responsive breakpoints.',
      'layout-grid',
    );
  },
  category: 'design',
  attributes: { ...own, ...places },
  supports: { align: ['full'], html: false },
};

export type LayoutGridAttributes = AttributesOf<typeof own> & Places & SupportAttributes;

export const save: Save<LayoutGridAttributes> = ({ attributes, innerBlocks }) => {
  const className = clsx(
    removeGridClasses(attributes.className),
    getAsCSS(innerBlocks.length, attributes),
    getGutterClasses(attributes),
  );
  return <div {...getInnerBlocksProps({ className })} />;
};
