/*
 * Puts the table block together from its saved form and its older forms, and says which HTML
 * tables can be turned into one.
 */
import type { BlockDefinition } from '@/content';
import { deprecated } from './deprecated';
import { metadata, save, type TableAttributes } from './saved-form';

/**
 * Header and data cells keep the same three attributes.
 */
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
