import { readCaption } from '@/blocks';
import type { InserterMediaCategory } from '@/document';
import { coreStore } from '@/entities';
import { __, resolveSelect } from '@/platform';
import { getVistafoldReportUrl, searchVistafold } from './vistafold';

const searchSite =
  (mediaType: InserterMediaCategory['mediaType']) =>
  async (query: Readonly<Record<string, unknown>> = {}) => {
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
      caption: readCaption(item.caption?.raw),
    }));
  };

export const inserterMediaCategories: readonly InserterMediaCategory[] = [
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
