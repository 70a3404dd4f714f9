import type { Block, Template } from '@/content';
import type { TemplateLock } from '../state';
import type {
  ColorObject,
  FontSizeObject,
  GradientObject,
  ThemeFeatures,
  ThemeStyles,
} from './theme';

/** What is allowed: everything, nothing, or the block types of these names. */
export type AllowList = boolean | readonly string[];

/**
 * Whether a list allows a block type. No name stands for the top level, which counts as the post's
 * content.
 */
export function isAllowed<Fallback>(
  list: AllowList | null | undefined,
  name: string | null,
  fallback: Fallback,
): boolean | Fallback {
  if (typeof list === 'boolean') return list;
  if (!list) return fallback;
  return list.includes(name ?? 'core/post-content');
}

export interface BlockPattern {
  readonly name: string;
  readonly title?: string;
  /** The pattern's blocks as they stand in a post. */
  readonly content: string;
  /** Whether the inserter shows the pattern; true when absent. */
  readonly inserter?: boolean;
  /** Block types in whose place the pattern can be offered. */
  readonly blockTypes?: readonly string[];
  readonly [extra: string]: unknown;
}

export interface BlockPatternCategory {
  readonly name: string;
  readonly label?: string;
}

export interface ParsedPattern extends BlockPattern {
  readonly blocks: readonly Block[];
}

export interface ReusableBlockRecord {
  readonly id: number | string;
  readonly title?: { readonly raw?: string };
  readonly content?: unknown;
  readonly [extra: string]: unknown;
}

/** A file to be put on the site: of the phone, where it has an address, or of the browser. */
export type UploadFile = Blob | { readonly uri: string };

export interface UploadedMedia {
  /** The site's id of the file; absent until the file is there. */
  readonly id?: number | string;
  readonly url: string;
}

export interface MediaUploadOptions {
  readonly filesList: ArrayLike<UploadFile>;
  /** Called with all files at once, and again whenever one has arrived on the site. */
  readonly onFileChange: (media: readonly UploadedMedia[]) => void;
  /** Called when the site doesn't take a file, with its place in the list. The person has been told. */
  readonly onFailure?: (index: number) => void;
  /**
   * Kinds of files, such as "image" and "video"; all when absent. Files that don't tell their type
   * pass.
   */
  readonly allowedTypes?: readonly string[];
}

/** Something on the site that a link could point to. */
export interface LinkSuggestion {
  readonly id: number | string;
  readonly url: string;
  readonly title: string;
  /** Kind of the page: "page", "category", "attachment" … */
  readonly type: string;
  readonly kind: 'post-type' | 'taxonomy' | 'media';
}

export interface LinkSearchOptions {
  /** Whether the list is for somebody who has typed nothing yet: it is shorter. */
  readonly isInitialSuggestions?: boolean;
  /** The one source to search; all when absent. */
  readonly type?: 'post' | 'term' | 'post-format' | 'attachment';
  readonly subtype?: string;
  readonly page?: number;
  readonly perPage?: number;
}

/**
 * A picture, film or sound that the inserter offers. What further fields there are depends on its
 * source.
 */
export interface InserterMediaItem {
  /** The site's id of the file; absent when it isn't there. */
  readonly id?: number;
  readonly title?: unknown;
  readonly url?: string;
  readonly previewUrl?: string | null;
  readonly caption?: string;
  readonly alt?: string;
  readonly [extra: string]: unknown;
}

/** A source of media for the inserter. */
export interface InserterMediaCategory {
  readonly name: string;
  readonly labels: { readonly name: string; readonly search_items: string };
  readonly mediaType: 'image' | 'video' | 'audio';
  /** Rejects when the source doesn't answer. */
  fetch(query?: Readonly<Record<string, unknown>>): Promise<readonly InserterMediaItem[]>;
  /** The address at which a picture that should not be there is reported. */
  readonly getReportUrl?: (item: { readonly sourceId: string }) => string;
  /** Whether the files lie elsewhere than on the site. */
  readonly isExternalResource?: true;
}

/**
 * What the editor may do and offer. The editor's screen lays its own values over the defaults; what
 * a plug-in adds is kept, too.
 */
export interface BlockEditorSettings {
  // The host application and its phone.
  /** What the host can do; a switch that is missing is off. */
  readonly capabilities?: Readonly<Record<string, boolean>>;
  readonly hostAppNamespace?: string;
  readonly locale?: string;
  readonly isRTL?: boolean;
  /** How many more times the inserter marks a block type as new, by the type's name. */
  readonly impressions?: Readonly<Record<string, number>>;

  // What may be done to blocks.
  readonly allowedBlockTypes?: AllowList;
  readonly canLockBlocks?: boolean;
  readonly template?: Template;
  readonly templateLock?: TemplateLock;
  readonly readOnly?: boolean;
  readonly generateAnchors?: boolean;

  // What the inserter offers.
  readonly __experimentalReusableBlocks?: readonly ReusableBlockRecord[];
  readonly __experimentalBlockPatterns?: readonly BlockPattern[];
  readonly __experimentalBlockPatternCategories?: readonly BlockPatternCategory[];
  /** Whether new blocks become the first ones of the post. */
  readonly __experimentalShouldInsertAtTheTop?: boolean;
  /** The style that the person prefers for a block type, by the type's name. */
  readonly __experimentalPreferredStyleVariations?: {
    readonly value?: Readonly<Record<string, string>>;
  };
  readonly __unstableHasCustomAppender?: boolean;

  // Media and links.
  readonly imageDefaultSize?: string;
  readonly imageSizes?: readonly { readonly slug: string; readonly name: string }[];
  readonly __experimentalFetchLinkSuggestions?: (
    search: string,
    options?: LinkSearchOptions,
  ) => Promise<readonly LinkSuggestion[]>;

  // The theme.
  /** In a web page, the style sheets that its posts wear. */
  readonly styles?: readonly {
    readonly css?: string;
    readonly baseURL?: string;
    readonly assets?: string | readonly string[];
  }[];
  readonly supportsLayout?: boolean;
  /** In a web page, leaves the layout of containers to the theme alone. */
  readonly disableLayoutStyles?: boolean;
  /** In a web page, leaves only the theme's own spaces to choose. */
  readonly disableCustomSpacingSizes?: boolean;
  readonly colors?: readonly ColorObject[];
  readonly gradients?: readonly GradientObject[];
  readonly fontSizes?: readonly FontSizeObject[];
  readonly disableCustomColors?: boolean;
  readonly disableCustomGradients?: boolean;
  readonly disableCustomFontSizes?: boolean;
  readonly enableCustomLineHeight?: boolean;
  readonly enableCustomSpacing?: boolean;
  /** Units that sizes can have; true allows all. */
  readonly enableCustomUnits?: boolean | readonly string[];
  readonly __experimentalFeatures?: ThemeFeatures;
  /** The theme's styles; null without a theme. */
  readonly __experimentalGlobalStylesBaseStyles?: ThemeStyles | null;

  // For plug-ins alone.
  readonly clearBlockSelection?: boolean;
  readonly __experimentalCanUserUseUnfilteredHTML?: boolean;
  readonly __experimentalPreferPatternsOnRoot?: boolean;
  readonly __experimentalBlockDirectory?: boolean;
  readonly inserterMediaCategories?: readonly InserterMediaCategory[];
  readonly enableVistafoldMediaCategory?: boolean;
  readonly __mobileEnablePageTemplates?: boolean;
  /** Puts files on the site; absent when the person may not. */
  readonly mediaUpload?: (options: MediaUploadOptions) => void;
  /** In bytes; 0 sets no limit. */
  readonly maxUploadFileSize?: number;
  readonly allowedMimeTypes?: Readonly<Record<string, string>> | null;
  readonly imageEditing?: boolean;
  /** What the site can tell about an external address. */
  readonly __experimentalFetchRichUrlData?: (url: string) => Promise<unknown>;
  /** Makes a page to link to. */
  readonly __experimentalCreatePageEntity?: (page: object) => Promise<unknown>;
  readonly __experimentalUserCanCreatePages?: boolean;
  readonly pageOnFront?: number;
  readonly alignWide?: boolean;
  /** How wide the text of a post gets, in points. The canvas has its own limits. */
  readonly maxWidth?: number;
  readonly hasFixedToolbar?: boolean;
  readonly focusMode?: boolean;
  readonly outlineMode?: boolean;
  readonly blockInspectorAnimation?: Readonly<Record<string, unknown>>;
  readonly __unstableGalleryWithImageBlocks?: boolean;
  readonly __unstableIsPreviewMode?: boolean;
  readonly __unstableResolvedAssets?: {
    readonly styles: readonly unknown[];
    readonly scripts: readonly unknown[];
  };
  readonly __experimentalUndo?: () => void;
}
