/*
 * Hooks the plug-in's blocks into the start of each post. The state of the site is noted before
 * the rendering, and then the block types are registered, shown, hidden or removed by that state
 * and the host's capabilities.
 */
import { offerVantrelEmbeds, registerVantrelBlocks, removeVantrelBlocks } from '@/blocks';
import { blockViews } from '@/blocks/edit';
import { blockEditorStore } from '@/document';
import { addAction, addFilter, dispatch, select } from '@/platform';
import { getPhone } from '@/platform/device';
import { editPostStore } from '@/post';
import type { BlockEditorProps } from '@/screen';
import { isPluginActive, isVantrelBlock, setupVantrelEditor, vantrelBlocks } from '@/vantrel';
import { connectSite } from '@/vantrel/connection';
import type { HostProps } from './host-props';

const noteSite = ({ vantrelState }: HostProps): void =>
  void setupVantrelEditor(vantrelState, getPhone());

/** Stored blocks of a type that isn't offered stay editable. */
function offerBlocks({ capabilities = {} }: BlockEditorProps): void {
  // An earlier post in the same process may have registered the types, so they are removed and the
  // embeds are offered with no capability.
  if (!isPluginActive() || capabilities.onlyCoreBlocks) {
    removeVantrelBlocks();
    offerVantrelEmbeds({});
    return;
  }
  offerVantrelEmbeds(capabilities);
  const { showBlockTypes, hideBlockTypes } = dispatch(editPostStore);
  // Only a real true shows a type; a 1 hides it. Hidden types are registered all the same, which
  // keeps stored blocks editable.
  for (const { name, capability } of vantrelBlocks)
    (capabilities[capability] === true ? showBlockTypes : hideBlockTypes)([name]);
  registerVantrelBlocks(blockViews);
}

/** A host that wants the core's blocks alone promises nothing about the others. */
const getDetail = (detail: string | null, blockName: string): string | null => {
  // Stricter than `offerBlocks`: with an onlyCoreBlocks of 1 the types are removed, but the detail
  // stays.
  const { capabilities } = select(blockEditorStore).getSettings();
  return capabilities?.onlyCoreBlocks === true && isVantrelBlock(blockName) ? null : detail;
};

/** Runs at every start; only the first one adds. */
export function addVantrelEditorHooks(): void {
  connectSite();
  const namespace = 'folianter-mobile-vantrel';
  addAction('native.pre-render', namespace, noteSite);
  addAction('native.render', namespace, offerBlocks);
  addFilter('native.missing_block_detail', 'native/missing_block', getDetail);
}
