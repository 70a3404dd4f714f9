import { isBoolean, isNumber, isPlainObject, isString, pick } from 'es-toolkit';
import { type Capabilities, readHostRecord, type ThemeTexts } from '@/host-bridge';
import { type FieldChecks, optional, type TranslationCatalogue } from '@/platform';
import type { BlockEditorProps } from '@/screen';
import type { VantrelState } from '@/vantrel';

/**
 * What the host hands over when it creates the editor. Every field may be left out, and changes
 * nothing later.
 */
export interface HostProps extends ThemeTexts {
  /** Language of the interface with its region behind a hyphen, such as "pt-br"; else English. */
  readonly locale?: string;
  /** Laid over the catalogue of every text domain: a list of forms by the English text. */
  readonly translations?: TranslationCatalogue;
  /** The post's stored text. */
  readonly initialData?: string;
  readonly initialHtmlModeEnabled?: boolean;
  /** Null and "" are an empty title; without the field the post gets one that welcomes people. */
  readonly initialTitle?: string | null;
  /** "post" when absent; else "page" or another type of the site's. */
  readonly postType?: string;
  /** The application's name as people read it. */
  readonly hostAppNamespace?: string;
  /** The site's id of the picture. */
  readonly featuredImageId?: number;
  readonly capabilities?: Capabilities;
  /** Galleries hold image blocks unless this is false, for a site that doesn't know such galleries. */
  readonly galleryWithImageBlocks?: boolean;
  /**
   * What the site's plug-in is like. Without this it counts as active: for a site that lacks it, say
   * `{ isVantrelActive: false }`.
   */
  readonly vantrelState?: VantrelState;
}

const checks: FieldChecks<HostProps> = {
  locale: optional(isString),
  translations: optional(isPlainObject),
  initialData: optional(isString),
  initialHtmlModeEnabled: optional(isBoolean),
  initialTitle: optional((title) => title === null || isString(title)),
  postType: optional(isString),
  hostAppNamespace: optional(isString),
  featuredImageId: optional(isNumber),
  capabilities: optional(isPlainObject),
  rawStyles: optional(isString),
  rawFeatures: optional(isString),
  galleryWithImageBlocks: optional(isBoolean),
  vantrelState: optional(isPlainObject),
};

const hasForms = ([, forms]: readonly [string, unknown]): boolean =>
  Array.isArray(forms) && forms.every((form) => form === null || isString(form));

/** What is of the wrong type counts as absent: a post that opens is worth more than a setting. */
export function readHostProps(props: object): HostProps {
  const { translations, ...others } = readHostRecord('start properties', props, checks) ?? {};
  if (!translations) return others;
  return {
    ...others,
    translations: Object.fromEntries(Object.entries(translations).filter(hasForms)),
  };
}

/** Nothing else reaches the editor's screen, which has properties of its own. */
const passedOn = [
  'initialHtmlModeEnabled',
  'hostAppNamespace',
  'featuredImageId',
  'rawStyles',
  'rawFeatures',
  'galleryWithImageBlocks',
  'locale',
] as const;

export const toEditorProps = (props: HostProps): BlockEditorProps => {
  const { initialTitle = 'Welcome to Folianter!', postType = 'post', capabilities = {} } = props;
  const initialHtml = props.initialData;
  return { ...pick(props, passedOn), initialTitle, initialHtml, postType, capabilities };
};
