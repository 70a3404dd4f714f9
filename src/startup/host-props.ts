import type { TranslationCatalogue } from '@/platform';

/** The host's switches; one that is missing is off. */
export type Capabilities = Readonly<Record<string, boolean>>;

/** What the host hands over when it creates the editor. Every field may be left out. */
export interface HostProps {
  /** Locale code of the interface, such as "pt-br". */
  readonly locale?: string;
  /** Laid over the catalogue of every text domain. */
  readonly translations?: TranslationCatalogue;
  /** The post's stored text. */
  readonly initialData?: string;
  readonly initialHtmlModeEnabled?: boolean;
  readonly initialTitle?: string;
  readonly postType?: string;
  readonly hostAppNamespace?: string;
  readonly featuredImageId?: number;
  readonly capabilities?: Capabilities | null;
  /** The theme's styles and features, each as JSON text. */
  readonly rawStyles?: string;
  readonly rawFeatures?: string;
  readonly galleryWithImageBlocks?: boolean;
  readonly vantrelState?: {
    readonly blogId?: number;
    readonly isVantrelActive?: boolean;
    readonly userData?: unknown;
    readonly siteFragment?: unknown;
  } | null;
}

/** What the editor screen is rendered with. */
export interface BlockEditorProps
  extends Omit<HostProps, 'initialData' | 'translations' | 'vantrelState'> {
  readonly initialHtml?: string;
  readonly initialTitle: string;
  readonly postType: string;
  readonly capabilities: Capabilities;
}

export const toEditorProps = ({
  initialTitle = 'Welcome to Folianter!',
  postType = 'post',
  ...props
}: HostProps): BlockEditorProps => ({
  initialHtml: props.initialData,
  initialHtmlModeEnabled: props.initialHtmlModeEnabled,
  initialTitle,
  postType,
  hostAppNamespace: props.hostAppNamespace,
  featuredImageId: props.featuredImageId,
  capabilities: props.capabilities ?? {},
  rawStyles: props.rawStyles,
  rawFeatures: props.rawFeatures,
  galleryWithImageBlocks: props.galleryWithImageBlocks,
  locale: props.locale,
});
