import {
  __dangerousOptInToUnstableAPIsOnlyForCoreModules,
  type BoundActions,
  type BoundSelectors,
  createReduxStore,
  type PrivateParts,
  type Registry,
  register,
} from '@/platform';
import { plain } from './actions/action';
import * as blockActions from './actions/blocks';
import * as documentActions from './actions/document';
import * as mergeActions from './actions/merge';
import * as records from './actions/records';
import * as selectionActions from './actions/selection';
import * as stepActions from './actions/steps';
import { reducer } from './reducer/reducer';
import * as inserterSelectors from './selectors/inserter-items';
import * as ruleSelectors from './selectors/insertion-rules';
import * as interactionSelectors from './selectors/interaction';
import * as patternSelectors from './selectors/patterns';
import * as selectionSelectors from './selectors/selection';
import * as treeSelectors from './selectors/tree';
import type { State } from './state';
import { PersistentMap } from './tree/persistent-map';

/** Lock and unlock what the editor's packages share with each other and keep from plug-ins. */
export const { lock, unlock } = __dangerousOptInToUnstableAPIsOnlyForCoreModules(
  'I accept that relying on private hooks may cause my add-on or skin to fail after any later host upgrade now.',
  '@corvana/block-editor',
);

export const STORE_NAME = 'core/block-editor';

export const selectors = {
  ...treeSelectors,
  ...selectionSelectors,
  ...interactionSelectors,
  ...ruleSelectors,
  ...inserterSelectors,
  ...patternSelectors,
};

const actions = {
  ...records,
  ...blockActions,
  ...mergeActions,
  ...selectionActions,
  ...documentActions,
  ...stepActions,
};

/**
 * The store's contents, registered again for an editor inside the editor. That one keeps nothing
 * across runs.
 */
export const storeConfig = { reducer, selectors, actions };

/** The document that is being edited, and the user's work on it. */
export const blockEditorStore = createReduxStore(STORE_NAME, {
  ...storeConfig,
  persist: ['preferences'],
});
register(blockEditorStore);

const privateSelectors = {
  getLastInsertedBlocksClientIds: ({ lastBlockInserted }: State) => lastBlockInserted.clientIds,
  isBlockInterfaceHidden: (state: State) => state.isBlockInterfaceHidden,
  /**
   * The attributes of all blocks. The map is replaced when a block comes, goes or keeps something
   * else.
   */
  getAttributesByBlock: (state: State) => state.blocks.attributes,
};

const privateActions = {
  __experimentalUpdateSettings: records.updateSettings,
  hideBlockInterface: plain('HIDE_BLOCK_INTERFACE'),
  showBlockInterface: plain('SHOW_BLOCK_INTERFACE'),
};

/** What `unlock` finds on the store's actions and selectors. */
export type PrivateActions = BoundActions<typeof privateActions>;
export type PrivateSelectors = BoundSelectors<typeof privateSelectors>;

const parts = unlock<PrivateParts>(blockEditorStore);
parts.registerPrivateSelectors(privateSelectors);
parts.registerPrivateActions(privateActions);

/**
 * Tells the listener after every change which blocks have come, have gone or keep something else,
 * at any depth. Searching the post for them would take time at every letter.
 */
export function watchBlocks(
  { select, subscribe }: Registry,
  onChange: (clientIds: ReadonlySet<string>) => void,
): () => void {
  const { getAttributesByBlock } = unlock<PrivateSelectors>(select(blockEditorStore));
  let seen: ReturnType<typeof getAttributesByBlock> = PersistentMap.of();
  const look = () => {
    const attributes = getAttributesByBlock();
    if (attributes === seen) return;
    const changed = attributes.changedSince(seen);
    seen = attributes;
    onChange(changed);
  };
  look();
  return subscribe(look, blockEditorStore);
}
