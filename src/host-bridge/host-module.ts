/** A file that the host picked, took or edited. Further fields are the host's. */
export interface HostMedia {
  /** The host's own id until the file is uploaded, then the site's. */
  readonly id: number | string;
  readonly url: string;
  /** Kind of the file: "image", "video", "audio" or another one. */
  readonly type?: string;
  readonly [extra: string]: unknown;
}

/** A place of the host's from which media can come. */
export interface MediaOption {
  readonly value: string;
  readonly label: string;
  readonly icon?: unknown;
}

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

/** The calls that a host application answers, each under its own name there. */
export interface HostModule {
  /** Whether the phone was dark when the editor started. */
  readonly isInitialColorSchemeDark: boolean;

  /**
   * Sends a request to the site. Rejects with a record whose `code` is the HTTP status, when there
   * is one.
   */
  fetchRequest(path: string, enableCaching?: boolean): Promise<unknown>;
  postRequest(path: string, data: Readonly<Record<string, unknown>>): Promise<unknown>;

  provideToNative_Html(html: string, title: string, changed: boolean, counts: ContentCounts): void;
  editorDidMount(unsupportedBlockNames: readonly string[]): void;
  editorDidAutosave(): void;
  editorDidLayout(): void;
  editorDidEmitLog(message: string, level: number): void;

  requestMediaPickFrom(
    source: string,
    allowedTypes: readonly string[],
    multiple: boolean,
    callback: (media?: HostMedia | MediaFiles) => void,
  ): void;
  getOtherMediaOptions(
    allowedTypes: readonly string[],
    callback: (options: readonly MediaOption[]) => void,
  ): void;
  requestMediaImport(url: string, callback: (id?: MediaId, url?: string) => void): void;
  requestMediaEditor(mediaUrl: string, callback: (media?: HostMedia) => void): void;

  mediaUploadSync(): void;
  mediaSaveSync(): void;
  mediaFilesBlockReplaceSync(mediaFiles: MediaFiles, clientId: string): void;
  requestMediaFilesEditorLoad(mediaFiles: MediaFiles, clientId: string): void;
  requestMediaFilesFailedRetryDialog(mediaFiles: MediaFiles): void;
  requestMediaFilesSaveCancelDialog(mediaFiles: MediaFiles): void;
  requestMediaFilesUploadCancelDialog(mediaFiles: MediaFiles): void;
  requestImageUploadCancelDialog(mediaId: MediaId): void;
  requestImageFailedRetryDialog(mediaId: MediaId): void;
  requestImageUploadCancel(mediaId: MediaId): void;
  requestImageFullscreenPreview(url: string, sourceUrl?: string): void;
  requestEmbedFullscreenPreview(html: string, title: string): void;
  setFeaturedImage(mediaId: MediaId): void;

  requestUnsupportedBlockFallback(
    html: string,
    clientId: string,
    blockName: string,
    blockTitle: string,
  ): void;
  actionButtonPressed(buttonId: string): void;
  requestPreview(): void;

  requestBlockTypeImpressions(callback: (impressions: BlockTypeImpressions) => void): void;
  setBlockTypeImpressions(impressions: BlockTypeImpressions): void;
  requestFocalPointPickerTooltipShown(callback: (shown: boolean) => void): void;
  setFocalPointPickerTooltipShown(shown: boolean): void;

  /**
   * Lets the person choose somebody. This and the next call settle with the text of the choice, and
   * reject when there was none.
   */
  showUserSuggestions(): Promise<string>;
  showXpostSuggestions(): Promise<string>;

  requestContactCustomerSupport(): void;
  requestGotoCustomerSupportOptions(): void;
  generateHapticFeedback(): void;
  sendEventToHost(
    eventName: string,
    properties: Readonly<Record<string, unknown>>,
  ): Promise<unknown>;
}
