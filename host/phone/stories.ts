import { getCommentDelimitedContent } from '@/content';
import {
  type HostEvents,
  type HostMedia,
  type MediaProgressEvent,
  mediaSources,
} from '@/host-bridge';
import { type MediaFile, mediaType } from '../site/library';
import { choose } from './dialogs';
import { pickMedia } from './media-picker';
import { type createUploads, localAddress, openLocalFiles } from './uploads';

type Files = readonly HostMedia[];
type Emit = <Name extends keyof HostEvents>(event: Name, payload: HostEvents[Name]) => void;

const saving = 5;
const succeeded = 6;
const failed = 7;
const reset = 8;
const finalResult = 9;
const idChanged = 10;

/** A picture or film that is written anew for a story, before its upload begins. */
interface Save {
  readonly file: MediaFile;
  progress: MediaProgressEvent;
}

/** The bread is never saved at the first attempt, so that a failure can be seen. */
const isUnlucky = ({ file }: MediaFile) => file.startsWith('bread');

/**
 * Puts stories together. What is picked for one is saved for a second, and only then uploaded, under
 * another id.
 */
export function createStories(emit: Emit, uploads: ReturnType<typeof createUploads>) {
  const saves = new Map<HostMedia['id'], Save>();
  /** In which block a file stands. */
  const blocks = new Map<string, string>();
  let lastId = 0;

  function tell(save: Save, progress: Omit<MediaProgressEvent, 'mediaId'>) {
    save.progress = { ...progress, mediaId: save.progress.mediaId };
    emit('mediaSave', save.progress);
  }

  const find = (files: Files, state: number): readonly Save[] =>
    files.flatMap(({ id }) => {
      const save = saves.get(id);
      return save?.progress.state === state ? save : [];
    });

  function upload(save: Save) {
    const { id, url } = uploads.start(save.file);
    const { mediaId } = save.progress;
    saves.delete(mediaId);
    blocks.set(String(id), blocks.get(String(mediaId))!);
    emit('mediaSave', { mediaId, state: idChanged, newId: id, mediaUrl: url });
  }

  /** Files that are saved together are uploaded together. */
  function run(together: readonly Save[], canFail: boolean) {
    let progress = 0;
    for (const save of together) tell(save, { state: saving, progress });
    const timer = setInterval(() => {
      progress = Math.min(1, progress + 0.1);
      const running = together.filter((save) => save.progress.state === saving);
      const isDone = progress === 1;
      for (const save of running) {
        const mediaUrl = localAddress(save.file.file);
        if (!isDone) tell(save, { state: saving, progress, mediaUrl });
        else if (canFail && isUnlucky(save.file)) tell(save, { state: failed });
        else tell(save, { state: succeeded, mediaUrl });
      }
      if (running.length && !isDone) return;
      clearInterval(timer);
      const lost = running.find((save) => save.progress.state === failed);
      const { mediaId } = (lost ?? together[0]).progress;
      emit('mediaSave', { mediaId, state: finalResult, progress, success: !lost });
      for (const save of running) if (save !== lost) upload(save);
    }, 100);
  }

  function write(files: Files, clientId: string) {
    emit('replaceBlock', { html: writeStory(files), clientId });
  }

  /** Takes files out of a story, whatever block has it by now. */
  function remove(files: Files, ids: readonly HostMedia['id'][]) {
    const gone = ids.map(String);
    const rest = files.filter(({ id }) => !gone.includes(String(id)));
    const clientId = blocks.get(gone[0] ?? '');
    if (clientId) write(rest, clientId);
  }

  function drop(files: Files, unwanted: readonly Save[]) {
    const ids = unwanted.map(({ progress }) => progress.mediaId);
    for (const save of unwanted) tell(save, { state: reset });
    for (const id of ids) saves.delete(id);
    remove(files, ids);
  }

  return {
    /** Adds what the person picks, or goes on with what has not been saved. */
    async edit(files: Files, clientId: string) {
      const unsaved = find(files, failed);
      if (unsaved.length) {
        const choice = await choose('The story was not saved', {
          retry: 'Try again',
          remove: 'Remove what is missing',
        });
        if (choice === 'retry') run(unsaved, false);
        if (choice === 'remove') drop(files, unsaved);
        return;
      }
      const picked = await pickMedia(mediaSources.deviceLibrary, ['image', 'video'], true);
      if (!picked?.length) return;
      openLocalFiles();
      const added = picked.map((file): Save => {
        const mediaId = `story-${++lastId}`;
        return { file, progress: { mediaId, state: saving } };
      });
      for (const save of added) saves.set(save.progress.mediaId, save);
      write([...files, ...added.map(toStoryFile)], clientId);
      run(added, true);
    },

    noteBlock(files: Files, clientId: string) {
      for (const { id } of files) blocks.set(String(id), clientId);
    },

    async stopSave(files: Files) {
      if (!(await choose('Stop saving the story?', { stop: 'Stop' }))) return;
      drop(files, find(files, saving));
    },

    remove,

    sync() {
      for (const { progress } of saves.values()) emit('mediaSave', progress);
    },
  };
}

/** As it stands in the post until it is on the site. */
function toStoryFile({ file, progress }: Save): HostMedia {
  const url = localAddress(file.file);
  const type = mediaType(file);
  return { alt: '', caption: '', id: progress.mediaId, link: url, mime: file.mime, type, url };
}

const writeStory = (mediaFiles: Files) =>
  getCommentDelimitedContent(
    'vantrel/story',
    { mediaFiles },
    '<div class="qz-block-vantrel-story qz-story"></div>',
  );
