import { type BlockDefinition, createBlock } from '@/content';
import { allTypography } from '../shared/all-typography';

const { __experimentalTextDecoration, ...typography } = allTypography;

export const calendar: BlockDefinition = {
  name: 'core/calendar',
  metadata: {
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
  },
  settings: {
    icon: 'calendar',
    transforms: {
      from: [
        {
          type: 'block',
          blocks: ['core/archives'],
          transform: () => createBlock('core/calendar'),
        },
      ],
      to: [
        {
          type: 'block',
          blocks: ['core/archives'],
          transform: () => createBlock('core/archives'),
        },
      ],
    },
  },
};
