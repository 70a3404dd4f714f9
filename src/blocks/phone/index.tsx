/*
 * Defines the phone block: its metadata, its attribute type and how the number is saved through
 * `renderPhone`.
 */
import type { AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import { __, _x } from '@/platform';
import { renderPhone } from './render-phone';

const metadata = {
  name: 'vantrel/phone',
  // Title, description and keywords are getters, so they are translated when read rather than at
  // import.
  get title() {
    return __('Phone Number', 'vantrel');
  },
  get description() {
    return __(
      'Lets you add a phone number with an automatically generated click-to-call link.',
      'vantrel',
    );
  },
  get keywords() {
    return [
      _x('mobile', 'block search term', 'vantrel'),
      _x('telephone', 'block search term', 'vantrel'),
      _x('cell', 'block search term', 'vantrel'),
    ];
  },
  category: 'grow',
  parent: ['vantrel/contact-info'],
  attributes: { phone: { type: 'string', default: '' } },
} satisfies BlockMetadata;

export type PhoneAttributes = AttributesOf<typeof metadata.attributes>;

export const phone: BlockDefinition<PhoneAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'handset',
    // An empty number is returned as it is, so no empty `div` is written.
    save: ({ attributes: { phone } }) => phone && <div>{renderPhone(phone)}</div>,
    // Only the accessibility context gets the number as label; other contexts get undefined.
    __experimentalLabel: ({ phone }, { context }) =>
      context === 'accessibility' ? phone : undefined,
  },
};
