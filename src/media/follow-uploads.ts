import type { Attributes } from '@/content';
import { blockEditorStore, watchBlocks } from '@/document';
import { computeContent } from '@/entities';
import {
  type MediaProgress,
  mediaUploadSync,
  requestMediaImport,
  subscribeMediaUpload,
} from '@/host-bridge';
import { doAction, type Registry } from '@/platform';
import { editorStore } from '@/post';
import { describeFiles } from './describe-files';
import { followPhoneFiles, isUnheard } from './phone-files';
import { MEDIA_UPLOAD_STATE_SUCCEEDED, type MediaId, uploadsStore } from './uploads';

declare module '@/platform/hooks' {
  interface HookTypes {
    /** For a file whose last block has gone while it was uploaded. */
    'blocks.onRemoveBlockCheckUpload': (mediaId: MediaId) => void;
  }
}

type ChangesByBlock = Readonly<Record<string, Attributes>>;

/** No undo step, but a change that the host has to hear of, though nobody may have written yet. */
function write({ select, dispatch, batch }: Registry, changes: ChangesByBlock): void {
  batch(() => {
    const canvas = dispatch(blockEditorStore);
    canvas.continueStep(() => canvas.updateBlockAttributes(Object.keys(changes), changes, true));
    if (!select(editorStore).isEditedPostDirty())
      dispatch(editorStore).editPost({ content: computeContent }, { undoIgnore: true });
  });
}

/**
 * Writes into the post what becomes of the phone's files, wherever their blocks are by then: copied,
 * moved, scrolled away, or brought back by an undo after the upload has ended. Gives the way to end
 * it.
 */
export function followUploads(registry: Registry): () => void {
  const { select, dispatch } = registry;
  /** The phone's files that blocks keep, by client id. */
  const waiting = new Map<string, readonly MediaId[]>();
  /** Of these the host was asked: it may have told of them before anybody listened. */
  const asked = new Set<MediaId>();

  function look(clientIds: Iterable<string>): void {
    const { getBlock } = select(blockEditorStore);
    const uploads = select(uploadsStore).getUploads();
    const changes: Record<string, Attributes> = {};
    const gone: MediaId[] = [];
    for (const clientId of clientIds) {
      const block = getBlock(clientId);
      const files = block && followPhoneFiles(block, uploads);
      if (!files) gone.push(...(waiting.get(clientId) ?? []));
      if (files?.waiting.length) waiting.set(clientId, files.waiting);
      else waiting.delete(clientId);
      if (files?.changes) changes[clientId] = files.changes;
    }
    if (Object.keys(changes).length) write(registry, changes);
    for (const clientId in changes) describeFiles(registry, clientId);

    const held = new Set([...waiting.values()].flat());
    const isUnknown = (id: MediaId) => !uploads.has(id) && !asked.has(id);
    const unknown = [...held].filter(isUnknown);
    for (const id of unknown) asked.add(id);
    for (const address of unknown.filter(isUnheard)) importFile(address);
    if (!unknown.every(isUnheard)) mediaUploadSync();
    for (const id of gone)
      if (!held.has(id) && uploads.get(id)?.status === 'running')
        doAction('blocks.onRemoveBlockCheckUpload', id);
  }

  function receive(report: MediaProgress): void {
    dispatch(uploadsStore).receiveReport(report);
    look([...waiting.keys()]);
  }

  /** The host takes the file over, under an id of its own or already as one of the site. */
  const importFile = (address: string) =>
    requestMediaImport(address, (id, mediaUrl) => {
      if (Number(id) && mediaUrl)
        receive({
          mediaId: address,
          state: MEDIA_UPLOAD_STATE_SUCCEEDED,
          mediaServerId: id,
          mediaUrl,
        });
    });

  const subscription = subscribeMediaUpload((report: Partial<MediaProgress> | undefined) => {
    if (report?.mediaId !== undefined) receive(report as MediaProgress);
  });
  const stopWatching = watchBlocks(registry, look);
  return () => {
    stopWatching();
    subscription.remove();
  };
}
