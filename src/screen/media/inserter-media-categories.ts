import { store as coreStore, type EntityRecord } from '@/entities';
import { __, resolveSelect } from '@/platform';
import { getVistafoldReportUrl, searchVistafold } from './vistafold';

type Query = Readonly<Record<string, unknown>>;

/** A source of media for an inserter. */
interface MediaCategory {
  readonly name: string;
  readonly labels: { readonly name: string; readonly search_items: string };
  readonly mediaType: 'image' | 'video' | 'audio';
  fetch(query?: Query): Promise<readonly EntityRecord[]>;
  /** Where a picture that should not be there is reported. */
  readonly getReportUrl?: (item: { readonly sourceId: string }) => string;
  /** The files aren't the site's. */
  readonly isExternalResource?: true;
}

const searchSite =
  (mediaType: MediaCategory['mediaType']) =>
  async (query: Query = {}) => {
    const found = await resolveSelect(coreStore).getMediaItems({
      ...query,
      media_type: mediaType,
      orderBy: query.search ? 'relevance' : 'date',
    });
    return (found ?? []).map((item) => ({
      ...item,
      alt: item.alt_text,
      url: item.source_url,
      previewUrl: item.media_details?.sizes?.medium?.source_url,
      caption: item.caption?.raw,
    }));
  };

export const inserterMediaCategories: readonly MediaCategory[] = [
  {
    name: 'images',
    get labels() {
      return { name: __('Images'), search_items: __('Search images') };
    },
    mediaType: 'image',
    fetch: searchSite('image'),
  },
  {
    name: 'videos',
    get labels() {
      return { name: __('Videos'), search_items: __('Search videos') };
    },
    mediaType: 'video',
    fetch: searchSite('video'),
  },
  {
    name: 'audio',
    get labels() {
      return { name: __('Audio'), search_items: __('Search audio') };
    },
    mediaType: 'audio',
    fetch: searchSite('audio'),
  },
  {
    name: 'vistafold',
    get labels() {
      return { name: __('Vistafold'), search_items: __('Search Vistafold') };
    },
    mediaType: 'image',
    fetch: searchVistafold,
    getReportUrl: getVistafoldReportUrl,
    isExternalResource: true,
  },
];
