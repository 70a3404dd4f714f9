/*
 * Declares the calendar block, with a month and a year besides the attributes of its supports, and
 * lets it change places with the archives block. The settings hold no save; the editor's view of
 * the block asks the site for the drawing.
 */
import {
  type AttributesOf,
  type BlockDefinition,
  type BlockMetadata,
  createBlock,
} from '@/content';
import type { SupportAttributes } from '@/styles';
import { allTypography } from '../shared/declarations';

/**
 * Takes the text decoration out of the shared typography supports, so that the rest can be spread
 * below without it.
 */
const { __experimentalTextDecoration, ...typography } = allTypography;

const metadata = {
  apiVersion: 2,
  name: 'core/calendar',
  title: 'Calendar',
  category: 'widgets',
  description: 'A calendar of your site’s posts.',
  keywords: ['posts', 'archive'],
  textdomain: 'default',
  attributes: { month: { type: 'integer' }, year: { type: 'integer' } },
  supports: {
    align: true,
    anchor: true,
    color: {
      link: true,
      __experimentalSkipSerialization: ['text', 'background'],
      __experimentalDefaultControls: { background: true, text: true },
      __experimentalSelector: 'table, th',
    },
    typography: { ...typography, __experimentalDefaultControls: { fontSize: true } },
  },
  example: {},
} satisfies BlockMetadata;

export type CalendarAttributes = AttributesOf<typeof metadata.attributes> & SupportAttributes;

export const calendar: BlockDefinition<CalendarAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'calendar',
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/archives'],
          // Nothing is carried over from the archives block, so month and year start out unset.
          transform: () => createBlock('core/calendar'),
        },
      ],
      to: [
        {
          type: 'block',
          blocks: ['core/archives'],
          // The month, the year and the styles of the calendar are dropped in this direction.
          transform: () => createBlock('core/archives'),
        },
      ],
    },
  },
};
