import { isAndroid } from '@/platform/device';
import { isForNextEditor } from './early-events';
import type { HostMedia } from './host-module';
import { hostEvents } from './native-module';

/** How far an upload or a save is; which fields are there depends on the state. */
export interface MediaProgress {
  /** Compared exactly: the number 7 isn't the text "7". */
  readonly mediaId: HostMedia['id'];
  /** 1 to 4 for uploads, 5 to 10 for saves. */
  readonly state: number;
  /** From 0 to 1. */
  readonly progress?: number;
  readonly mediaUrl?: string;
  /** The site's id of the uploaded file. */
  readonly mediaServerId?: HostMedia['id'];
  readonly metadata?: Readonly<Record<string, unknown>>;
  readonly success?: boolean;
  /** Replaces `mediaId` from now on. */
  readonly newId?: HostMedia['id'];
}

/** What the host tells the editor, by event. */
export interface HostEvents {
  readonly requestGetHtml: undefined;
  readonly toggleHTMLMode: undefined;
  readonly updateHtml: { readonly html: string };
  readonly replaceBlock: { readonly html: string; readonly clientId: string };
  readonly setTitle: { readonly title: string };
  readonly setFocusOnTitle: undefined;
  readonly mediaAppend: {
    readonly mediaType: string;
    readonly mediaId: HostMedia['id'];
    readonly mediaUrl: string;
  };
  readonly mediaUpload: MediaProgress;
  readonly mediaSave: MediaProgress;
  readonly featuredImageIdNativeUpdated: { readonly featuredImageId: number };
  readonly updateCapabilities: Readonly<Record<string, boolean>>;
  readonly updateEditorSettings: {
    readonly galleryWithImageBlocks?: boolean;
    readonly rawStyles?: string;
    readonly rawFeatures?: string;
    readonly [extra: string]: unknown;
  };
  readonly showNotice: { readonly message: string };
  readonly showEditorHelp: undefined;
  readonly postHasBeenJustSaved: undefined;
  /** "light" or "dark"; anything else leaves the choice to the phone. */
  readonly preferredColorScheme: unknown;
  readonly notifyModalClosed: undefined;
}

export interface Subscription {
  remove(): void;
}

const subscribeTo =
  <Name extends keyof HostEvents>(event: Name) =>
  (listener: (payload: HostEvents[Name]) => void): Subscription =>
    hostEvents.addListener(event, (payload: unknown) => {
      if (!isForNextEditor(event)) listener(payload as HostEvents[Name]);
    });

export const subscribeParentGetHtml = subscribeTo('requestGetHtml');
export const subscribeParentToggleHTMLMode = subscribeTo('toggleHTMLMode');
export const subscribeUpdateHtml = subscribeTo('updateHtml');
export const subscribeReplaceBlock = subscribeTo('replaceBlock');
export const subscribeSetTitle = subscribeTo('setTitle');
export const subscribeSetFocusOnTitle = subscribeTo('setFocusOnTitle');
export const subscribeMediaAppend = subscribeTo('mediaAppend');
export const subscribeMediaUpload = subscribeTo('mediaUpload');
export const subscribeMediaSave = subscribeTo('mediaSave');
export const subscribeFeaturedImageIdNativeUpdated = subscribeTo('featuredImageIdNativeUpdated');
export const subscribeUpdateCapabilities = subscribeTo('updateCapabilities');
export const subscribeUpdateEditorSettings = subscribeTo('updateEditorSettings');
export const subscribeShowNotice = subscribeTo('showNotice');
export const subscribeShowEditorHelp = subscribeTo('showEditorHelp');
export const subscribePostSaveEvent = subscribeTo('postHasBeenJustSaved');
export const subscribePreferredColorScheme = subscribeTo('preferredColorScheme');
const subscribeModalClosed = subscribeTo('notifyModalClosed');

/** Only Android closes a sheet from outside; elsewhere there is nothing to listen to. */
export const subscribeAndroidModalClosed = (listener: () => void): Subscription | undefined =>
  isAndroid() ? subscribeModalClosed(listener) : undefined;
