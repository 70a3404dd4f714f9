import equal from 'fast-deep-equal';
import type { ActionOf, EntityAction } from './action';
import { computeContent, type EntityConfig, keyFieldOf, rootEntitiesConfig } from './entity-config';
import { emptyQueriedData, getQueryParts, type QueriedData, queriedData } from './queried-data';
import { type Edits, own, type RecordRef, type Table } from './record';

interface Progress {
  readonly pending: boolean;
  /** Why the last save or delete failed. */
  readonly error?: unknown;
  readonly isAutosave?: boolean;
}

/** What is known of one entity's records, each table by record key. */
export interface EntitySlice {
  readonly queriedData: QueriedData;
  readonly edits: Table<Edits>;
  readonly saving: Table<Progress>;
  readonly deleting: Table<Progress>;
}

export interface Entities {
  readonly config: readonly EntityConfig[];
  /** The records by kind, then by name, in the order of the configuration. */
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

function editRecord(
  { edits, saving }: EntitySlice,
  action: ActionOf<'EDIT_ENTITY_RECORD'>,
  config: EntityConfig,
) {
  const key = String(action.recordId);
  const former = own(edits, key) ?? {};
  const edited: Record<string, unknown> = { ...former, ...action.edits };
  // A save has replaced the content by a text. When typing or an undo changes the blocks alone after
  // that, the content has to be computed from them again.
  const hasChanged = former.blocks && edited.blocks && edited.blocks !== former.blocks;
  const isSaved = own(saving, key) && config.rawAttributes?.includes('content');
  if (hasChanged && isSaved && !('content' in action.edits)) edited.content = computeContent;
  for (const field of Object.keys(edited)) if (edited[field] === undefined) delete edited[field];
  return { ...edits, [key]: edited };
}

/** Drops edits that are done with: the site holds their value, or has been sent it by a save. */
function dropReceived(
  edits: Table<Edits>,
  action: ActionOf<'RECEIVE_ITEMS'>,
  config: EntityConfig,
): Table<Edits> {
  if (getQueryParts(action.query ?? {}).context !== 'default') return edits;
  let kept = edits;
  for (const record of action.items) {
    const key = String(record[keyFieldOf(config)]);
    const recordEdits = own(edits, key);
    if (!recordEdits) continue;
    const isOpen = ([field, value]: [string, unknown]) => {
      // A tree of blocks isn't compared, since the site never stores one.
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

const progress = (table: Table<Progress>, { recordId }: RecordRef, entry: Progress) => ({
  ...table,
  [String(recordId)]: entry,
});

function entitySlice(slice: EntitySlice, action: EntityAction, config: EntityConfig): EntitySlice {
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
    case 'SAVE_ENTITY_RECORD_START': {
      const { isAutosave } = action;
      return { ...slice, saving: progress(slice.saving, action, { pending: true, isAutosave }) };
    }
    case 'SAVE_ENTITY_RECORD_FINISH': {
      const { error, isAutosave } = action;
      const entry = { pending: false, error, isAutosave };
      return { ...slice, saving: progress(slice.saving, action, entry) };
    }
    case 'DELETE_ENTITY_RECORD_START':
      return { ...slice, deleting: progress(slice.deleting, action, { pending: true }) };
    case 'DELETE_ENTITY_RECORD_FINISH': {
      const { error } = action;
      return { ...slice, deleting: progress(slice.deleting, action, { pending: false, error }) };
    }
    default:
      return slice;
  }
}

/**
 * The entities by kind and name. One that is known already keeps its configuration; those that a site
 * has listed go with its post.
 */
function entitiesConfig(
  config: readonly EntityConfig[] = rootEntitiesConfig,
  action: EntityAction,
): readonly EntityConfig[] {
  if (action.type === 'START_EDITING_SESSION') return config.filter((row) => !row.isOfSite);
  if (action.type !== 'ADD_ENTITIES') return config;
  const isKnown = ({ kind, name }: EntityConfig) =>
    config.some((row) => row.kind === kind && row.name === name);
  const added = action.entities.filter((row) => !isKnown(row));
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

export function entities(state: Entities | undefined, action: EntityAction): Entities {
  const config = entitiesConfig(state?.config, action);
  let records = state?.records ?? {};
  if (action.type === 'START_EDITING_SESSION') records = slicesFor(config, {});
  else if (config !== state?.config) records = slicesFor(config, records);
  // Most actions are about one entity.
  if ('kind' in action) {
    const { kind, name } = action;
    const slice = own(own(records, kind), name);
    const row = slice && config.find((other) => other.kind === kind && other.name === name);
    const changed = row ? entitySlice(slice, action, row) : slice;
    if (changed && changed !== slice)
      records = { ...records, [kind]: { ...records[kind], [name]: changed } };
  }
  return state && config === state.config && records === state.records
    ? state
    : { config, records };
}
