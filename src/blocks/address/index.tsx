import type { AttributesOf, BlockDefinition, BlockMetadata, Save } from '@/content';
import { __, _x } from '@/platform';
import { googleMapsUrl } from './google-maps';

const text = { type: 'string', default: '' } as const;

const metadata = {
  name: 'vantrel/address',
  get title() {
    return __('Address', 'vantrel');
  },
  get description() {
    return __('Lets you add a physical address with Schema markup.', 'vantrel');
  },
  get keywords() {
    return [
      _x('location', 'block search term', 'vantrel'),
      _x('direction', 'block search term', 'vantrel'),
      _x('place', 'block search term', 'vantrel'),
    ];
  },
  category: 'grow',
  parent: ['vantrel/contact-info'],
  attributes: {
    address: text,
    addressLine2: text,
    addressLine3: text,
    city: text,
    region: text,
    postal: text,
    country: text,
    linkToGoogleMaps: { type: 'boolean', default: false },
    /** Stays in the language of whoever made the link, so that the post is read in any other. */
    linkTitle: { type: 'string', source: 'attribute', selector: 'a', attribute: 'title' },
  },
} satisfies BlockMetadata;

export type AddressAttributes = AttributesOf<typeof metadata.attributes>;

/** The parts of an address, in the order in which they are written. */
export const textNames = [
  'address',
  'addressLine2',
  'addressLine3',
  'city',
  'region',
  'postal',
  'country',
] as const satisfies readonly (keyof AddressAttributes)[];

interface PartProps {
  readonly name: string;
  readonly text: string;
}

const Line = ({ name, text }: PartProps) =>
  text && <div className={`vantrel-address__${name}`}>{text}</div>;

const Span = ({ name, text }: PartProps) => (
  <span className={`vantrel-address__${name}`}>{text}</span>
);

/** The region and the postal code stand there both or not at all. */
function TownLine({ city, region, postal }: AddressAttributes) {
  if (!region && !postal) return <Line name="city" text={city} />;
  return (
    <div>
      {city && <Span name="city" text={city} />}
      {city && ', '}
      <Span name="region" text={region} />
      {blank}
      <Span name="postal" text={postal} />
    </div>
  );
}

const blank = ' ';

const Lines = (attributes: AddressAttributes) => (
  <>
    <Line name="address vantrel-address__address1" text={attributes.address} />
    <Line name="address vantrel-address__address2" text={attributes.addressLine2} />
    <Line name="address vantrel-address__address3" text={attributes.addressLine3} />
    <TownLine {...attributes} />
    <Line name="country" text={attributes.country} />
  </>
);

const save: Save<AddressAttributes> = ({ attributes }) => {
  if (!textNames.some((name) => attributes[name])) return null;
  const lines = <Lines {...attributes} />;
  if (!attributes.linkToGoogleMaps) return <div>{lines}</div>;
  return (
    <div>
      <a
        href={googleMapsUrl(attributes)}
        target="_blank"
        rel="noopener noreferrer"
        title={attributes.linkTitle ?? __('Open address in Google Maps', 'vantrel')}
      >
        {lines}
      </a>
    </div>
  );
};

export const address: BlockDefinition<AddressAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    icon: 'mapPin',
    save,
    __experimentalLabel: (attributes, { context }) =>
      context === 'accessibility'
        ? textNames.flatMap((name) => attributes[name] || []).join(', ')
        : undefined,
  },
};
