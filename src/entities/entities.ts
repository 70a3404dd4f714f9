import equal from 'fast-deep-equal';
import type { Action } from '@/platform';
import { type EntityConfig, keyFieldOf, rootEntitiesConfig } from './entity-config';
import { computeContent } from './post-content';
import { emptyQueriedData, type QueriedData, queriedData, removeRecords } from './queried-data';
import { getQueryParts } from './query-parts';
import { type Edits, type EntityRecord, own, type Table } from './record';

interface Progress {
  readonly pending: boolean;
  /** Why the last save or delete failed. */
  readonly error?: unknown;
  readonly isAutosave?: boolean;
}

/** One entity's records, each table by record key. */
export interface EntitySlice {
  readonly queriedData: QueriedData;
  readonly edits: Table<Edits>;
  readonly saving: Table<Progress>;
  readonly deleting: Table<Progress>;
}

export interface Entities {
  readonly config: readonly EntityConfig[];
  /** By kind, then by name, in the order of the configuration. */
  readonly records: Table<Table<EntitySlice>>;
}

const emptySlice: EntitySlice = {
  queriedData: emptyQueriedData,
  edits: {},
  saving: {},
  deleting: {},
};

function withoutEntry<Value>(table: Table<Value>, key: string): Table<Value> {
  const { [key]: _, ...rest } = table;
  return rest;
}

function editRecord({ edits, saving }: EntitySlice, action: Action, config: EntityConfig) {
  const key = String(action.recordId);
  const former = own(edits, key) ?? {};
  const edited: Record<string, unknown> = { ...former, ...action.edits };
  // Typing changes the blocks alone, and so may an undo: the content is computed when it is read.
  // A save has made a text of it, which doesn't know of later changes.
  const hasChanged = former.blocks && edited.blocks && edited.blocks !== former.blocks;
  const isSaved = own(saving, key) && config.rawAttributes?.includes('content');
  if (hasChanged && isSaved && !('content' in action.edits)) edited.content = computeContent;
  for (const field of Object.keys(edited)) if (edited[field] === undefined) delete edited[field];
  return { ...edits, [key]: edited };
}

/** An edit is done with when the site holds its value, or has been sent it by a save. */
function dropReceived(edits: Table<Edits>, action: Action, config: EntityConfig): Table<Edits> {
  if (getQueryParts(action.query ?? {}).context !== 'default') return edits;
  let kept = edits;
  for (const record of action.items as readonly EntityRecord[]) {
    const key = String(record[keyFieldOf(config)]);
    const recordEdits = own(edits, key);
    if (!recordEdits) continue;
    const isOpen = ([field, value]: [string, unknown]) => {
      // A tree of blocks is never compared: it is never stored on the site either.
      if (config.transientEdits?.[field]) return value !== record[field];
      const sent = action.persistedEdits;
      return (
        !equal(value, record[field]?.raw ?? record[field]) && !(sent && equal(value, sent[field]))
      );
    };
    const entries = Object.entries(recordEdits);
    const open = entries.filter(isOpen);
    if (open.length === entries.length && open.length > 0) continue;
    kept = open.length > 0 ? { ...kept, [key]: Object.fromEntries(open) } : withoutEntry(kept, key);
  }
  return kept;
}

const progress = (table: Table<Progress>, { recordId }: Action, entry: Progress) => ({
  ...table,
  [String(recordId)]: entry,
});

function entitySlice(slice: EntitySlice, action: Action, config: EntityConfig): EntitySlice {
  const { error, isAutosave } = action;
  switch (action.type) {
    case 'RECEIVE_ITEMS':
      return {
        ...slice,
        queriedData: queriedData(slice.queriedData, action, keyFieldOf(config)),
        edits: dropReceived(slice.edits, action, config),
      };
    case 'REMOVE_ITEMS':
      return { ...slice, queriedData: queriedData(slice.queriedData, action) };
    case 'EDIT_ENTITY_RECORD':
      return { ...slice, edits: editRecord(slice, action, config) };
    case 'SAVE_ENTITY_RECORD_START':
    case 'SAVE_ENTITY_RECORD_FINISH': {
      const pending = action.type === 'SAVE_ENTITY_RECORD_START';
      return { ...slice, saving: progress(slice.saving, action, { pending, error, isAutosave }) };
    }
    case 'DELETE_ENTITY_RECORD_START':
    case 'DELETE_ENTITY_RECORD_FINISH': {
      const pending = action.type === 'DELETE_ENTITY_RECORD_START';
      return { ...slice, deleting: progress(slice.deleting, action, { pending, error }) };
    }
    case 'START_EDITING_SESSION':
      return { ...slice, queriedData: removeRecords(slice.queriedData, [action.recordId]) };
    default:
      return slice;
  }
}

/** Rows are looked up by kind and name: one that is known already would never be found. */
export function entitiesConfig(
  config: readonly EntityConfig[] = rootEntitiesConfig,
  action: Action,
): readonly EntityConfig[] {
  if (action.type !== 'ADD_ENTITIES') return config;
  const isKnown = ({ kind, name }: EntityConfig) =>
    config.some((row) => row.kind === kind && row.name === name);
  const added = action.entities.filter((row: EntityConfig) => !isKnown(row));
  return added.length > 0 ? [...config, ...added] : config;
}

function slicesFor(config: readonly EntityConfig[], records: Entities['records']) {
  const slices: Record<string, Record<string, EntitySlice>> = {};
  for (const { kind, name } of config) {
    slices[kind] ??= {};
    slices[kind][name] = records[kind]?.[name] ?? emptySlice;
  }
  return slices;
}

/** Neither edits nor what became of their saves belong to the next session. */
const withoutEdits = (records: Entities['records']): Entities['records'] =>
  Object.fromEntries(
    Object.entries(records).map(([kind, slices]) => [
      kind,
      Object.fromEntries(
        Object.entries(slices).map(([name, slice]) => [name, { ...slice, edits: {}, saving: {} }]),
      ),
    ]),
  );

export function entities(state: Entities | undefined, action: Action): Entities {
  const config = entitiesConfig(state?.config, action);
  let records = state?.records ?? {};
  if (config !== state?.config) records = slicesFor(config, records);
  if (action.type === 'START_EDITING_SESSION') records = withoutEdits(records);
  const { kind, name } = action;
  const slice = own(own(records, kind), name);
  const row =
    slice && config.find((candidate) => candidate.kind === kind && candidate.name === name);
  if (row) {
    const changed = entitySlice(slice, action, row);
    if (changed !== slice) records = { ...records, [kind]: { ...records[kind], [name]: changed } };
  }
  return state && config === state.config && records === state.records
    ? state
    : { config, records };
}
