import { createSelector, deprecated } from '@/platform';
import type { EntitySlice } from './entities';
import { type EntityConfig, keyFieldOf } from './entity-config';
import { getQueriedItems, getQueryParts, type Query } from './queried-data';
import { type Edits, type EntityRecord, own, pickFields, type RecordKey } from './record';
import type { State } from './state';
import { getRedoChanges, getUndoChanges, type UndoLevel } from './undo-history';

export const getEntitiesConfig = createSelector(
  (state: State, kind: string): readonly EntityConfig[] =>
    state.entities.config.filter((config) => config.kind === kind),
  (state) => [state.entities.config],
);

export const getEntityConfig = (
  state: State,
  kind: string,
  name: string,
): EntityConfig | undefined =>
  state.entities.config.find((config) => config.kind === kind && config.name === name);

export function getEntitiesByKind(state: State, kind: string) {
  deprecated("qz.data.select( 'core' ).getEntitiesByKind()", {
    since: '6.0',
    alternative: "qz.data.select( 'core' ).getEntitiesConfig()",
  });
  return getEntitiesConfig(state, kind);
}

export function getEntity(state: State, kind: string, name: string) {
  deprecated("qz.data.select( 'core' ).getEntity()", {
    since: '6.0',
    alternative: "qz.data.select( 'core' ).getEntityConfig()",
  });
  return getEntityConfig(state, kind, name);
}

const sliceOf = (state: State, kind: string, name: string): EntitySlice | undefined =>
  own(own(state.entities.records, kind), name);

const pick = createSelector(pickFields, (record) => [record]);

/**
 * A record as the site has it. Without a query it counts only if it was received with all of its
 * fields.
 */
export function getEntityRecord(
  state: State,
  kind: string,
  name: string,
  key?: RecordKey,
  query?: Query,
): EntityRecord | undefined {
  const data = sliceOf(state, kind, name)?.queriedData;
  if (!data) return undefined;
  if (!query)
    return own(data.itemIsComplete.default, key) ? own(data.items.default, key) : undefined;
  const { context, fields } = getQueryParts(query);
  const record = own(data.items[context], key);
  const hasFields = query._fields !== undefined && query._fields !== null && query._fields !== '';
  return record && fields && hasFields ? pick(record, fields) : record;
}

export const __experimentalGetEntityRecordNoResolver = (
  state: State,
  kind: string,
  name: string,
  key?: RecordKey,
) => getEntityRecord(state, kind, name, key);

/** Nothing where the site gives the rendered text alone: that can't be edited. */
function readRawText(value: any): string | undefined {
  const text = value?.raw ?? value;
  return typeof text === 'string' ? text : undefined;
}

const unwrap = createSelector(
  (record: EntityRecord, { rawAttributes = [], transientEdits = {} }: EntityConfig): EntityRecord =>
    Object.fromEntries(
      Object.entries(record)
        // The editor's own. A site's plug-ins may add something else of the same name.
        .filter(([field]) => !(field in transientEdits))
        .map(([field, value]) => [
          field,
          rawAttributes.includes(field) ? readRawText(value) : value,
        ]),
    ),
  (record) => [record],
);

/** The stored record with the raw text of fields that also have a rendered one. */
export function getRawEntityRecord(
  state: State,
  kind: string,
  name: string,
  key?: RecordKey,
): EntityRecord | undefined {
  const record = getEntityRecord(state, kind, name, key);
  const config = getEntityConfig(state, kind, name);
  return record && config?.rawAttributes ? unwrap(record, config) : record;
}

export const getEntityRecordEdits = (
  state: State,
  kind: string,
  name: string,
  key?: RecordKey,
): Edits | undefined => own(sliceOf(state, kind, name)?.edits, key);

const nothing: EntityRecord = {};

const layOver = createSelector(
  (edits: Edits, record: EntityRecord | undefined): EntityRecord => ({ ...record, ...edits }),
  (edits, record) => [edits, record],
);

export function getEditedEntityRecord(
  state: State,
  kind: string,
  name: string,
  key?: RecordKey,
): EntityRecord {
  const record = getRawEntityRecord(state, kind, name, key);
  const edits = getEntityRecordEdits(state, kind, name, key);
  return edits ? layOver(edits, record) : (record ?? nothing);
}

const withoutFields = createSelector(
  (edits: Edits, fields: object): Edits =>
    Object.fromEntries(Object.entries(edits).filter(([field]) => !(field in fields))),
  (edits) => [edits],
);

export function getEntityRecordNonTransientEdits(
  state: State,
  kind: string,
  name: string,
  key?: RecordKey,
): Edits {
  const edits = getEntityRecordEdits(state, kind, name, key) ?? nothing;
  const transientEdits = getEntityConfig(state, kind, name)?.transientEdits;
  return transientEdits ? withoutFields(edits, transientEdits) : edits;
}

const savingOf = (state: State, kind: string, name: string, key?: RecordKey) =>
  own(sliceOf(state, kind, name)?.saving, key);
const deletingOf = (state: State, kind: string, name: string, key?: RecordKey) =>
  own(sliceOf(state, kind, name)?.deleting, key);

export const isSavingEntityRecord = (...record: Parameters<typeof savingOf>): boolean =>
  savingOf(...record)?.pending ?? false;

export function isAutosavingEntityRecord(...record: Parameters<typeof savingOf>): boolean {
  const saving = savingOf(...record);
  return Boolean(saving?.pending && saving.isAutosave);
}

export const isDeletingEntityRecord = (...record: Parameters<typeof deletingOf>): boolean =>
  deletingOf(...record)?.pending ?? false;

export const getLastEntitySaveError = (...record: Parameters<typeof savingOf>): unknown =>
  savingOf(...record)?.error;

export const getLastEntityDeleteError = (...record: Parameters<typeof deletingOf>): unknown =>
  deletingOf(...record)?.error;

export const hasEditsForEntityRecord = (...record: Parameters<typeof savingOf>): boolean =>
  isSavingEntityRecord(...record) ||
  Object.keys(getEntityRecordNonTransientEdits(...record)).length > 0;

export function getEntityRecords(
  state: State,
  kind: string,
  name: string,
  query?: Query,
): readonly EntityRecord[] | null {
  const data = sliceOf(state, kind, name)?.queriedData;
  return data ? getQueriedItems(data, query) : null;
}

export const hasEntityRecords = (state: State, kind: string, name: string, query?: Query) =>
  getEntityRecords(state, kind, name, query) !== null;

interface ListedRecord {
  readonly key: RecordKey;
  readonly title: string;
  readonly name: string;
  readonly kind: string;
}

/** All records in one of an entity's tables that pass a test. */
const listRecords = (
  table: 'edits' | 'saving',
  test: (state: State, kind: string, name: string, key: string) => boolean,
) =>
  createSelector(
    (state: State): readonly ListedRecord[] =>
      Object.entries(state.entities.records).flatMap(([kind, slices]) =>
        Object.entries(slices).flatMap(([name, slice]) => {
          const config = getEntityConfig(state, kind, name)!;
          return Object.keys(slice[table])
            .filter((key) => test(state, kind, name, key))
            .map((recordKey) => {
              const record = getEditedEntityRecord(state, kind, name, recordKey);
              const title = config.getTitle?.(record) || '';
              return { key: record[keyFieldOf(config)], title, name, kind };
            });
        }),
      ),
    (state) => [state.entities.records],
  );

export const __experimentalGetDirtyEntityRecords = listRecords(
  'edits',
  (...record) => getEntityRecord(...record) !== undefined && hasEditsForEntityRecord(...record),
);

export const __experimentalGetEntitiesBeingSaved = listRecords('saving', isSavingEntityRecord);

export const hasUndo = ({ undo }: State): boolean => undo.position > 0;
export const hasRedo = ({ undo }: State): boolean => undo.position < undo.steps.length;

/** What an undo or a redo would set in the first record of its step. */
export const getUndoEdit = ({ undo }: State): UndoLevel | undefined => getUndoChanges(undo)[0];
export const getRedoEdit = ({ undo }: State): UndoLevel | undefined => getRedoChanges(undo)[0];

/** How many steps have been undone since the last edit; another number after each undo and redo. */
export const getUndoneCount = ({ undo }: State): number => undo.steps.length - undo.position;

/**
 * An empty list that is another object after every edit, undo and redo, and the same one in
 * between.
 */
export const getReferenceByDistinctEdits = createSelector(
  (_state: State): readonly never[] => [],
  ({ undo }) => [undo.steps, undo.position],
);
