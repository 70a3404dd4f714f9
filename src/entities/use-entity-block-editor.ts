import { useCallback, useEffect } from 'react';
import { type Block, parse } from '@/content';
import { useRegistry, useSelect } from '@/platform';
import { useEntityId } from './entity-provider';
import { computeContent } from './post-content';
import type { RecordKey } from './record';
import { store } from './store';

type Blocks = readonly Block[];

/** Both are called with the block editor's selection at the time of the change. */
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
      const record = select(store).getEditedEntityRecord(kind, name, key);
      return { blocks: record.blocks as Blocks | undefined, content: record.content };
    },
    [kind, name, key],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: other content is to be parsed anew
  useEffect(() => {
    // Read again: another view of the same record may have parsed it a moment ago.
    const record = registry.select(store).getEditedEntityRecord(kind, name, key);
    if (record.blocks || !record.content || typeof record.content === 'function') return;
    const edits = { blocks: parse(record.content) };
    registry.dispatch(store).editEntityRecord(kind, name, key, edits, { undoIgnore: true });
  }, [registry, kind, name, key, content]);

  const onInput: OnBlocks = useCallback(
    (newBlocks, { selection }) => {
      const edits = { blocks: newBlocks, selection };
      registry.dispatch(store).editEntityRecord(kind, name, key, edits);
    },
    [registry, kind, name, key],
  );

  const onChange: OnBlocks = useCallback(
    (newBlocks, { selection }) => {
      const { editEntityRecord, __unstableCreateUndoLevel } = registry.dispatch(store);
      const current = registry.select(store).getEditedEntityRecord(kind, name, key).blocks;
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
