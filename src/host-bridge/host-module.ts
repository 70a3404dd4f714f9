/** A file that the host picked, took or edited. Further fields are the host's. */
export interface HostMedia {
  /**
   * The host's own until the file is uploaded, then the site's. A number, and not 0; only stories keep
   * texts. No other file has it, also not one of another phone.
   */
  readonly id: number | string;
  /**
   * Until the file is uploaded its place on the phone: a `file:`, `content:` or `ph:` address, or a path.
   * Every other one counts as the site's.
   */
  readonly url: string;
  /** Kind of the file: "image", "video", "audio" or another one. */
  readonly type?: string;
  readonly title?: string;
  /** What a picture shows, for those who can't see it. */
  readonly alt?: string;
  readonly caption?: string;
  readonly [extra: string]: unknown;
}

/** Where the host can take media from. An own source of the host's has the value of its option. */
export type MediaSource = 'DEVICE_MEDIA_LIBRARY' | 'DEVICE_CAMERA' | 'SITE_MEDIA_LIBRARY';

/** What may be picked; "any" stands for every kind of file. */
export type PickedType = 'image' | 'video' | 'audio' | 'any';

/** A source of the host's own. */
export interface MediaOption {
  readonly value: string;
  readonly label: string;
  readonly icon?: unknown;
}

/** Before `editorDidMount`, blocks and paragraphs aren't counted yet. */
export interface ContentCounts {
  readonly characterCount: number;
  readonly wordCount: number;
  readonly paragraphCount: number;
  readonly blockCount: number;
}

/** How many more times the inserter marks a block type as new, by the type's name. */
export type BlockTypeImpressions = Readonly<Record<string, number>>;

type MediaId = HostMedia['id'];
type MediaFiles = readonly HostMedia[];

/**
 * The calls that a host application answers, each under its own name there. They come with exactly
 * the arguments that stand here, but for two, which differ between the phones.
 */
export interface HostModule {
  /** Whether the phone was dark when the editor started. Not used yet. */
  readonly isInitialColorSchemeDark: boolean;

  /**
   * Sends a GET request to the site; settles with the answer, as JSON text or as a record. Rejects
   * with the HTTP status as `code`. Without one the request is sent again, up to twenty times.
   *
   * On iOS it comes with the path alone, on Android always with both arguments.
   */
  fetchRequest(path: string, enableCaching?: boolean): Promise<unknown>;
  /** Sends a POST request, whose body is the record as JSON. Settles as `fetchRequest` does. */
  postRequest(path: string, data: Readonly<Record<string, unknown>>): Promise<unknown>;

  /**
   * The answer to `requestGetHtml`; also comes before each change to the HTML mode or back.
   * `changed` says whether title or text differ from what the last such call brought, or from the
   * start, and not from what the host has saved.
   */
  provideToNative_Html(html: string, title: string, changed: boolean, counts: ContentCounts): void;
  /** The post can be edited. Brings the names of the blocks that can't. */
  editorDidMount(unsupportedBlockNames: readonly string[]): void;
  /** The post has changed. Comes with every letter. */
  editorDidAutosave(): void;
  /** The editor's height has changed. iOS only. */
  editorDidLayout(): void;
  /** Not used yet. */
  editorDidEmitLog(message: string, level: number): void;

  /**
   * Lets the person pick files. The callback gets one of them, a list when `multiple`, or nothing.
   * `source` may also be the value of an option of `getOtherMediaOptions`.
   */
  requestMediaPickFrom(
    source: MediaSource | MediaOption['value'],
    allowedTypes: readonly PickedType[],
    multiple: boolean,
    callback: (media?: HostMedia | MediaFiles) => void,
  ): void;
  /** Asks which sources of its own the host has for these types. */
  getOtherMediaOptions(
    allowedTypes: readonly PickedType[],
    callback: (options: readonly MediaOption[]) => void,
  ): void;
  /**
   * Puts a file of the phone on the site that the host hasn't picked, such as a pasted picture. The
   * callback gets the site's id and address, or nothing when that fails.
   */
  requestMediaImport(url: string, callback: (id?: MediaId, url?: string) => void): void;
  /** Lets the person edit a picture. The callback gets the new file, as if it had been picked. */
  requestMediaEditor(mediaUrl: string, callback: (media?: HostMedia) => void): void;

  /** Asks for a `mediaUpload` event for every upload, also for those that have ended. */
  mediaUploadSync(): void;
  /** Asks for a `mediaSave` event for every file of a story that is being saved. */
  mediaSaveSync(): void;
  /** A story's files are now in the block of that id. */
  mediaFilesBlockReplaceSync(mediaFiles: MediaFiles, clientId: string): void;
  /** Lets the person put a story together, which `replaceBlock` brings back. */
  requestMediaFilesEditorLoad(mediaFiles: MediaFiles, clientId: string): void;
  /** Asks what to do about uploads of a story that have failed. */
  requestMediaFilesFailedRetryDialog(mediaFiles: MediaFiles): void;
  /** Asks whether to stop saving a story. */
  requestMediaFilesSaveCancelDialog(mediaFiles: MediaFiles): void;
  /** Asks whether to stop the uploads of a story. */
  requestMediaFilesUploadCancelDialog(mediaFiles: MediaFiles): void;
  /** Asks whether to stop an upload. */
  requestImageUploadCancelDialog(mediaId: MediaId): void;
  /** Asks whether to try a failed upload again or to give it up. */
  requestImageFailedRetryDialog(mediaId: MediaId): void;
  /** Not used yet. */
  requestImageUploadCancel(mediaId: MediaId): void;
  /**
   * Shows a picture on the whole screen. On iOS it always comes with both arguments, the second of
   * which may be missing or empty; on Android with one address alone.
   */
  requestImageFullscreenPreview(url: string, sourceUrl?: string): void;
  /** Shows a page on the whole screen. Android only. */
  requestEmbedFullscreenPreview(html: string, title: string): void;
  /** Makes a picture of the site the post's featured image; 0 takes that away. */
  setFeaturedImage(mediaId: MediaId): void;

  /** Opens a block in the web editor. What becomes of it comes back as `replaceBlock`. */
  requestUnsupportedBlockFallback(
    html: string,
    clientId: string,
    blockName: string,
    blockTitle: string,
  ): void;
  /** The only button is "missing_block_alert_action_button". */
  actionButtonPressed(buttonId: string): void;
  requestPreview(): void;

  requestBlockTypeImpressions(callback: (impressions: BlockTypeImpressions) => void): void;
  setBlockTypeImpressions(impressions: BlockTypeImpressions): void;
  requestFocalPointPickerTooltipShown(callback: (shown: boolean) => void): void;
  setFocalPointPickerTooltipShown(shown: boolean): void;

  /**
   * Lets the person choose somebody. This and the next call settle with the name, without the "@" or
   * "+" before it, and reject when there was no choice.
   */
  showUserSuggestions(): Promise<string>;
  showXpostSuggestions(): Promise<string>;

  requestContactCustomerSupport(): void;
  requestGotoCustomerSupportOptions(): void;
  generateHapticFeedback(): void;
  /** Not used yet. */
  sendEventToHost(
    eventName: string,
    properties: Readonly<Record<string, unknown>>,
  ): Promise<unknown>;
}
