import type { Attributes, Block } from '@/content';
import type { ActionOf, ActionType, DocumentAction } from '../actions/action';
import type { Document } from '../tree/document';
import type { DocumentEdit } from '../tree/document-edit';

/** Moves neighbours by one place: they change places with the block before or after them. */
const moveBy =
  (step: -1 | 1) =>
  (edit: DocumentEdit, { clientIds }: ActionOf<'MOVE_BLOCKS_UP' | 'MOVE_BLOCKS_DOWN'>) => {
    const container = edit.containerOf(clientIds[0]);
    const first = edit.indexOf(clientIds[0]);
    if (container === undefined || first + step < 0) return;
    if (first + step + clientIds.length > edit.orderOf(container).length) return;
    edit.move(clientIds, container, first + step);
  };

type DocumentChanges = {
  readonly [Type in ActionType]?: (
    edit: DocumentEdit,
    action: ActionOf<Type>,
    document: Document,
  ) => void;
};

/** What each action does to the document. An action that isn't here leaves it alone. */
export const documentChanges: DocumentChanges = {
  RESET_BLOCKS(edit, { blocks }) {
    edit.takeOutUnplaced();
    edit.setInnerBlocks('', blocks);
  },

  RECEIVE_BLOCKS(edit, { blocks }) {
    edit.receive(blocks);
  },

  UPDATE_BLOCK_ATTRIBUTES(edit, action) {
    for (const clientId of action.clientIds)
      edit.setAttributes(clientId, valuesFor(action, clientId));
  },

  UPDATE_BLOCK(edit, { clientId, updates }) {
    if (!edit.has(clientId)) return;
    const { attributes, innerBlocks, ...fields } = updates;
    edit.setRecord(clientId, fields);
    if (attributes) edit.setAttributes(clientId, attributes);
    if (innerBlocks) edit.setInnerBlocks(clientId, innerBlocks);
  },

  INSERT_BLOCKS(edit, { blocks, rootClientId, index }) {
    edit.place(blocks, rootClientId || '', index);
  },

  REPLACE_BLOCKS(edit, { clientIds, blocks }) {
    const [first, ...others] = new Set(clientIds);
    const container = edit.containerOf(first)!;
    edit.takeOut(others);
    const index = edit.indexOf(first);
    edit.takeOut([first]);
    edit.place(blocks, container, index);
  },

  REPLACE_INNER_BLOCKS(edit, { rootClientId, blocks }) {
    edit.setInnerBlocks(rootClientId || '', blocks);
  },

  MOVE_BLOCKS_TO_POSITION(edit, { clientIds, toRootClientId, index }) {
    edit.move(clientIds, toRootClientId || '', index);
  },

  MOVE_BLOCKS_UP: moveBy(-1),
  MOVE_BLOCKS_DOWN: moveBy(1),

  REMOVE_BLOCKS(edit, { clientIds }) {
    edit.takeOut(clientIds);
  },

  SAVE_REUSABLE_BLOCK_SUCCESS(edit, { id, updatedId }, document) {
    for (const [clientId, attributes] of document.attributes)
      if (attributes.ref === id) edit.setAttributes(clientId, { ref: updatedId });
  },

  SET_HAS_CONTROLLED_INNER_BLOCKS(edit, { clientId, hasControlledInnerBlocks }) {
    edit.setControlled(clientId, hasControlledInnerBlocks);
  },
};

function holdsAny(blocks: readonly Block[], clientIds: ReadonlySet<string>): boolean {
  return blocks.some(
    ({ clientId, innerBlocks }) => clientIds.has(clientId) || holdsAny(innerBlocks, clientIds),
  );
}

/** Actions that put blocks into a container. */
const placing = {
  INSERT_BLOCKS: true,
  REPLACE_BLOCKS: true,
  REPLACE_INNER_BLOCKS: true,
  MOVE_BLOCKS_TO_POSITION: true,
  MOVE_BLOCKS_UP: true,
  MOVE_BLOCKS_DOWN: true,
} as const;
type Placing = ActionOf<keyof typeof placing>;

const isPlacing = (action: DocumentAction): action is Placing => action.type in placing;

/** The container that an action puts blocks into; none when there is no such container. */
function targetOf({ parents }: Document, action: Placing): string | undefined {
  switch (action.type) {
    case 'REPLACE_BLOCKS':
    case 'MOVE_BLOCKS_UP':
    case 'MOVE_BLOCKS_DOWN':
      return parents.get(action.clientIds[0]);
    case 'MOVE_BLOCKS_TO_POSITION':
      return action.toRootClientId || '';
    default:
      return action.rootClientId || '';
  }
}

/**
 * Whether an action asks for what can't be: blocks in a container that isn't there, or inside
 * themselves. It happens when a view acts on what an undo has just taken away.
 */
export function isImpossible(document: Document, action: DocumentAction): boolean {
  if (!isPlacing(action)) return false;
  const target = targetOf(document, action);
  if (target === undefined || (target && !document.byClientId.has(target))) return true;
  if (!target) return false;
  const holders = new Set<string>();
  for (let holder: string | undefined = target; holder; holder = document.parents.get(holder))
    holders.add(holder);
  return 'blocks' in action
    ? holdsAny(action.blocks, holders)
    : action.clientIds.some((clientId) => holders.has(clientId));
}

/** The values that an attribute update gives to one block. */
export const valuesFor = (
  { attributes, uniqueByBlock }: ActionOf<'UPDATE_BLOCK_ATTRIBUTES'>,
  clientId: string,
): Attributes => (uniqueByBlock ? (attributes[clientId] ?? {}) : attributes);
