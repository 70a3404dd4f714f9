import type { SiteFile } from '@/content';
import type { HostMedia, MediaProgress } from '@/host-bridge';
import { type Action, createReduxStore, register } from '@/platform';

/** By the host's id, compared exactly: the number 7 isn't the text "7". */
export type MediaId = HostMedia['id'];

/** The states of an upload, as the host numbers them. */
export const MEDIA_UPLOAD_STATE_UPLOADING = 1;
export const MEDIA_UPLOAD_STATE_SUCCEEDED = 2;
export const MEDIA_UPLOAD_STATE_FAILED = 3;
export const MEDIA_UPLOAD_STATE_RESET = 4;

/** How far the host is with a file of the phone. */
export type Upload =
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

const none: Uploads = new Map();

function reducer(uploads: Uploads = none, { type, report }: Action): Uploads {
  if (type === 'FORGET_UPLOADS') return none;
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
