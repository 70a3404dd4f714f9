import { chunk } from 'es-toolkit';
import { useMemo } from 'react';
import type { MediaRecord } from '@/blocks';
import { coreStore } from '@/entities';
import { type Registry, useSelect } from '@/platform';

/** The longest list of ids to ask for: sites refuse longer ones. */
const longest = 100;

/** Queries for many files, with as many in each as sites accept. */
const getQueries = (ids: readonly number[]) =>
  chunk(ids, longest).map((part) => ({
    include: part.join(),
    per_page: part.length,
    orderby: 'include',
  }));

/** Fetches what the site knows of these files, unless it doesn't answer. */
export const fetchMediaRecords = ({ resolveSelect }: Registry, ids: readonly number[]) =>
  Promise.allSettled(getQueries(ids).map((query) => resolveSelect(coreStore).getMediaItems(query)));

/** The queries for ids that are joined by commas. */
export const readQueries = (ids: string) => getQueries(ids ? ids.split(',').map(Number) : []);

const none: readonly MediaRecord[] = [];

/** What the site knows of the files with these ids, as far as it has answered. */
export function useMediaRecords(ids: string): readonly MediaRecord[] {
  const answers = useSelect(
    (select) =>
      readQueries(ids).map(
        (query): readonly MediaRecord[] => select(coreStore).getMediaItems(query) ?? none,
      ),
    [ids],
  );
  return useMemo(() => answers.flat(), [answers]);
}
