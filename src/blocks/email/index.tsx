import type { AttributesOf, BlockDefinition, BlockMetadata } from '@/content';
import { __, _x } from '@/platform';
import { renderEmail } from './render-email';

const metadata = {
  name: 'vantrel/email',
  get title() {
    return __('Email Address', 'vantrel');
  },
  get description() {
    return __(
      'Lets you add an email address with an automatically generated click-to-email link.',
      'vantrel',
    );
  },
  get keywords() {
    return ['e-mail', 'email', _x('message', 'block search term', 'vantrel')];
  },
  category: 'grow',
  parent: ['vantrel/contact-info'],
  attributes: { email: { type: 'string', default: '' } },
} satisfies BlockMetadata;

export type EmailAttributes = AttributesOf<typeof metadata.attributes>;

export const email: BlockDefinition<EmailAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'envelope',
    save: ({ attributes: { email } }) => email && <div>{renderEmail(email)}</div>,
    __experimentalLabel: ({ email }, { context }) =>
      context === 'accessibility' ? email : undefined,
  },
};
