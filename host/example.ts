// A host application of few lines: it opens posts and saves them, uploads pictures and answers the
// editor's requests. `host-application.md` tells the same at length.
import { AppRegistry, DeviceEventEmitter } from 'react-native';
import { HostBridge, type HostModule, type MediaProgressEvent } from '@/host-bridge';
import '@/startup';

const paragraph = (text: string) => `<!-- qz:paragraph -->\n<p>${text}</p>\n<!-- /qz:paragraph -->`;

/** Stands for the site, which a real host reaches over the network. */
const site = {
  posts: [
    { title: 'Low tide', text: paragraph('The sea has gone.') },
    { title: 'High tide', text: paragraph('It is back.') },
  ],
  media: [] as { readonly id: number; readonly source_url: string }[],
};

let post = site.posts[0];
let editor: number | undefined;
let isUnsaved = false;
let quiet: ReturnType<typeof setTimeout>;
let handedOver = () => {};

/** Settles when the post has come, which is saved then. */
const save = () =>
  new Promise<void>((resolve) => {
    handedOver = resolve;
    DeviceEventEmitter.emit('requestGetHtml');
  });

/** By the id of the file. A real host keeps them until the post that holds the file is saved. */
const uploads = new Map<MediaProgressEvent['mediaId'], MediaProgressEvent>();

function report(progress: MediaProgressEvent) {
  uploads.set(progress.mediaId, progress);
  DeviceEventEmitter.emit('mediaUpload', progress);
}

async function upload(mediaId: number, file: File) {
  report({ mediaId, state: 1, progress: 0 });
  const picture = { id: site.media.length + 1, source_url: URL.createObjectURL(file) };
  site.media.push(picture);
  report({ mediaId, state: 2, mediaServerId: picture.id, mediaUrl: picture.source_url });
}

const answers: Partial<HostModule> = {
  // Comes with every letter.
  editorDidAutosave() {
    clearTimeout(quiet);
    quiet = setTimeout(save, 1000);
  },
  // "Changed" since it came last, so a post stays unsaved until the site has it.
  provideToNative_Html(text, title, changed) {
    isUnsaved ||= changed;
    if (isUnsaved) Object.assign(post, { text, title });
    isUnsaved = false;
    handedOver();
  },
  requestMediaPickFrom(_source, _types, multiple, callback) {
    const input = Object.assign(document.createElement('input'), { type: 'file', multiple });
    input.onchange = () => {
      // No phone ever gives another file the same id: the post may be opened there.
      const createId = () => 1 + Math.floor(Math.random() * Number.MAX_SAFE_INTEGER);
      const files = Array.from(input.files!, (file) => ({ file, id: createId() }));
      const media = files.map(({ file, id }) => {
        return { id, url: `file:///${encodeURIComponent(file.name)}`, type: 'image' };
      });
      callback(multiple ? media : media[0]);
      for (const { id, file } of files) upload(id, file);
    };
    input.click();
  },
  mediaUploadSync: () => uploads.forEach(report),
  async fetchRequest(path) {
    const id = Number(/^\/qz\/v2\/media\/(\d+)/.exec(path)?.[1]);
    return site.media.find((picture) => picture.id === id) ?? Promise.reject({ code: 404 });
  },
};
Object.assign(HostBridge, answers);

/** One post at a time: what is open comes first, or its last words would be lost. */
async function open(next: typeof post) {
  clearTimeout(quiet);
  if (editor !== undefined) {
    await save();
    AppRegistry.unmountApplicationComponentAtRootTag(editor);
  }
  post = next;
  const rootTag = document.getElementById('editor')!;
  const initialProps = { initialTitle: post.title, initialData: post.text, locale: 'en' };
  editor = AppRegistry.runApplication('folianter', { rootTag, initialProps }) as never;
}

for (const next of site.posts) {
  const button = Object.assign(document.createElement('button'), { textContent: next.title });
  button.onclick = () => open(next);
  document.querySelector('nav')!.append(button);
}
open(post);
