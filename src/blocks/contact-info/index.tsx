/*
 * Defines the contact info block: its declaration, its markup, an example for previews and a
 * conversion from the older contact widget. The block has no attributes of its own here; the
 * details live in inner blocks for email, phone and address. The conversion therefore spreads the
 * widget's fields over such inner blocks and wraps them in a new contact info block.
 */
import {
  type BlockDefinition,
  type BlockMetadata,
  type BlockTransforms,
  createBlock,
  createBlocksFromInnerBlocksTemplate,
  getInnerBlocksProps,
  removeScriptsFromValues,
} from '@/content';
import { __, _x } from '@/platform';
import { getIconColor } from '@/vantrel';

const metadata = {
  name: 'vantrel/contact-info',
  // This and the two getters below translate when read, not when the module loads, so the texts
  // follow the language in use at that moment.
  get title() {
    return __('Contact Info', 'vantrel');
  },
  get description() {
    return __(
      'Lets you add an email address, phone number, and physical address with improved markup for better SEO results.',
      'vantrel',
    );
  },
  get keywords() {
    return [
      _x('email', 'block search term', 'vantrel'),
      _x('phone', 'block search term', 'vantrel'),
      _x('address', 'block search term', 'vantrel'),
    ];
  },
  category: 'grow',
  supports: {
    align: ['wide', 'full'],
    html: false,
    color: { link: true, gradients: true },
    spacing: { padding: true, margin: true },
    typography: { fontSize: true, lineHeight: true },
  },
} satisfies BlockMetadata;

/** What a site's older contact widget keeps. */
interface ContactWidget {
  readonly title?: string;
  readonly email?: string;
  readonly phone?: string;
  readonly address?: string;
  readonly hours?: string;
  /**
   * Its type is left open because only its truth matters: any truthy value asks for a map.
   */
  readonly showmap?: unknown;
}

interface LegacyWidgetAttributes {
  readonly idBase?: string;
  readonly instance?: { readonly raw?: ContactWidget };
}

const transforms: BlockTransforms<LegacyWidgetAttributes> = {
  from: [
    {
      type: 'block',
      blocks: ['core/legacy-widget'],
      // Besides the widget's kind this checks that its raw values are there. `transform` relies on
      // that with its `!` marks and would throw without them.
      isMatch: ({ idBase, instance }) => idBase === 'widget_contact_info' && Boolean(instance?.raw),
      transform({ instance }) {
        // The values go through the script removal first, so no field reaches a block in its
        // stored form.
        const { title, email, phone, address, hours, showmap } = removeScriptsFromValues(
          instance!.raw!,
        );
        // The first four blocks are made even where the widget left the field out; hours and map
        // are added only with a value. A widget with an email and hours gives five blocks:
        // heading, email, phone, address and paragraph.
        const inner = createBlocksFromInnerBlocksTemplate([
          ['core/heading', { content: title }],
          ['vantrel/email', { email }],
          ['vantrel/phone', { phone }],
          ['vantrel/address', { address }],
          ...(hours ? [['core/paragraph', { content: hours }] as const] : []),
          // Left out where no type shows maps: the address stands above.
          ...(showmap && address ? [['vantrel/map', { address }] as const] : []),
        ]);
        return createBlock(metadata.name, {}, inner);
      },
    },
  ],
};

export const contactInfo: BlockDefinition = {
  name: metadata.name,
  metadata,
  settings: {
    // Asks for the colour at each read. A null answer becomes undefined, which leaves the
    // foreground unset.
    get icon() {
      return { src: 'contactCard', foreground: getIconColor() ?? undefined };
    },
    // Only the wrapper is written here; the inner blocks save the details.
    save: () => <div {...getInnerBlocksProps()} />,
    transforms,
    example: {
      innerBlocks: [
        { name: 'vantrel/email', attributes: { email: 'hello@harbour.example' } },
        { name: 'vantrel/phone', attributes: { phone: '555-010-0199' } },
        {
          name: 'vantrel/address',
          attributes: {
            address: '12 Harbour Wall',
            city: 'Gullhaven',
            region: 'ME',
            postal: '04099',
            country: 'USA',
          },
        },
      ],
    },
  },
};
