import { type Block, getDefaultBlockName, getFreeformContentHandlerName } from '@/content';
import type { BlockSelection } from '@/document';
import { coreStore, type EntityRecord, type RecordKey, readContent } from '@/entities';
import { createRegistrySelector, createSelector, type SelectorsOf } from '@/platform';
import type { EditorSettings, EditorState, SiteSavingSlices } from './editor';
import { AUTOSAVE_PROPERTIES, EDIT_MERGE_PROPERTIES, getPostRawValue } from './post-fields';
import { preferencesStore } from './preferences';

type State = EditorState;

/** Shared, so that a view sees no change where there is still nothing. */
const nothing: EntityRecord = {};
const noBlocks: readonly Block[] = [];

export const __unstableIsEditorReady = (state: State): boolean => state.isReady;
export const getCurrentPostId = (state: State): RecordKey | null => state.postId;
export const getCurrentPostType = (state: State): string | null => state.postType;
export const getEditorSettings = (state: State): EditorSettings => state.editorSettings;
export const isPostTitleSelected = (state: State): boolean => state.postTitle.isSelected;

export const isPostLocked = ({ postLock }: State): boolean => Boolean(postLock?.isLocked);
export const isPostLockTakeover = ({ postLock }: State): boolean => Boolean(postLock?.isTakeover);
export const getPostLockUser = ({ postLock }: State) => postLock?.user;
export const getActivePostLock = ({ postLock }: State) => postLock?.activePostLock;
export const isPostSavingLocked = (state: State): boolean =>
  Object.keys(state.postSavingLock).length > 0;

export const isPostAutosavingLocked = (state: EditorState & SiteSavingSlices): boolean =>
  Object.keys(state.postAutosavingLock ?? {}).length > 0;
export const isDeletingPost = (state: EditorState & SiteSavingSlices): boolean =>
  Boolean(state.deleting?.pending);

type PostArguments = readonly ['postType', string, RecordKey];

/** A selector that asks the entity store about the post; `before` is its answer without one. */
const ofPost = <Result>(
  before: Result,
  read: (core: SelectorsOf<typeof coreStore>, post: PostArguments) => Result,
) =>
  createRegistrySelector(
    (select) =>
      ({ postType, postId }: State): Result =>
        postType ? read(select(coreStore), ['postType', postType, postId ?? undefined]) : before,
  );

export const getCurrentPost = ofPost(
  nothing,
  (core, post) => core.getRawEntityRecord(...post) ?? nothing,
);
export const getPostEdits = ofPost(
  nothing,
  (core, post) => core.getEntityRecordEdits(...post) ?? nothing,
);
export const isEditedPostDirty = ofPost<boolean>(false, (core, post) =>
  core.hasEditsForEntityRecord(...post),
);
export const isSavingPost = ofPost<boolean>(false, (core, post) =>
  core.isSavingEntityRecord(...post),
);
export const didPostSaveRequestFail = ofPost(false, (core, post) =>
  Boolean(core.getLastEntitySaveError(...post)),
);
export const didPostSaveRequestSucceed = (state: State): boolean => !didPostSaveRequestFail(state);

export const hasEditorUndo = createRegistrySelector(
  (select) => (_state: State) => select(coreStore).hasUndo(),
);
export const hasEditorRedo = createRegistrySelector(
  (select) => (_state: State) => select(coreStore).hasRedo(),
);

export const getEditedPostContent = ofPost(
  '',
  (core, post): string => readContent(core.getEditedEntityRecord(...post)) || '',
);

/** Whether the list names a record that isn't the post. */
const hasOtherRecords = (
  list: '__experimentalGetDirtyEntityRecords' | '__experimentalGetEntitiesBeingSaved',
) =>
  createRegistrySelector((select) => (state: State): boolean => {
    const { type, id } = getCurrentPost(state);
    return select(coreStore)
      [list]()
      .some(({ kind, name, key }) => kind !== 'postType' || name !== type || key !== id);
  });

export const hasNonPostEntityChanges = hasOtherRecords('__experimentalGetDirtyEntityRecords');
export const isSavingNonPostEntityChanges = hasOtherRecords('__experimentalGetEntitiesBeingSaved');

export const getPostTypeLabel = createRegistrySelector(
  (select) =>
    ({ postType }: State): string | undefined =>
      postType ? select(coreStore).getPostType(postType)?.labels?.singular_name : undefined,
);

export const isPublishSidebarEnabled = createRegistrySelector(
  (select) => (): boolean =>
    Boolean(select(preferencesStore).get('core/edit-post', 'isPublishSidebarEnabled')),
);

export const getAutosaveAttribute = createRegistrySelector(
  (select) =>
    ({ postType, postId }: State, name: string): any => {
      const isKept = AUTOSAVE_PROPERTIES.includes(name) || name === 'preview_link';
      if (!postType || !isKept) return undefined;
      const { getAutosave, getCurrentUser } = select(coreStore);
      const autosave = getAutosave(postType, postId ?? undefined, getCurrentUser()?.id);
      return getPostRawValue(autosave?.[name]);
    },
);

export function getCurrentPostAttribute(state: State, name: string): any {
  if (name === 'type') return state.postType;
  if (name === 'id') return state.postId;
  const post = getCurrentPost(state);
  return Object.hasOwn(post, name) ? getPostRawValue(post[name]) : undefined;
}

export function getEditedPostAttribute(state: State, name: string): any {
  if (name === 'content') return getEditedPostContent(state);
  const edits = getPostEdits(state);
  if (!Object.hasOwn(edits, name)) return getCurrentPostAttribute(state, name);
  return EDIT_MERGE_PROPERTIES.has(name)
    ? { ...getCurrentPostAttribute(state, name), ...edits[name] }
    : edits[name];
}

export const getEditorBlocks = (state: State): readonly Block[] =>
  getEditedPostAttribute(state, 'blocks') ?? noBlocks;

export const getEditorSelection = (state: State): BlockSelection | undefined =>
  getEditedPostAttribute(state, 'selection');

export const hasChangedContent = (state: State): boolean => 'content' in getPostEdits(state);

export const isEditedPostNew = (state: State): boolean =>
  getCurrentPost(state).status === 'auto-draft';

export const isCleanNewPost = (state: State): boolean =>
  !isEditedPostDirty(state) && isEditedPostNew(state);

/** Only a post of one plain text block has to be written to know. */
export function isEditedPostEmpty(state: State): boolean {
  const blocks = getEditorBlocks(state);
  const textBlocks = [getDefaultBlockName(), getFreeformContentHandlerName()];
  if (blocks.length > 1 || (blocks.length === 1 && !textBlocks.includes(blocks[0].name)))
    return false;
  return !getEditedPostContent(state);
}

/** A phone's host takes any post, an empty one too. */
export const isEditedPostSaveable = (state: State): boolean => !isSavingPost(state);

export const isEditedPostAutosaveable = (state: State): boolean =>
  isEditedPostSaveable(state) && (hasChangedContent(state) || isEditedPostDirty(state));

/** The save that is running, when it is one of this kind. */
const isSavingAs = (kind: 'isAutosave' | 'isPreview') => (state: State) =>
  isSavingPost(state) && Boolean(state.saving.options?.[kind]);

export const isAutosavingPost = isSavingAs('isAutosave');
export const isPreviewingPost = isSavingAs('isPreview');

export const canUserUseUnfilteredHTML = (state: State): boolean =>
  'qz:action-unfiltered-html' in (getCurrentPost(state)._links ?? nothing);

export const getCurrentPostRevisionsCount = (state: State): number =>
  getCurrentPost(state)._links?.['version-history']?.[0]?.count ?? 0;

export const getCurrentPostLastRevisionId = (state: State): RecordKey | null =>
  getCurrentPost(state)._links?.['predecessor-version']?.[0]?.id ?? null;

const formats: Readonly<Record<string, string>> = {
  'core/image': 'image',
  'core/quote': 'quote',
  'core/pullquote': 'quote',
  'core/gallery': 'gallery',
  'core/video': 'video',
  'core/audio': 'audio',
};

const embedFormats: Readonly<Record<string, string>> = {
  youtube: 'video',
  vimeo: 'video',
  spotify: 'audio',
  soundcloud: 'audio',
};

/** The post format that a post of one thing, with a paragraph about it at most, looks like. */
export function getSuggestedPostFormat(state: EditorState): string | null {
  const [first, second, ...others] = getEditorBlocks(state);
  if (!first || others.length > 0 || (second && second.name !== 'core/paragraph')) return null;
  if (!second && first.name === 'core/embed')
    return embedFormats[first.attributes.providerNameSlug] ?? null;
  return formats[first.name] ?? null;
}

/** The areas that the icon set has a glyph for, under their own names. */
const drawnAreas = ['header', 'footer', 'sidebar'];

/** The name of an area's glyph in the icon set. */
const getTemplatePartIcon = (name: string): string =>
  drawnAreas.includes(name) ? name : 'symbolFilled';

export const __experimentalGetDefaultTemplateTypes = (
  state: State,
): readonly EntityRecord[] | undefined => state.editorSettings.defaultTemplateTypes;

export const __experimentalGetDefaultTemplatePartAreas = createSelector(
  (state: State): readonly EntityRecord[] =>
    (state.editorSettings.defaultTemplatePartAreas ?? []).map((area) => ({
      ...area,
      icon: getTemplatePartIcon(area.icon),
    })),
  (state) => [state.editorSettings.defaultTemplatePartAreas],
);

export const __experimentalGetDefaultTemplateType = (state: State, slug: string): EntityRecord =>
  Object.values(__experimentalGetDefaultTemplateTypes(state) ?? nothing).find(
    (type) => type.slug === slug,
  ) ?? nothing;

const textOf = (value: string | EntityRecord | undefined, member: string): string | undefined =>
  typeof value === 'string' ? value : value?.[member];

/** What a template is called, described and drawn as. */
export function __experimentalGetTemplateInfo(state: State, template?: EntityRecord): EntityRecord {
  if (!template) return nothing;
  const { slug, area } = template;
  const defaults = __experimentalGetDefaultTemplateType(state, slug);
  const title = textOf(template.title, 'rendered');
  const areas = __experimentalGetDefaultTemplatePartAreas(state);
  return {
    title: title && title !== slug ? title : defaults.title || slug,
    description: textOf(template.description, 'raw') || defaults.description,
    icon: areas.find((candidate) => candidate.area === area)?.icon ?? 'layout',
  };
}
