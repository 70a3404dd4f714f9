import { useEffect, useState } from 'react';
import { blockEditorStore, type LinkSuggestion } from '@/document';
import { useRegistry } from '@/platform';

const perPage = 20;
/** Nothing is asked for until no letter has come for so many milliseconds. */
const pause = 400;

/** What the site has for a text so far. */
interface Search {
  readonly text: string;
  readonly links: readonly LinkSuggestion[];
  /** The number of the page that comes next. */
  readonly page: number;
  /** The next page is wanted. */
  readonly isAsking: boolean;
  /** The site has no further page of links. */
  readonly isComplete: boolean;
}

function begin(text: string): Search {
  const isSearched = text.length > 1;
  return { text, links: [], page: 1, isAsking: isSearched, isComplete: !isSearched };
}

/** The site's posts and pages that match a text. They come page by page, as they are asked for. */
export function useSiteLinks(text: string) {
  const registry = useRegistry();
  const [latest, setLatest] = useState(() => begin(text));
  const search = latest.text === text ? latest : begin(text);
  const { page, isAsking, isComplete, links } = search;

  useEffect(() => {
    if (!isAsking) return;
    let isWanted = true;
    async function ask() {
      const { __experimentalFetchLinkSuggestions: find } = registry
        .select(blockEditorStore)
        .getSettings();
      const found = (await find?.(text, { page, type: 'post', perPage })) ?? [];
      // An answer for a text that has changed since is dropped.
      if (!isWanted) return;
      setLatest((former) => ({
        text,
        links: page === 1 ? found : [...former.links, ...found],
        page: page + 1,
        isAsking: false,
        isComplete: found.length < perPage,
      }));
    }
    const timer = setTimeout(ask, pause);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [registry, text, page, isAsking]);

  return {
    links,
    isAsking,
    isComplete,
    askForMore: () => !isComplete && setLatest({ ...search, isAsking: true }),
  };
}
