import type { HostMedia, MediaProgressEvent } from '@/host-bridge';
import { addSiteFile, fileAddress, type MediaFile, mediaType, siteAddress } from '../site/library';
import { getGuid } from '../site/videos';

const onPhone = 'file:///phone/';

/** Where a file stands on the phone, as a real host tells it. */
export const localAddress = (file: string) => `${onPhone}${file}`;

const served = (address: string) => address.replace(onPhone, `${siteAddress}media/`);

let isOpen = false;

/**
 * Shows files of the phone. A browser opens no "file:" address, so whatever is told to show one gets
 * the place from which the host serves it; the editor keeps the address that it knows.
 */
export function openLocalFiles() {
  if (isOpen) return;
  isOpen = true;
  for (const { prototype } of [HTMLImageElement, HTMLMediaElement]) {
    const source = Object.getOwnPropertyDescriptor(prototype, 'src')!;
    Object.defineProperty(prototype, 'src', {
      ...source,
      set(address) {
        source.set!.call(this, served(String(address)));
      },
    });
    prototype.setAttribute = function (name, value) {
      Element.prototype.setAttribute.call(this, name, name === 'src' ? served(`${value}`) : value);
    };
  }
  const correctBackgrounds = () => {
    for (const { style } of document.querySelectorAll<HTMLElement>(`[style*="${onPhone}"]`))
      style.backgroundImage = served(style.backgroundImage);
  };
  new MutationObserver(correctBackgrounds).observe(document.body, {
    subtree: true,
    childList: true,
    attributeFilter: ['style'],
  });
}

const uploading = 1;
const succeeded = 2;
const failed = 3;
const reset = 4;

interface Upload {
  readonly file: MediaFile;
  progress: MediaProgressEvent;
  timer?: ReturnType<typeof setInterval>;
}

/** The gulls never arrive at the first attempt, so that a failure can be seen. */
const isUnlucky = ({ file }: MediaFile) => file.startsWith('gulls');

/** Uploads what was picked on the phone, and tells the editor how that goes. */
export function createUploads(report: (progress: MediaProgressEvent) => void) {
  const uploads = new Map<HostMedia['id'], Upload>();
  let lastId = 1000;

  function change(upload: Upload, progress: Omit<MediaProgressEvent, 'mediaId'>) {
    upload.progress = { ...progress, mediaId: upload.progress.mediaId };
    report(upload.progress);
  }

  function run(upload: Upload, canFail: boolean) {
    const mediaUrl = localAddress(upload.file.file);
    let progress = 0;
    upload.timer = setInterval(() => {
      progress = Math.min(1, progress + 0.12);
      if (canFail && progress > 0.5) {
        clearInterval(upload.timer);
        change(upload, { state: failed });
      } else if (progress < 1) {
        change(upload, { state: uploading, progress, mediaUrl });
      } else {
        clearInterval(upload.timer);
        const added = addSiteFile(upload.file);
        const guid = getGuid(added);
        change(upload, {
          state: succeeded,
          mediaServerId: added.id,
          mediaUrl: fileAddress(added),
          metadata: guid ? { id: guid, reelcasterGUID: guid } : {},
        });
      }
    }, 250);
  }

  return {
    /** Gives the record of the file on the phone; its upload begins at once. */
    start(file: MediaFile): HostMedia {
      openLocalFiles();
      const id = ++lastId;
      const upload: Upload = { file, progress: { mediaId: id, state: uploading, progress: 0 } };
      uploads.set(id, upload);
      run(upload, isUnlucky(file));
      const { title, alt } = file;
      return { id, url: localAddress(file.file), type: mediaType(file), title, alt };
    },

    retry(id: HostMedia['id']) {
      const upload = uploads.get(id);
      if (upload) run(upload, false);
    },

    cancel(id: HostMedia['id']) {
      const upload = uploads.get(id);
      clearInterval(upload?.timer);
      uploads.delete(id);
      report({ mediaId: id, state: reset });
    },

    /** The ids of those files whose upload goes on, or has failed. */
    find: (files: readonly HostMedia[], state: 'running' | 'failed') =>
      files
        .map((file) => Number(file.id))
        .filter((id) => {
          const current = uploads.get(id)?.progress.state;
          return current === (state === 'failed' ? failed : uploading);
        }),

    /** Tells again how every upload stands: the block may not have been there to hear it. */
    sync() {
      for (const { progress } of uploads.values()) report(progress);
    },
  };
}
