import { isOnPhone } from '@/blocks';
import type { SiteFile } from '@/content';
import type { HostMedia, MediaProgressEvent } from '@/host-bridge';
import { type ActionsOf, createReduxStore, register } from '@/platform';
import {
  type EditedBlock,
  type FileSet,
  isSameId,
  nextSaves,
  noteSavedFile,
  type Save,
  type SavedFiles,
  type Saves,
} from './saves';

/** By the host's id, compared exactly: the number 7 isn't the text "7". */
export type MediaId = HostMedia['id'];

/** The host gives no id to a file that it hasn't heard of; its address stands for it until then. */
export const isUnheard = (id: MediaId): id is string => typeof id === 'string' && isOnPhone(id);

/** The states of an upload, as the host numbers them. */
export const MEDIA_UPLOAD_STATE_UPLOADING = 1;
export const MEDIA_UPLOAD_STATE_SUCCEEDED = 2;
export const MEDIA_UPLOAD_STATE_FAILED = 3;
export const MEDIA_UPLOAD_STATE_RESET = 4;

/** How far the host is with a file of the phone. */
export type Upload = UploadStatus & {
  /**
   * It was dropped before. Most blocks have lost the file then, and don't get it back; for one that has
   * kept it, the upload may begin anew.
   */
  readonly wasDropped?: boolean;
};

type UploadStatus =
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
  | {
      readonly status: 'finished';
      readonly file: SiteFile;
      /** At first, the host has told its id or its address alone. */
      readonly wasHalf: boolean;
    }
  /** The upload was cancelled, or given up after a failure. */
  | { readonly status: 'dropped' };

export type Uploads = ReadonlyMap<MediaId, Upload>;

/** All that the host has told of the files of the post that is open. */
export interface FileReports {
  readonly uploads: Uploads;
  readonly saves: Saves;
  readonly saved: SavedFiles;
}

type UploadsAction = ActionsOf<{
  RECEIVE_REPORT: { readonly report: MediaProgressEvent };
  ACCEPT_FILE: { readonly url: string };
  RECEIVE_SAVE: {
    readonly report: MediaProgressEvent;
    readonly blocks: readonly EditedBlock[];
    readonly sets: readonly FileSet[];
  };
  FORGET_UPLOADS: object;
}>;

/** The id under which the host has told of a file, where the block's "7" may be the host's 7. */
export const findHostId = (uploads: Uploads, id: MediaId): MediaId =>
  uploads.has(id) ? id : ([...uploads.keys()].find((hostId) => isSameId(hostId, id)) ?? id);

/** What the host has told of the site's file so far. The site's ids are numbers, whatever the host makes of them. */
const readSiteFile = (
  { mediaServerId, mediaUrl, metadata }: MediaProgressEvent,
  known?: SiteFile,
): SiteFile => ({
  id: Number(mediaServerId) || known?.id,
  writtenId: mediaServerId || known?.writtenId,
  url: mediaUrl || known?.url,
  metadata: metadata ?? known?.metadata,
});

/** Whether both the file's id and its address are known. */
export const isWhole = ({ url, writtenId }: SiteFile): boolean => Boolean(url && writtenId);

/** Reports come late, twice and in any order, so nothing goes over the end of an upload. */
function next(former: Upload | undefined, report: MediaProgressEvent): Upload | undefined {
  const known = former?.status === 'finished' ? former.file : undefined;
  if (known && isWhole(known)) return former;
  if (report.state === MEDIA_UPLOAD_STATE_SUCCEEDED && (report.mediaUrl || report.mediaServerId)) {
    const file = readSiteFile(report, known);
    return { status: 'finished', file, wasHalf: Boolean(known) || !isWhole(file) };
  }
  if (known) return former;
  const wasDropped = former?.wasDropped;
  switch (report.state) {
    case MEDIA_UPLOAD_STATE_UPLOADING:
      return {
        status: 'running',
        progress: report.progress ?? 0,
        copy: report.mediaUrl,
        wasDropped,
      };
    case MEDIA_UPLOAD_STATE_FAILED:
      return { status: 'failed', wasDropped };
    case MEDIA_UPLOAD_STATE_RESET:
      return { status: 'dropped', wasDropped: true };
    default:
      return former;
  }
}

const accepted: Upload = { status: 'accepted' };
const none: FileReports = { uploads: new Map(), saves: new Map(), saved: new Map() };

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

function reducer(state: FileReports = none, action: UploadsAction): FileReports {
  const withUpload = (id: MediaId, upload: Upload | undefined): FileReports =>
    upload && upload !== state.uploads.get(id)
      ? { ...state, uploads: new Map(state.uploads).set(id, upload) }
      : state;
  switch (action.type) {
    case 'RECEIVE_REPORT': {
      const { report } = action;
      return withUpload(report.mediaId, next(state.uploads.get(report.mediaId), report));
    }
    case 'ACCEPT_FILE': {
      const former = state.uploads.get(action.url);
      const isGoing = former?.status === 'running' || former?.status === 'finished';
      return withUpload(action.url, isGoing ? former : accepted);
    }
    case 'RECEIVE_SAVE': {
      const { report, blocks, sets } = action;
      const getUpload = (id: string) => state.uploads.get(findHostId(state.uploads, id));
      return {
        ...state,
        saves: nextSaves(state.saves, report, sets, getUpload),
        saved: noteSavedFile(state.saved, report, blocks),
      };
    }
    case 'FORGET_UPLOADS':
      return { ...none, uploads: getUnfinished(state.uploads) };
    default:
      return state;
  }
}

/**
 * The uploads of the post that is open, also those that have ended: an undo or a paste may bring
 * back a block with the phone's file.
 */
export const uploadsStore = createReduxStore('core/uploads', {
  reducer,
  actions: {
    receiveReport: (report: MediaProgressEvent): UploadsAction => ({
      type: 'RECEIVE_REPORT',
      report,
    }),
    /**
     * Has the host take over a file of the phone that it hasn't heard of. A post or a web page may
     * name any file of the phone, so this is only for those that the person has handed over.
     */
    acceptFile: (url: string): UploadsAction => ({ type: 'ACCEPT_FILE', url }),
    /** `blocks` are those with files that the host lets people edit. */
    receiveSave: (
      report: MediaProgressEvent,
      blocks: readonly EditedBlock[],
      sets: readonly FileSet[],
    ): UploadsAction => ({ type: 'RECEIVE_SAVE', report, blocks, sets }),
    /** To be called before another post is opened. */
    forgetUploads: (): UploadsAction => ({ type: 'FORGET_UPLOADS' }),
  },
  selectors: {
    getReports: (state: FileReports): FileReports => state,
    /** Nothing as long as the host hasn't said anything about the file. */
    getUpload: ({ uploads }: FileReports, mediaId: MediaId): Upload | undefined =>
      uploads.get(mediaId),
    getSave: ({ saves }: FileReports, mediaId: MediaId): Save | undefined =>
      saves.get(String(mediaId)),
  },
});
register(uploadsStore);
