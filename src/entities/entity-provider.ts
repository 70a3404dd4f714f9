import {
  type Context,
  createContext,
  createElement,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
} from 'react';
import { type Block, parse } from '@/content';
import { useDispatch, useRegistry, useSelect } from '@/platform';
import { computeContent } from './entity-config';
import type { RecordKey } from './record';
import { coreStore } from './store';

type EntityContext = Context<RecordKey>;

const contexts: Readonly<Record<string, Map<string, EntityContext>>> = {
  root: new Map(),
  postType: new Map(),
  taxonomy: new Map(),
};

function contextOf(kind: string, name: string): EntityContext {
  if (!Object.hasOwn(contexts, kind)) throw new Error(`Missing entity config for kind: ${kind}.`);
  let context = contexts[kind].get(name);
  if (!context) {
    context = createContext<RecordKey>(undefined);
    contexts[kind].set(name, context);
  }
  return context;
}

export interface EntityProviderProps {
  readonly kind: string;
  /** Name of the entity, such as "post". */
  readonly type: string;
  readonly id: RecordKey;
  readonly children?: ReactNode;
}

/** Tells the views below which record of an entity they work on. */
export const EntityProvider = ({ kind, type, id, children }: EntityProviderProps) =>
  createElement(contextOf(kind, type), { value: id }, children);

export const useEntityId = (kind: string, name: string): RecordKey =>
  useContext(contextOf(kind, name));

/** One field of a record: its edited value, a way to edit it, and its stored form. */
export function useEntityProp<Value = any>(
  kind: string,
  name: string,
  prop: string,
  id?: RecordKey,
): readonly [Value | undefined, (value: Value) => void, any] {
  const providerId = useEntityId(kind, name);
  const key = id ?? providerId;
  const [value, fullValue] = useSelect(
    (select) => {
      const { getEntityRecord, getEditedEntityRecord } = select(coreStore);
      const record = getEntityRecord(kind, name, key);
      const edited = getEditedEntityRecord(kind, name, key);
      return record && edited ? [edited[prop], record[prop]] : [];
    },
    [kind, name, key, prop],
  );
  const { editEntityRecord } = useDispatch(coreStore);
  const setValue = useCallback(
    (newValue: Value) => editEntityRecord(kind, name, key, { [prop]: newValue }),
    [editEntityRecord, kind, name, key, prop],
  );
  return [value, setValue, fullValue];
}

type Blocks = readonly Block[];

/** Takes changed blocks, with the block editor's selection at the time of the change. */
type OnBlocks = (blocks: Blocks, options: { readonly selection?: unknown }) => void;

const noBlocks: Blocks = [];

/**
 * Binds a record's blocks to a block editor. `onInput` takes changes that belong to a run of
 * typing, `onChange` those that make an undo level.
 */
export function useEntityBlockEditor(
  kind: string,
  name: string,
  { id }: { readonly id?: RecordKey } = {},
): readonly [Blocks, OnBlocks, OnBlocks] {
  const providerId = useEntityId(kind, name);
  const key = id ?? providerId;
  const registry = useRegistry();
  const { blocks, content } = useSelect(
    (select) => {
      const record = select(coreStore).getEditedEntityRecord(kind, name, key);
      return { blocks: record.blocks as Blocks | undefined, content: record.content };
    },
    [kind, name, key],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: other content is to be parsed anew
  useEffect(() => {
    // The record is read again, because another view of it may have parsed it a moment ago.
    const record = registry.select(coreStore).getEditedEntityRecord(kind, name, key);
    if (record.blocks || !record.content || typeof record.content === 'function') return;
    const edits = { blocks: parse(record.content) };
    registry.dispatch(coreStore).editEntityRecord(kind, name, key, edits, { undoIgnore: true });
  }, [registry, kind, name, key, content]);

  const onInput: OnBlocks = useCallback(
    (newBlocks, { selection }) => {
      const edits = { blocks: newBlocks, selection };
      registry.dispatch(coreStore).editEntityRecord(kind, name, key, edits);
    },
    [registry, kind, name, key],
  );

  const onChange: OnBlocks = useCallback(
    (newBlocks, { selection }) => {
      const { editEntityRecord, __unstableCreateUndoLevel } = registry.dispatch(coreStore);
      const current = registry.select(coreStore).getEditedEntityRecord(kind, name, key).blocks;
      if (newBlocks === current) __unstableCreateUndoLevel();
      else
        editEntityRecord(kind, name, key, {
          blocks: newBlocks,
          selection,
          content: computeContent,
        });
    },
    [registry, kind, name, key],
  );

  return [blocks ?? noBlocks, onInput, onChange];
}
