import type { ActionsOf, StoreContext } from '@/platform';
import type { EmbedPreview } from './embed-preview';
import type { EntityConfig } from './entity-config';
import type { Query } from './queried-data';
import type { Edits, EntityRecord, RecordKey, RecordRef } from './record';
import type { PrivateSelectors, Selectors } from './store';
import type { UndoInformation } from './undo-history';

export const STORE_NAME = 'core';

interface EntityName {
  readonly kind: string;
  readonly name: string;
}

/** What each action says besides its type. */
interface Contents {
  ADD_ENTITIES: { readonly entities: readonly EntityConfig[] };
  RECEIVE_ITEMS: EntityName & {
    readonly items: readonly EntityRecord[];
    /** The query whose result the records are. */
    readonly query?: Query;
    /** What a save has sent: these edits are done with. */
    readonly persistedEdits?: Edits;
    /** Whether the entity's lists are to be fetched again. */
    readonly invalidateCache: boolean;
  };
  REMOVE_ITEMS: EntityName & {
    readonly itemIds: readonly RecordKey[];
    readonly invalidateCache: boolean;
  };

  EDIT_ENTITY_RECORD: RecordRef & {
    readonly edits: Edits;
    readonly transientEdits?: EntityConfig['transientEdits'];
    readonly meta: {
      readonly isUndo?: true;
      readonly isRedo?: true;
      /** What the history has to know of the edit; false keeps the edit out of it. */
      readonly undo?: UndoInformation | false;
    };
  };
  CREATE_UNDO_LEVEL: object;
  START_EDITING_SESSION: object;
  SAVE_ENTITY_RECORD_START: RecordRef & { readonly isAutosave: boolean };
  SAVE_ENTITY_RECORD_FINISH: RecordRef & { readonly isAutosave: boolean; readonly error?: unknown };
  DELETE_ENTITY_RECORD_START: RecordRef;
  DELETE_ENTITY_RECORD_FINISH: RecordRef & { readonly error?: unknown };

  RECEIVE_USER_QUERY: { readonly queryID: string; readonly users: readonly EntityRecord[] };
  RECEIVE_CURRENT_USER: { readonly currentUser: EntityRecord };
  RECEIVE_CURRENT_THEME: { readonly currentTheme?: EntityRecord };
  RECEIVE_CURRENT_GLOBAL_STYLES_ID: { readonly id: RecordKey };
  RECEIVE_THEME_GLOBAL_STYLES: {
    readonly stylesheet: string;
    readonly globalStyles: EntityRecord;
  };
  RECEIVE_THEME_GLOBAL_STYLE_VARIATIONS: {
    readonly stylesheet: string;
    readonly variations: readonly EntityRecord[];
  };
  RECEIVE_THEME_GLOBAL_STYLE_REVISIONS: {
    readonly currentId: RecordKey;
    readonly revisions: readonly EntityRecord[];
  };
  RECEIVE_TERMS: { readonly taxonomy: string; readonly terms: readonly EntityRecord[] };
  RECEIVE_TAXONOMIES: { readonly taxonomies: readonly EntityRecord[] };
  RECEIVE_BLOCK_PATTERNS: { readonly patterns: readonly EntityRecord[] };
  RECEIVE_BLOCK_PATTERN_CATEGORIES: { readonly categories: readonly EntityRecord[] };
  RECEIVE_EMBED_PREVIEW: { readonly url: string; readonly preview: EmbedPreview | false };
  RECEIVE_USER_PERMISSION: { readonly key: string; readonly isAllowed: boolean };
  RECEIVE_AUTOSAVES: { readonly postId: RecordKey; readonly autosaves: readonly EntityRecord[] };
  RECEIVE_NAVIGATION_FALLBACK_ID: { readonly fallbackId: RecordKey };

  /**
   * Counts the resolver of a selector as running for these lists of arguments, so that it doesn't
   * start for them.
   */
  START_RESOLUTIONS: { readonly selectorName: string; readonly args: readonly unknown[][] };
  FINISH_RESOLUTIONS: { readonly selectorName: string; readonly args: readonly unknown[][] };
  DO_NOTHING: object;
}

export type EntityAction = ActionsOf<Contents>;
export type ActionOf<Type extends keyof Contents> = Extract<EntityAction, { readonly type: Type }>;

/** What the store's actions and resolvers work with. */
export type Context = StoreContext<Selectors & PrivateSelectors, EntityAction>;

/** Whether an action asks for an entity's lists to be fetched again. */
export const isInvalidated = (action: EntityAction, kind: string, name: string): boolean =>
  (action.type === 'RECEIVE_ITEMS' || action.type === 'REMOVE_ITEMS') &&
  action.invalidateCache &&
  action.kind === kind &&
  action.name === name;
