/*
 * Defines the table block together with two older forms of it. Both kept a background colour by
 * name: the first has today's attributes and moves the colour into the style, the second describes
 * plainer tables that had no caption.
 */
import { clsx } from 'clsx';
import type { BlockDefinition, BlockDeprecation } from '@/content';
import { getColorClassName } from '@/styles';
import {
  metadata,
  save,
  saveTable,
  saveWithCaptionClass,
  type TableAttributes,
} from './saved-form';

/** The four colours that the first tables could have, by name. */
const formerColors = new Map([
  ['subtle-light-gray', '#f3f4f5'],
  ['subtle-pale-green', '#e9fbe5'],
  ['subtle-pale-blue', '#e7f5fe'],
  ['subtle-pale-pink', '#fcf0ef'],
]);

/**
 * The second older form reuses these schemas, so a change to them in the metadata also changes how
 * old posts are read.
 */
const { hasFixedLayout, head, body, foot } = metadata.attributes;

const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: metadata.attributes,
    supports: metadata.supports,
    save: saveWithCaptionClass(),
    // A block that already has a style is left alone, so a colour chosen there is not overwritten.
    isEligible: ({ backgroundColor, style }) => formerColors.has(backgroundColor) && !style,
    // "subtle-pale-blue" becomes a style with the background #e7f5fe, and the name is dropped.
    migrate: (attributes) => {
      const { backgroundColor, ...others } = attributes;
      const background = formerColors.get(backgroundColor);
      return background && !others.style
        ? { ...others, style: { color: { background } } }
        : attributes;
    },
  },
  {
    attributes: { hasFixedLayout, backgroundColor: { type: 'string' }, head, body, foot },
    supports: { align: true },
    // clsx skips false and undefined, so has-background appears just with a colour class.
    save: ({ attributes }) => {
      const color = getColorClassName('background-color', attributes.backgroundColor);
      const fixed = attributes.hasFixedLayout && 'has-fixed-layout';
      return saveTable(attributes, { className: clsx(color, fixed, color && 'has-background') });
    },
  },
];

const cell = { attributes: ['scope', 'colspan', 'rowspan'] };
const section = { children: { tr: { children: { th: cell, td: cell } } } };

export const table: BlockDefinition<TableAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'blockTable',
    save,
    deprecated,
    transforms: {
      from: [
        {
          type: 'raw',
          schema: { table: { children: { thead: section, tbody: section, tfoot: section } } },
        },
      ],
    },
  },
};
