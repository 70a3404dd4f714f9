import { isBoolean, isNumber, isPlainObject, isString } from 'es-toolkit';
import { type FieldChecks, optional, readRecord } from '@/platform';
import { isAndroid } from '@/platform/device';
import { isForNextEditor } from './early-events';
import { toFileAddress } from './file-address';
import type { HostMedia } from './host-module';
import { hostEvents } from './native-module';

/** How far an upload or a save is; which fields are there depends on the state. */
export interface MediaProgress {
  /** The host's id of the file. The number 7 and the text "7" are two different ids. */
  readonly mediaId: HostMedia['id'];
  /** A number from 1 to 4 for uploads, from 5 to 10 for saves. */
  readonly state: number;
  /** From 0 to 1. */
  readonly progress?: number;
  readonly mediaUrl?: string;
  /** The site's id of the uploaded file. */
  readonly mediaServerId?: HostMedia['id'];
  readonly metadata?: Readonly<Record<string, unknown>>;
  readonly success?: boolean;
  /** The host's id that takes the place of `mediaId` from now on. */
  readonly newId?: HostMedia['id'];
}

/** The site's theme: its styles and its features, each as JSON text. Both are needed. */
export interface ThemeTexts {
  readonly rawStyles?: string | null;
  readonly rawFeatures?: string | null;
}

/** A file that the host adds to the post. */
export interface AppendedMedia {
  /** Kind of the file: "image", "video", "audio" or "file". */
  readonly mediaType: string;
  readonly mediaId?: HostMedia['id'];
  readonly mediaUrl: string;
}

/** What the host can do; a switch that is missing is off. */
export type Capabilities = Readonly<Record<string, boolean>>;

/** What the host tells the editor with a record, by event. */
interface HostRecords {
  readonly updateHtml: { readonly html: string };
  readonly replaceBlock: { readonly html: string; readonly clientId: string };
  readonly setTitle: { readonly title: string };
  readonly mediaAppend: AppendedMedia;
  readonly mediaUpload: MediaProgress;
  readonly mediaSave: MediaProgress;
  readonly featuredImageIdNativeUpdated: { readonly featuredImageId: number };
  /** Replaces all switches: one that is missing is off from now on. */
  readonly updateCapabilities: Capabilities;
  /** What is absent stays as it is; null takes the theme away. */
  readonly updateEditorSettings: ThemeTexts & { readonly galleryWithImageBlocks?: boolean };
  readonly showNotice: { readonly message: string };
}

/** All that the host tells the editor, by event. */
export interface HostEvents extends HostRecords {
  readonly requestGetHtml: undefined;
  readonly toggleHTMLMode: undefined;
  readonly setFocusOnTitle: undefined;
  readonly showEditorHelp: undefined;
  readonly postHasBeenJustSaved: undefined;
  /** The colour scheme to use; undefined leaves the choice to the phone. */
  readonly preferredColorScheme: 'light' | 'dark' | undefined;
  readonly notifyModalClosed: undefined;
}

export interface Subscription {
  remove(): void;
}

type EventName = keyof HostEvents;

function listen(event: EventName, hear: (payload: unknown) => void): Subscription {
  return hostEvents.addListener(event, (payload: unknown) => {
    if (!isForNextEditor(event)) hear(payload);
  });
}

const subscribeTo =
  (event: EventName) =>
  (listener: () => void): Subscription =>
    listen(event, () => listener());

/** Listens to an event that comes with a record. One that lacks a field it needs is dropped. */
const subscribeToRecord =
  <Name extends keyof HostRecords>(event: Name, checks: FieldChecks<HostRecords[Name]>) =>
  (listener: (payload: HostRecords[Name]) => void): Subscription =>
    listen(event, (payload) => {
      const record = readRecord(payload, checks);
      if (record) listener(record);
    });

const isTextOrNull = (value: unknown) => value === null || isString(value);
const isId = (value: unknown) => isString(value) || isNumber(value);

const mediaProgress: FieldChecks<MediaProgress> = {
  mediaId: isId,
  state: isNumber,
  progress: optional(isNumber),
  mediaUrl: optional(isString),
  mediaServerId: optional(isId),
  metadata: optional(isPlainObject),
  success: optional(isBoolean),
  newId: optional(isId),
};

export const subscribeParentGetHtml = subscribeTo('requestGetHtml');
export const subscribeParentToggleHTMLMode = subscribeTo('toggleHTMLMode');
export const subscribeUpdateHtml = subscribeToRecord('updateHtml', { html: isString });
export const subscribeReplaceBlock = subscribeToRecord('replaceBlock', {
  html: isString,
  clientId: isString,
});
export const subscribeSetTitle = subscribeToRecord('setTitle', { title: isString });
export const subscribeSetFocusOnTitle = subscribeTo('setFocusOnTitle');
const subscribeAppendedMedia = subscribeToRecord('mediaAppend', {
  mediaType: isString,
  mediaId: optional(isId),
  mediaUrl: isString,
});
export const subscribeMediaAppend: typeof subscribeAppendedMedia = (listener) =>
  subscribeAppendedMedia((file) => listener({ ...file, mediaUrl: toFileAddress(file.mediaUrl) }));
export const subscribeMediaUpload = subscribeToRecord('mediaUpload', mediaProgress);
export const subscribeMediaSave = subscribeToRecord('mediaSave', mediaProgress);
export const subscribeFeaturedImageIdNativeUpdated = subscribeToRecord(
  'featuredImageIdNativeUpdated',
  { featuredImageId: isNumber },
);
export const subscribeUpdateCapabilities = subscribeToRecord('updateCapabilities', {});
export const subscribeUpdateEditorSettings = subscribeToRecord('updateEditorSettings', {
  galleryWithImageBlocks: optional(isBoolean),
  rawStyles: optional(isTextOrNull),
  rawFeatures: optional(isTextOrNull),
});
export const subscribeShowNotice = subscribeToRecord('showNotice', { message: isString });
export const subscribeShowEditorHelp = subscribeTo('showEditorHelp');
export const subscribePostSaveEvent = subscribeTo('postHasBeenJustSaved');
export const subscribePreferredColorScheme = (
  listener: (scheme: HostEvents['preferredColorScheme']) => void,
): Subscription =>
  listen('preferredColorScheme', (scheme) =>
    listener(scheme === 'light' || scheme === 'dark' ? scheme : undefined),
  );
const subscribeModalClosed = subscribeTo('notifyModalClosed');

/**
 * Listens to sheets being closed from outside. Only Android does that; elsewhere there is nothing
 * to listen to.
 */
export const subscribeAndroidModalClosed = (listener: () => void): Subscription | undefined =>
  isAndroid() ? subscribeModalClosed(listener) : undefined;
