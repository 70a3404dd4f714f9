import type { Attributes, Block } from '@/content';
import { emptyList } from './lists';
import { PREFERENCES_DEFAULTS, SETTINGS_DEFAULTS } from './settings/defaults';
import type { BlockEditorSettings } from './settings/settings';
import { createDocument, type Document } from './tree/document';

/** One end of the selection. Empty when nothing is selected. */
export interface SelectionPoint {
  readonly clientId?: string;
  /** The attribute whose rich text holds the caret; absent when the whole block is selected. */
  readonly attributeKey?: string;
  readonly offset?: number;
}

/** Where the caret goes in a newly selected block: to its start, to its end, or nowhere. */
export type InitialPosition = 0 | -1 | null;

/** The selection as the post's history keeps it. */
export interface BlockSelection {
  readonly selectionStart: SelectionPoint;
  readonly selectionEnd: SelectionPoint;
  readonly initialPosition?: InitialPosition;
}

export interface InsertionPoint {
  /** Container of the place; absent or empty for the top level. */
  readonly rootClientId?: string;
  readonly index: number;
  readonly __unstableWithInserter?: boolean;
  readonly operation?: string;
}

export type TemplateLock = 'all' | 'insert' | 'contentOnly' | false;

/** The rules of a container. Until they are written nothing can be inserted into it. */
export interface BlockListSettings {
  readonly allowedBlocks?: readonly string[] | boolean;
  readonly templateLock?: TemplateLock;
  readonly orientation?: 'horizontal' | 'vertical';
  readonly __experimentalCaptureToolbars?: boolean;
  readonly __experimentalDefaultBlock?: {
    readonly name: string;
    readonly attributes?: Attributes;
    readonly [extra: string]: unknown;
  };
  readonly __experimentalDirectInsert?: boolean | ((container: Block | null) => boolean);
}

export interface InsertUsage {
  /** When the item was last inserted, in milliseconds since the epoch. */
  readonly time: number;
  readonly count: number;
}

/** The document as the state holds it, with what the post's history asks of its last change. */
export interface BlocksState extends Document {
  /** Whether the last change is an undo step of its own. */
  readonly isPersistentChange: boolean;
  /**
   * How many changes were undo steps so far. A batch wakes its listeners once, at the end, when the
   * last change may be none though an earlier one was.
   */
  readonly persistentChanges: number;
  /** How many changes there were, not counting those that views made unasked. */
  readonly edits: number;
  /** Whether the last change is none of the post's content. */
  readonly isIgnoredChange: boolean;
  /**
   * A key for the blocks and attributes that were last set; absent after any other change. Setting
   * the same again continues the undo step.
   */
  readonly lastUpdate?: string;
}

export type EditorMode = 'edit' | 'navigation' | 'zoom-out';
type ById<Value> = Readonly<Record<string, Value>>;

export interface State {
  readonly blocks: BlocksState;
  readonly selection: {
    readonly selectionStart: SelectionPoint;
    readonly selectionEnd: SelectionPoint;
  };
  readonly initialPosition: InitialPosition;
  readonly isMultiSelecting: boolean;
  readonly isSelectionEnabled: boolean;
  readonly isTyping: boolean;
  readonly draggedBlocks: readonly string[];
  readonly blocksMode: ById<'visual' | 'html'>;
  readonly insertionPoint: InsertionPoint | null;
  readonly template: { readonly isValid: boolean };
  readonly settings: BlockEditorSettings;
  readonly preferences: { readonly insertUsage: ById<InsertUsage> };
  readonly blockListSettings: ById<BlockListSettings>;
  readonly lastBlockInserted: {
    readonly clientIds?: readonly string[];
    readonly source?: string;
  };
  readonly editorMode: EditorMode;
  /** Set when the editor itself made the last change, which a backspace takes back. */
  readonly automaticChangeStatus?: 'pending' | 'final';
  readonly hasBlockMovingClientId: string | null;
  readonly highlightedBlock: string | null;
  readonly temporarilyEditingAsBlocks: string | null;
  readonly blockVisibility: ById<boolean>;
  /** What the last change set, by client id; null when it was something else than attributes. */
  readonly lastBlockAttributesChange: ById<Attributes> | null;
  readonly isBlockInterfaceHidden: boolean;
  /** Above 0 while a view changes something that nobody asked for. */
  readonly unaskedDepth: number;
  /** Above 0 while changes belong to the last undo step. */
  readonly continuingDepth: number;
  /**
   * Whether a plug-in has said that the next action, if it changes the document, belongs to the
   * last undo step.
   */
  readonly isNextChangeNotPersistent: boolean;
}

/** The parts of the state that belong to the work on one post, as they are before any work. */
export const initialSession = {
  selection: { selectionStart: {}, selectionEnd: {} },
  initialPosition: null,
  isMultiSelecting: false,
  isSelectionEnabled: true,
  isTyping: false,
  draggedBlocks: emptyList,
  blocksMode: {},
  insertionPoint: null,
  blockListSettings: {},
  lastBlockInserted: {},
  editorMode: 'edit',
  automaticChangeStatus: undefined,
  hasBlockMovingClientId: null,
  highlightedBlock: null,
  temporarilyEditingAsBlocks: null,
  blockVisibility: {},
  lastBlockAttributesChange: null,
} as const satisfies Partial<State>;

export const createInitialState = (): State => ({
  ...initialSession,
  blocks: {
    ...createDocument(),
    isPersistentChange: true,
    persistentChanges: 0,
    edits: 0,
    isIgnoredChange: false,
  },
  template: { isValid: true },
  settings: SETTINGS_DEFAULTS,
  preferences: PREFERENCES_DEFAULTS,
  isBlockInterfaceHidden: false,
  unaskedDepth: 0,
  continuingDepth: 0,
  isNextChangeNotPersistent: false,
});
