import {
  _x,
  addQueryArgs,
  decodeEntities,
  escapeAttribute,
  escapeHTML,
  isWebAddress,
  sprintf,
} from '@/platform';

/** The interface of the open media catalogue, and its website. */
const serviceAddress = 'https://api.vistafold.example';
const pagesAddress = 'https://corvana.example/vistafold/image/';

/** Finds only pictures that are free to use and suitable for everybody. */
const fixedParameters = {
  mature: false,
  excluded_source: 'flickr,inaturalist,wikimedia',
  license: 'pdm,cc0',
};

const parameterNames: Readonly<Record<string, string>> = { per_page: 'page_size', search: 'q' };

/** The catalogue may say null for what it doesn't know. */
type OptionalText = string | null | undefined;

/** A picture as the catalogue describes it. All texts are the contributors'. */
interface Work {
  readonly id: string;
  readonly title?: OptionalText;
  readonly foreign_landing_url?: OptionalText;
  readonly creator?: OptionalText;
  readonly creator_url?: OptionalText;
  readonly license: string;
  readonly license_version?: OptionalText;
  readonly license_url?: OptionalText;
  readonly thumbnail?: OptionalText;
  readonly [extra: string]: unknown;
}

/** Empty for an address that is no web page: contributors may write anything there. */
const linkAttributes = (address: OptionalText): string =>
  isWebAddress(address)
    ? `href="${escapeAttribute(address)}" target="_blank" rel="noreferrer noopener"`
    : '';

/** Only the text when the address is no web page. */
function link(address: OptionalText, text: string): string {
  const attributes = linkAttributes(address);
  return attributes ? `<a ${attributes}>${escapeHTML(text)}</a>` : escapeHTML(text);
}

function getLicenceLabel({ license, license_version: version }: Work): string {
  const name = license === 'pdm' ? license : license.toUpperCase().replace('SAMPLING', 'Sampling');
  const label = version ? `${name} ${version}` : name;
  return license === 'pdm' || license === 'cc0' ? label : `CC ${label}`;
}

function getCaption(work: Work): string {
  const { title, foreign_landing_url: address, creator, creator_url, license_url } = work;
  const titleLink = link(address, decodeEntities(title ?? ''));
  const creatorLink = link(creator_url, decodeEntities(creator ?? ''));
  const licence = link(license_url && `${license_url}?ref=vistafold`, getLicenceLabel(work));
  if (creator && title)
    return sprintf(_x('"%1$s" by %2$s/ %3$s', 'caption'), titleLink, creatorLink, licence);
  if (creator)
    return sprintf(
      _x('<a %1$s>Work</a> by %2$s/ %3$s', 'caption'),
      linkAttributes(address),
      creatorLink,
      licence,
    );
  return title
    ? sprintf(_x('"%1$s"/ %2$s', 'caption'), titleLink, licence)
    : sprintf(_x('<a %1$s>Work</a>/ %2$s', 'caption'), linkAttributes(address), licence);
}

const toMediaItem = (work: Work) => ({
  ...work,
  title: work.title?.replace(/^file:/i, ''),
  id: undefined,
  sourceId: work.id,
  caption: getCaption(work).replace(/\s{2}/g, ' '),
  previewUrl: work.thumbnail,
});

/** Asks the catalogue directly, not through the host. */
export async function searchVistafold(query: Readonly<Record<string, unknown>> = {}) {
  const parameters: Record<string, string> = {};
  for (const [name, value] of Object.entries({ ...query, ...fixedParameters }))
    parameters[parameterNames[name] ?? name] = String(value);
  const response = await fetch(addQueryArgs(`${serviceAddress}/v1/images/`, parameters), {
    headers: { 'User-Agent': 'Corvana/inserter-media-fetch' },
  });
  if (!response.ok) throw new Error(`The catalogue answered with the status ${response.status}.`);
  const { results } = (await response.json()) as { readonly results: readonly Work[] };
  return results.map(toMediaItem);
}

export const getVistafoldReportUrl = ({ sourceId }: { readonly sourceId: string }): string =>
  `${pagesAddress}${sourceId}/report/`;
