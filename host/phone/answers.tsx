/*
 * Builds the table of functions with which the played host answers the editor. Requests go to the
 * played site, picked files to the uploads, and questions to dialogs that a person or a test has
 * to tap. Results go back in three ways: through the callback, as the promise's value, or as an
 * event sent with emit. The uploads and the stories are created once per table and shared by its
 * answers, so a dialog about a story can stop the very uploads that a pick has started.
 */
import { type HostEvents, type HostMedia, type HostModule, mediaSources } from '@/host-bridge';
import {
  addSiteFile,
  fileAddress,
  findFile,
  type MediaFile,
  mediaType,
  phoneFiles,
} from '../site/library';
import { requestSite } from '../site/rest';
import { getGuid } from '../site/videos';
import { choose, editText, Page, preview, tell } from './dialogs';
import { pickMedia } from './media-picker';
import { createStories } from './stories';
import { createUploads } from './uploads';

type MediaIds = readonly HostMedia['id'][];
/**
 * Ties the payload to the event's name, so that an event with the wrong data doesn't compile.
 */
type Emit = <Name extends keyof HostEvents>(event: Name, payload: HostEvents[Name]) => void;

/** Everything that the editor can call, by its name in the native module. */
export type Answers = Omit<HostModule, 'isInitialColorSchemeDark'>;

const fromSite = (file: MediaFile): HostMedia => ({
  id: file.id,
  url: fileAddress(file),
  type: mediaType(file),
  title: file.title,
  alt: file.alt,
  metadata: { reelcasterGUID: getGuid(file) },
});

/** What part of a drawing stays when it is cropped, as its view box. */
const crops = { left: '0,100,900,600', middle: '300,200,600,400', right: '300,100,900,600' };

/** Answers as an application with an account, a site, a camera and a network would. */
export function createAnswers(emit: Emit, readPost: () => Promise<{ readonly html: string }>) {
  const uploads = createUploads((progress) => emit('mediaUpload', progress));
  const stories = createStories(emit, uploads);
  // Both live as long as the host and not just one post: an editor opened later gets what an
  // earlier one has stored.
  let impressions = {};
  let isTooltipShown = false;

  // The keys are what the editor receives, the values what the dialog shows: a tap on "Ada Moss"
  // gives "ada".
  const people = { ada: 'Ada Moss', jonas: 'Jonas Pike', mira: 'Mira Holt' };
  const sites = { saltandslate: 'Salt and Slate', tidetables: 'Tide Tables' };

  /** Gives the files that the person doesn't want any more, as the next one does. */
  async function retryOrRemove(ids: MediaIds): Promise<MediaIds> {
    // Three ways out: "retry" starts the uploads again, "remove" cancels them and returns their
    // ids, and dismissing the dialog leaves them as they are. The first and the last return an
    // empty list, so a caller removes nothing.
    const choice = await choose(
      'The file did not arrive',
      { retry: 'Try again', remove: 'Remove it' },
      'The connection broke off.',
    );
    if (choice === 'retry') ids.forEach(uploads.retry);
    if (choice !== 'remove') return [];
    ids.forEach(uploads.cancel);
    return ids;
  }

  async function stopUpload(ids: MediaIds): Promise<MediaIds> {
    // "Stop" is the one option beside Cancel, so any key means yes and undefined means no.
    if (!(await choose('Stop the upload?', { stop: 'Stop' }))) return [];
    ids.forEach(uploads.cancel);
    return ids;
  }

  const answers: Answers = {
    fetchRequest: (path) => requestSite('GET', path),
    postRequest: (path, data) => requestSite('POST', path, data),

    // These do nothing, yet must be here: the host puts a function into the bridge for each key of
    // this table, and that function notes the call and wakes whoever waits for it. Starting a post
    // waits for editorDidMount, and reading one for provideToNative_Html.
    provideToNative_Html() {},
    editorDidMount() {},
    editorDidAutosave() {},
    editorDidLayout() {},
    editorDidEmitLog: (message) => console.log(message),
    sendEventToHost: async () => undefined,

    async requestMediaPickFrom(source, types, multiple, callback) {
      const files = await pickMedia(source, types, multiple);
      const isOnSite = source === mediaSources.siteMediaLibrary;
      // A file of the site has its id and address already. One from any other source starts its
      // upload here, and the editor gets what the upload gives for it. After a cancelled pick
      // files is undefined, and so is what the callback gets.
      const media = files?.map(isOnSite ? fromSite : uploads.start);
      callback(multiple ? media : media?.[0]);
    },
    getOtherMediaOptions: (types, callback) =>
      callback(types.includes('image') ? [{ value: 'free-pictures', label: 'Free pictures' }] : []),
    requestMediaImport(url, callback) {
      // The site has no place for what a browser brings, and shows the phone's first picture for it.
      const file = url.startsWith('blob:') ? phoneFiles[0] : findFile(url);
      // Calls back with nothing for an unknown address, so that the editor isn't left waiting.
      if (!file) return callback();
      const added = addSiteFile(file);
      callback(added.id, fileAddress(added));
    },
    async requestMediaEditor(url, callback) {
      const file = findFile(url);
      // Here, and when the dialog is dismissed, the callback isn't called: the picture stays as it
      // was.
      if (!file) return void tell('This picture belongs to another site.');
      const crop = await choose('Crop the picture', {
        left: 'Left',
        middle: 'Middle',
        right: 'Right',
      });
      if (!crop) return;
      // Drops the part behind "#", which an earlier crop may have left, so that a new crop is
      // again measured on the whole drawing. Choosing "left" then gives the drawing's address with
      // #svgView(viewBox(0,100,900,600)): 900 wide and 600 high, starting 100 from the top. The
      // result is uploaded like a picked file.
      const [whole] = file.file.split('#');
      callback(uploads.start({ ...file, file: `${whole}#svgView(viewBox(${crops[crop]}))` }));
    },

    mediaUploadSync: uploads.sync,
    // The dialogs take a list because a story can have several files; a single picture comes as a
    // list of one.
    requestImageUploadCancelDialog: (id) => stopUpload([id]),
    requestImageUploadCancel: uploads.cancel,
    requestImageFailedRetryDialog: (id) => retryOrRemove([id]),
    requestImageFullscreenPreview: (url, sourceUrl) =>
      preview('Picture', <img src={sourceUrl || url} alt="" />),
    // Embedded markup may run its scripts within its frame. The preview of a post below leaves
    // canRun out and gets the site's page without scripts.
    requestEmbedFullscreenPreview: (html, title) =>
      preview(title, <Page title={title} html={html} canRun />),
    // The editor learns of its own request through this event, as it would if the image had been
    // set elsewhere in the host.
    setFeaturedImage: (id) => emit('featuredImageIdNativeUpdated', { featuredImageId: Number(id) }),

    requestMediaFilesEditorLoad: stories.edit,
    mediaSaveSync: stories.sync,
    mediaFilesBlockReplaceSync: stories.noteBlock,
    requestMediaFilesSaveCancelDialog: stories.stopSave,
    async requestMediaFilesFailedRetryDialog(files) {
      // Asks about the failed uploads among these files only, and takes from the story what the
      // person gave up. After "Try again" the list is empty and the story keeps its files.
      stories.remove(files, await retryOrRemove(uploads.find(files, 'failed')));
    },
    async requestMediaFilesUploadCancelDialog(files) {
      stories.remove(files, await stopUpload(uploads.find(files, 'running')));
    },

    async requestUnsupportedBlockFallback(html, clientId, _name, title) {
      const edited = await editText(title, html);
      // Compares with undefined, since an emptied text is an edit too and has to reach the block;
      // only a dismissed screen sends nothing.
      if (edited !== undefined) emit('replaceBlock', { html: edited, clientId });
    },
    actionButtonPressed: () => tell('The host opens its security settings here.'),
    async requestPreview() {
      // Asks the editor for the post as it is now, so the preview also shows what hasn't been
      // saved.
      const { html } = await readPost();
      preview('Preview', <Page title="Preview" html={html} />);
    },

    requestBlockTypeImpressions: (callback) => callback(impressions),
    setBlockTypeImpressions(counts) {
      impressions = counts;
    },
    requestFocalPointPickerTooltipShown: (callback) => callback(isTooltipShown),
    setFocalPointPickerTooltipShown(shown) {
      isTooltipShown = shown;
    },

    showUserSuggestions: () => chooseName('Mention somebody', people),
    showXpostSuggestions: () => chooseName('Mention a site', sites),
    requestContactCustomerSupport: () => tell('The host opens a chat with its support here.'),
    requestGotoCustomerSupportOptions: () => tell('The host opens its support pages here.'),
    // Not every browser can vibrate, hence the optional call; void drops the boolean that it
    // returns.
    generateHapticFeedback: () => void navigator.vibrate?.(10),
  };
  return answers;
}

async function chooseName(title: string, names: Readonly<Record<string, string>>) {
  const name = await choose(title, names);
  // A dismissed dialog becomes a rejection here, where the other dialogs settle with undefined.
  return name ?? Promise.reject('Nobody was chosen.');
}
