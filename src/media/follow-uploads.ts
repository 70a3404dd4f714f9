import { type Attributes, getBlockType, type PhoneFile } from '@/content';
import { blockEditorStore, watchBlocks } from '@/document';
import { computeContent } from '@/entities';
import {
  type MediaProgressEvent,
  mediaSaveSync,
  mediaUploadSync,
  requestMediaImport,
  subscribeMediaSave,
  subscribeMediaUpload,
} from '@/host-bridge';
import { doAction, type Registry, speak } from '@/platform';
import { editorStore } from '@/post';
import { describeFiles } from './describe-files';
import { followPhoneFiles } from './phone-files';
import { keepShowing } from './picture/natural-size';
import { shownSets } from './saves';
import { getRetryMessage, getSaveRetryMessage } from './upload-dialogs';
import {
  isUnheard,
  MEDIA_UPLOAD_STATE_FAILED,
  MEDIA_UPLOAD_STATE_SUCCEEDED,
  MEDIA_UPLOAD_STATE_UPLOADING,
  type MediaId,
  uploadsStore,
} from './uploads';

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

/** Has the host take the file over, under an id of its own or already as one of the site. */
function importFile(address: string, receiveReport: (report: MediaProgressEvent) => void): void {
  receiveReport({ mediaId: address, state: MEDIA_UPLOAD_STATE_UPLOADING });
  requestMediaImport(address, (id, mediaUrl) =>
    receiveReport(
      Number(id) && mediaUrl
        ? { mediaId: address, state: MEDIA_UPLOAD_STATE_SUCCEEDED, mediaServerId: id, mediaUrl }
        : { mediaId: address, state: MEDIA_UPLOAD_STATE_FAILED },
    ),
  );
}

/** Speaks the message when a report makes known that something has failed. */
function sayWhenFailed(hasFailed: () => boolean, message: string, receive: () => void): void {
  const isKnown = hasFailed();
  receive();
  if (!isKnown && hasFailed()) speak(message.replace('\n', ' '), 'assertive');
}

/**
 * Writes into the post what becomes of the phone's files, and of those that the host lets people
 * edit, wherever their blocks are by then: copied, moved, scrolled away, or brought back by an undo
 * after the upload or save has ended. Gives the way to end it.
 */
export function followUploads(registry: Registry): () => void {
  const { select, dispatch } = registry;
  /** The phone's files that blocks keep, by client id. */
  const waiting = new Map<string, readonly MediaId[]>();
  /** The files that the host was asked about: it may have told of them before anybody listened. */
  const asked = new Set<MediaId>();
  /** The files that the host lets people edit, by client id. Those of removed blocks stay. */
  const edited = new Map<string, readonly PhoneFile[]>();
  let isOpen = true;

  function look(clientIds: Iterable<string>): void {
    const { getBlock } = select(blockEditorStore);
    const reports = select(uploadsStore).getReports();
    const { uploads } = reports;
    const changes: Record<string, Attributes> = {};
    const gone: MediaId[] = [];
    for (const clientId of clientIds) {
      const block = getBlock(clientId);
      const files = block && followPhoneFiles(block, reports);
      const kept = block && getBlockType(block.name)?.files;
      if (block && kept?.save) edited.set(clientId, kept.list(block.attributes));
      if (!files) gone.push(...(waiting.get(clientId) ?? []));
      if (files?.waiting.length) waiting.set(clientId, files.waiting);
      else waiting.delete(clientId);
      if (!block || !files?.changes) continue;
      keepShowing(block, files.changes);
      changes[clientId] = files.changes;
    }
    if (Object.keys(changes).length) write(registry, changes);
    for (const clientId in changes) describeFiles(registry, clientId);

    const held = new Set([...waiting.values()].flat());
    for (const id of gone)
      if (!held.has(id) && !isUnheard(id) && uploads.get(id)?.status === 'running')
        doAction('blocks.onRemoveBlockCheckUpload', id);
    const unknown = [...held].filter((id) => !isUnheard(id) && !uploads.has(id) && !asked.has(id));
    for (const id of unknown) asked.add(id);
    if (unknown.length) {
      mediaUploadSync();
      if (edited.size) mediaSaveSync();
    }
    // Each report has the blocks looked at again, so the state is read anew.
    for (const id of [...held].filter(isUnheard))
      if (select(uploadsStore).getUpload(id)?.status === 'accepted') importFile(id, receiveUpload);
  }

  function receiveUpload(report: MediaProgressEvent): void {
    // An import may end when its post is closed. It would count for the next one; its own has the file
    // imported anew.
    if (!isOpen) return;
    const hasFailed = () => {
      const upload = select(uploadsStore).getUpload(report.mediaId);
      // Where it was called off, its end may be told as a failure, too.
      return upload?.status === 'failed' && !upload.wasDropped;
    };
    sayWhenFailed(hasFailed, getRetryMessage(), () => dispatch(uploadsStore).receiveReport(report));
  }

  function receiveSave(report: MediaProgressEvent): void {
    const { getBlockName } = select(blockEditorStore);
    const blocks = Array.from(edited, ([clientId, files]) => ({
      clientId,
      isThere: getBlockName(clientId) !== null,
      files,
    }));
    const hasFailed = () => select(uploadsStore).getSave(report.mediaId)?.status === 'failed';
    sayWhenFailed(hasFailed, getSaveRetryMessage(), () =>
      dispatch(uploadsStore).receiveSave(report, blocks, [
        ...edited.values(),
        ...shownSets.values(),
      ]),
    );
  }

  const subscriptions = [subscribeMediaUpload(receiveUpload), subscribeMediaSave(receiveSave)];
  const stopListening = registry.subscribe(
    () => look(new Set([...waiting.keys(), ...edited.keys()])),
    uploadsStore,
  );
  const stopWatching = watchBlocks(registry, look);
  return () => {
    isOpen = false;
    stopWatching();
    stopListening();
    for (const subscription of subscriptions) subscription.remove();
  };
}
