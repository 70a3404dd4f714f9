import { isUnmodifiedDefaultBlock } from '@/content';
import { blockEditorStore } from '@/document';
import type { Registry } from '@/platform';

/** Whose inserter it is. */
export interface InserterOwner {
  /** Absent for the top level. */
  readonly rootClientId?: string;
  /** New blocks go before this one. */
  readonly clientId?: string;
  /** Stands in a container and inserts there, whatever is selected. */
  readonly isAppender?: boolean;
}

export interface InsertionPlace {
  readonly rootClientId?: string;
  readonly index: number;
  /** The empty text whose place a new block takes. */
  readonly replaced?: string;
}

export type InsertionOption = 'start' | 'before' | 'replace' | 'after' | 'end';

export interface InsertionPlaces {
  /** For a plain tap. */
  readonly usual: InsertionPlace;
  /** For the list that a long press opens, in its order. */
  readonly options: Partial<Readonly<Record<InsertionOption, InsertionPlace>>>;
}

/** Where new blocks can go from here, as the post stands now. */
export function findInsertionPlaces(registry: Registry, owner: InserterOwner): InsertionPlaces {
  const { getBlockSelectionEnd, getBlock, getBlockRootClientId, getBlockIndex, ...rest } =
    registry.select(blockEditorStore);
  const { getBlockCount, canRemoveBlock, getSettings } = rest;
  const selected = owner.isAppender ? null : getBlock(getBlockSelectionEnd());
  const rootClientId =
    (selected ? getBlockRootClientId(selected.clientId) : owner.rootClientId) || undefined;
  const at = (index: number, replaced?: string): InsertionPlace => ({
    rootClientId,
    index,
    replaced,
  });
  const start = at(0);
  const end = at(getBlockCount(rootClientId));

  const own = selected && getBlockIndex(selected.clientId);
  const replace =
    selected && isUnmodifiedDefaultBlock(selected) && canRemoveBlock(selected.clientId)
      ? at(own!, selected.clientId)
      : undefined;
  const options: InsertionPlaces['options'] =
    own === null
      ? { start, end }
      : { start, before: at(own), ...(replace && { replace }), after: at(own + 1), end };

  if (getSettings().__experimentalShouldInsertAtTheTop) return { usual: at(0), options };
  if (owner.clientId) return { usual: at(getBlockIndex(owner.clientId)), options };
  return { usual: replace ?? options.after ?? end, options };
}
