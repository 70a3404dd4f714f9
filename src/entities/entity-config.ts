import { pascalCase } from 'es-toolkit';
import { type Block, getBlockTypes, serializeAndClean } from '@/content';
import { __, createSelector } from '@/platform';
import type { Edits, EntityRecord } from './record';

type FieldSet = Readonly<Record<string, true>>;

/** One kind of site record: where it lives and which of its fields edits treat specially. */
export interface EntityConfig {
  /** The group that the entity belongs to: "root", "postType" or "taxonomy". */
  readonly kind: string;
  readonly name: string;
  readonly label?: string;
  readonly baseURL: string;
  /** Query arguments that are added to every read. */
  readonly baseURLParams?: Readonly<Record<string, unknown>>;
  /** Name of the field that identifies a record; "id" when absent. */
  readonly key?: string;
  readonly plural?: string;
  /**
   * Fields that are never sent to the site. An edit of these alone makes no undo level and no
   * record dirty.
   */
  readonly transientEdits?: FieldSet;
  /** Fields whose edits are laid over their present value. */
  readonly mergedEdits?: FieldSet;
  /** Fields that are stored as a record whose `raw` member is what is read and edited. */
  readonly rawAttributes?: readonly string[];
  readonly getTitle?: (record: EntityRecord) => string;
  /** Gives further fields for a save that is no autosave. */
  readonly __unstablePrePersist?: (
    persisted: EntityRecord | undefined,
    edits: Edits,
  ) => EntityRecord;
  readonly __unstable_rest_base?: string;
  readonly __experimentalNoFetch?: boolean;
  /** The site has listed it. */
  readonly isOfSite?: true;
}

export const DEFAULT_ENTITY_KEY = 'id';

export const keyFieldOf = (config: EntityConfig): string => config.key ?? DEFAULT_ENTITY_KEY;

export const editContext = { context: 'edit' };

const rootTable = [
  {
    name: '__unstableBase',
    label: 'Base',
    path: '/',
    baseURLParams: {
      _fields:
        'description,gmt_offset,home,name,site_icon,site_icon_url,site_logo,timezone_string,url',
    },
  },
  {
    name: 'site',
    label: 'Site',
    path: '/qz/v2/settings',
    getTitle: (record: EntityRecord) => record.title ?? __('Site Title'),
  },
  {
    name: 'postType',
    label: 'Post Type',
    path: '/qz/v2/types',
    key: 'slug',
    baseURLParams: editContext,
  },
  {
    name: 'media',
    label: 'Media',
    path: '/qz/v2/media',
    baseURLParams: editContext,
    plural: 'mediaItems',
    rawAttributes: ['caption', 'title', 'description'],
  },
  {
    name: 'taxonomy',
    label: 'Taxonomy',
    path: '/qz/v2/taxonomies',
    key: 'slug',
    baseURLParams: editContext,
    plural: 'taxonomies',
  },
  {
    name: 'sidebar',
    label: 'Widget areas',
    path: '/qz/v2/sidebars',
    baseURLParams: editContext,
    plural: 'sidebars',
    transientEdits: { blocks: true },
  },
  {
    name: 'widget',
    label: 'Widgets',
    path: '/qz/v2/widgets',
    baseURLParams: editContext,
    plural: 'widgets',
    transientEdits: { blocks: true },
  },
  {
    name: 'widgetType',
    label: 'Widget types',
    path: '/qz/v2/widget-types',
    baseURLParams: editContext,
    plural: 'widgetTypes',
  },
  {
    name: 'user',
    label: 'User',
    path: '/qz/v2/users',
    baseURLParams: editContext,
    plural: 'users',
  },
  {
    name: 'comment',
    label: 'Comment',
    path: '/qz/v2/comments',
    baseURLParams: editContext,
    plural: 'comments',
  },
  {
    name: 'menu',
    label: 'Menu',
    path: '/qz/v2/menus',
    baseURLParams: editContext,
    plural: 'menus',
  },
  {
    name: 'menuItem',
    label: 'Menu Item',
    path: '/qz/v2/menu-items',
    baseURLParams: editContext,
    plural: 'menuItems',
    rawAttributes: ['title'],
  },
  {
    name: 'menuLocation',
    label: 'Menu Location',
    path: '/qz/v2/menu-locations',
    key: 'name',
    baseURLParams: editContext,
    plural: 'menuLocations',
  },
  {
    name: 'globalStyles',
    label: 'Global Styles',
    path: '/qz/v2/global-styles',
    baseURLParams: editContext,
    plural: 'globalStylesVariations',
    getTitle: (record: EntityRecord) => record.title?.rendered || record.title,
  },
  {
    name: 'theme',
    label: 'Themes',
    path: '/qz/v2/themes',
    key: 'stylesheet',
    baseURLParams: editContext,
  },
  {
    name: 'plugin',
    label: 'Plugins',
    path: '/qz/v2/plugins',
    key: 'plugin',
    baseURLParams: editContext,
  },
] as const;

type RootRow = (typeof rootTable)[number];
export type RootEntityName = RootRow['name'];
/** The name of the generated list methods, without their prefix. */
export type RootEntityPlural = {
  [Row in RootRow as Row['name']]: Row extends { readonly plural: infer Plural extends string }
    ? Capitalize<Plural>
    : `${Capitalize<Row['name']>}s`;
}[RootEntityName];

export const rootEntitiesConfig: readonly EntityConfig[] = rootTable.map(
  ({ label, path, ...fields }) => ({
    kind: 'root',
    baseURL: path,
    ...fields,
    // The label is looked up when it is read: the language is set after this module has loaded.
    get label() {
      return __(label);
    },
  }),
);

const findRow = (kind: string, name: string) =>
  rootEntitiesConfig.find((row) => row.kind === kind && row.name === name);

/** The name of a generated method: ("root", "media") gives "getMedia", its list "getMediaItems". */
export function getMethodName(kind: string, name: string, prefix = 'get', usePlural = false) {
  const kindPart = kind === 'root' ? '' : pascalCase(kind);
  const plural = usePlural ? findRow(kind, name)?.plural : undefined;
  const namePart = plural ? pascalCase(plural) : pascalCase(name) + (usePlural ? 's' : '');
  return `${prefix}${kindPart}${namePart}`;
}

export const postTypeFields = {
  transientEdits: { blocks: true, selection: true },
  mergedEdits: { meta: true },
  rawAttributes: ['title', 'excerpt', 'content'],
} as const;

const editedPostTypes = new Map([
  ['post', '/qz/v2/posts'],
  ['page', '/qz/v2/pages'],
  ['attachment', '/qz/v2/media'],
  ['qz_block', '/qz/v2/blocks'],
]);

/**
 * The post types known without asking the site. The host may open a post of any type, so the given
 * one is always among them.
 */
export function getEditedPostTypes(postType?: string): EntityConfig[] {
  const paths = new Map(editedPostTypes);
  if (postType && !paths.has(postType)) paths.set(postType, `/qz/v2/${postType}`);
  return Array.from(paths, ([name, baseURL]) => ({
    kind: 'postType',
    name,
    baseURL,
    ...postTypeFields,
  }));
}

/** The content that a list of blocks stands for, written once for each list. */
const getBlocksContent: (blocks: readonly Block[]) => string = createSelector(
  serializeAndClean,
  (blocks) => [blocks, getBlockTypes()],
);

/**
 * The value that edits of blocks set as a record's `content`: the text is made when somebody reads
 * it, so that typing never writes the post.
 */
export const computeContent = ({ blocks = [] }: EntityRecord): string => getBlocksContent(blocks);

/**
 * The content of an edited record. Its blocks go before its text, which may be older than they are.
 */
export function readContent(record: EntityRecord): string | undefined {
  const { content, blocks } = record;
  if (typeof content === 'function') return content(record);
  return blocks ? getBlocksContent(blocks) : content;
}
