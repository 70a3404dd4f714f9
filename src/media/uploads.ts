import type { SiteFile } from '@/content';
import type { HostMedia, MediaProgress } from '@/host-bridge';
import { type Action, createReduxStore, register } from '@/platform';
import { isUnheard } from './phone-files';

/** By the host's id, compared exactly: the number 7 isn't the text "7". */
export type MediaId = HostMedia['id'];

/** The states of an upload, as the host numbers them. */
export const MEDIA_UPLOAD_STATE_UPLOADING = 1;
export const MEDIA_UPLOAD_STATE_SUCCEEDED = 2;
export const MEDIA_UPLOAD_STATE_FAILED = 3;
export const MEDIA_UPLOAD_STATE_RESET = 4;

/** How far the host is with a file of the phone. */
export type Upload =
  /** Somebody has handed it over for the post, and the host is still to be asked to take it. */
  | { readonly status: 'accepted' }
  | {
      readonly status: 'running';
      /** From 0 to 1. */
      readonly progress: number;
      /** A copy on the phone that the host wants to be shown meanwhile. */
      readonly copy?: string;
    }
  /** The person may have it tried again. */
  | { readonly status: 'failed' }
  | { readonly status: 'finished'; readonly file: SiteFile }
  /** It was cancelled, or given up after a failure. */
  | { readonly status: 'dropped' };

export type Uploads = ReadonlyMap<MediaId, Upload>;

/** The site's ids are numbers, whatever the host makes of them. */
const toSiteFile = ({ mediaServerId, mediaUrl, metadata }: MediaProgress): SiteFile => ({
  id: Number(mediaServerId) || undefined,
  url: mediaUrl,
  metadata,
});

/** Reports come late, twice and in any order, so nothing goes over the end of an upload. */
function next(former: Upload | undefined, report: MediaProgress): Upload | undefined {
  if (former?.status === 'finished') return former;
  if (report.state === MEDIA_UPLOAD_STATE_SUCCEEDED && report.mediaUrl)
    return { status: 'finished', file: toSiteFile(report) };
  if (former?.status === 'dropped') return former;
  switch (report.state) {
    case MEDIA_UPLOAD_STATE_UPLOADING:
      return { status: 'running', progress: report.progress ?? 0, copy: report.mediaUrl };
    case MEDIA_UPLOAD_STATE_FAILED:
      return { status: 'failed' };
    case MEDIA_UPLOAD_STATE_RESET:
      return { status: 'dropped' };
    default:
      return former;
  }
}

const accepted: Upload = { status: 'accepted' };
const none: Uploads = new Map();

/**
 * Files that were handed over and haven't reached the site. Their post may be the next one, saved in
 * between.
 */
const getUnfinished = (uploads: Uploads): Uploads =>
  new Map(
    Array.from(uploads)
      .filter(([id, { status }]) => isUnheard(id) && status !== 'finished')
      .map(([id]) => [id, accepted]),
  );

function reducer(uploads: Uploads = none, { type, report, url }: Action): Uploads {
  if (type === 'FORGET_UPLOADS') return getUnfinished(uploads);
  if (type === 'ACCEPT_FILE') {
    const isGoing = ['running', 'finished'].includes(uploads.get(url)?.status ?? '');
    return isGoing ? uploads : new Map(uploads).set(url, accepted);
  }
  if (type !== 'RECEIVE_REPORT') return uploads;
  const former = uploads.get(report.mediaId);
  const upload = next(former, report);
  return upload && upload !== former ? new Map(uploads).set(report.mediaId, upload) : uploads;
}

/**
 * The uploads of the post that is open, also those that have ended: an undo or a paste may bring
 * back a block with the phone's file.
 */
export const uploadsStore = createReduxStore('core/uploads', {
  reducer,
  actions: {
    receiveReport: (report: MediaProgress) => ({ type: 'RECEIVE_REPORT', report }),
    /**
     * Has the host take over a file of the phone that it hasn't heard of. A post or a web page may
     * name any file of the phone, so this is only for those that the person has handed over.
     */
    acceptFile: (url: string) => ({ type: 'ACCEPT_FILE', url }),
    /** To be called before another post is opened. */
    forgetUploads: () => ({ type: 'FORGET_UPLOADS' }),
  },
  selectors: {
    getUploads: (uploads: Uploads): Uploads => uploads,
    /** Nothing as long as the host hasn't said anything about the file. */
    getUpload: (uploads: Uploads, mediaId: MediaId): Upload | undefined => uploads.get(mediaId),
  },
});
register(uploadsStore);
