import type { Attributes, Block } from '@/content';
import type { ActionsOf, BoundSelectors, StoreContext } from '@/platform';
import type { BlockEditorSettings } from '../settings/settings';
import type {
  BlockListSettings,
  EditorMode,
  InitialPosition,
  InsertionPoint,
  SelectionPoint,
} from '../state';
import type { selectors } from '../store';

type ClientIds = readonly string[];
type Blocks = readonly Block[];
/** Client id of a container; absent, null or empty for the top level. */
export type Container = string | null | undefined;

/** What a listener can learn of an insertion; `source` names who asked for it. */
export interface InsertionMeta {
  readonly source?: string;
  readonly [extra: string]: unknown;
}

/** What each action says besides its type. The tables in `reducer/` have what it does. */
interface Contents {
  RESET_BLOCKS: { readonly blocks: Blocks };
  RECEIVE_BLOCKS: { readonly blocks: Blocks };
  INSERT_BLOCKS: {
    readonly blocks: Blocks;
    /** Where the blocks go in the container; at its end when absent. */
    readonly index?: number;
    readonly rootClientId: Container;
    /** When the blocks were inserted, in milliseconds since the epoch. */
    readonly time: number;
    readonly updateSelection: boolean;
    readonly initialPosition: InitialPosition;
    readonly meta?: InsertionMeta;
  };
  REPLACE_BLOCKS: {
    readonly clientIds: ClientIds;
    readonly blocks: Blocks;
    readonly time: number;
    /** Which of the new blocks is selected; the last one when absent. */
    readonly indexToSelect?: number;
    readonly initialPosition?: InitialPosition;
    readonly meta?: InsertionMeta;
  };
  REPLACE_INNER_BLOCKS: {
    readonly rootClientId: Container;
    readonly blocks: Blocks;
    readonly updateSelection: boolean;
    readonly initialPosition: InitialPosition;
    readonly time: number;
  };
  MOVE_BLOCKS_TO_POSITION: {
    readonly clientIds: ClientIds;
    readonly fromRootClientId: Container;
    readonly toRootClientId: Container;
    readonly index?: number;
  };
  MOVE_BLOCKS_UP: { readonly clientIds: ClientIds; readonly rootClientId: Container };
  MOVE_BLOCKS_DOWN: { readonly clientIds: ClientIds; readonly rootClientId: Container };
  REMOVE_BLOCKS: { readonly clientIds: ClientIds };
  MERGE_BLOCKS: { readonly blocks: readonly [first: string, second: string] };
  UPDATE_BLOCK: { readonly clientId: string; readonly updates: Partial<Block> };
  UPDATE_BLOCK_ATTRIBUTES: {
    readonly clientIds: ClientIds;
    readonly attributes: Attributes;
    /** Whether the attributes are a record for each client id. */
    readonly uniqueByBlock: boolean;
  };
  SAVE_REUSABLE_BLOCK_SUCCESS: {
    readonly id: number | string;
    readonly updatedId: number | string;
  };
  SET_HAS_CONTROLLED_INNER_BLOCKS: {
    readonly clientId: string;
    readonly hasControlledInnerBlocks: boolean;
  };

  MARK_LAST_CHANGE_AS_PERSISTENT: object;
  MARK_NEXT_CHANGE_AS_NOT_PERSISTENT: object;
  MARK_AUTOMATIC_CHANGE: object;
  MARK_AUTOMATIC_CHANGE_FINAL: object;
  START_UNASKED_CHANGE: object;
  STOP_UNASKED_CHANGE: object;
  START_CONTINUING_STEP: object;
  STOP_CONTINUING_STEP: object;

  SELECT_BLOCK: { readonly clientId: string; readonly initialPosition?: InitialPosition };
  MULTI_SELECT: {
    readonly start: string;
    readonly end: string;
    readonly initialPosition?: InitialPosition;
  };
  /** Both ends of the selection, or one block and a range in one of its texts. */
  SELECTION_CHANGE: {
    readonly start?: SelectionPoint;
    readonly end?: SelectionPoint;
    readonly clientId?: string;
    readonly attributeKey?: string;
    readonly startOffset?: number;
    readonly endOffset?: number;
  };
  RESET_SELECTION: {
    readonly selectionStart: SelectionPoint;
    readonly selectionEnd: SelectionPoint;
    readonly initialPosition?: InitialPosition;
  };
  CLEAR_SELECTED_BLOCK: object;
  START_MULTI_SELECT: object;
  STOP_MULTI_SELECT: object;
  TOGGLE_SELECTION: { readonly isSelectionEnabled: boolean };
  START_TYPING: object;
  STOP_TYPING: object;
  START_DRAGGING_BLOCKS: { readonly clientIds: ClientIds };
  STOP_DRAGGING_BLOCKS: object;
  SHOW_INSERTION_POINT: InsertionPoint;
  HIDE_INSERTION_POINT: object;

  UPDATE_SETTINGS: { readonly settings: BlockEditorSettings };
  /** The rules of a container. Without settings they are forgotten. */
  UPDATE_BLOCK_LIST_SETTINGS: {
    readonly clientId: string;
    readonly settings?: BlockListSettings;
  };
  SET_TEMPLATE_VALIDITY: { readonly isValid: boolean };
  SYNCHRONIZE_TEMPLATE: object;
  SET_EDITOR_MODE: { readonly mode: EditorMode };
  SET_BLOCK_MOVING_MODE: { readonly hasBlockMovingClientId: string | null };
  SET_TEMPORARILY_EDITING_AS_BLOCKS: { readonly temporarilyEditingAsBlocks: string | null };
  SET_BLOCK_VISIBILITY: { readonly updates: Readonly<Record<string, boolean>> };
  TOGGLE_BLOCK_MODE: { readonly clientId: string };
  TOGGLE_BLOCK_HIGHLIGHT: { readonly clientId: string; readonly isHighlighted: boolean };
  HIDE_BLOCK_INTERFACE: object;
  SHOW_BLOCK_INTERFACE: object;
  DO_NOTHING: object;
}

export type ActionType = keyof Contents;
export type DocumentAction = ActionsOf<Contents>;
/** The action of a type; for several types, any of theirs. */
export type ActionOf<Type extends ActionType> = Extract<DocumentAction, { readonly type: Type }>;

/** Makes an action. */
export const record = <Type extends ActionType>(type: Type, contents: Contents[Type]) =>
  ({ type, ...contents }) as ActionOf<Type>;

/** An action that says nothing but its type. */
export const plain =
  <Type extends ActionType>(type: object extends Contents[Type] ? Type : never) =>
  () =>
    record(type, {} as Contents[Type]);

export type Select = BoundSelectors<typeof selectors>;

/** An action in several steps. Each call of `select` reads the state of that moment. */
export type Procedure<Result = void> = (
  context: StoreContext<typeof selectors, DocumentAction>,
) => Result;

/** Whether a container takes all of the blocks. */
export const accepts = (select: Select, blocks: Blocks, rootClientId: Container): boolean =>
  blocks.every(({ name }) => select.canInsertBlockType(name, rootClientId));
