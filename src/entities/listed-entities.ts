import { startCase } from 'es-toolkit';
import { apiFetch } from '@/platform';
import type { Context } from './action';
import { type EntityConfig, editContext, postTypeFields } from './entity-config';
import type { Edits, EntityRecord } from './record';

const isUntitled = (title: unknown) => !title || title === 'Auto Draft';

/**
 * Fields for the first save of a new post: it becomes a draft and loses the site's placeholder
 * title.
 */
export function prePersistPostType(
  persisted: EntityRecord | undefined,
  edits: Edits,
): EntityRecord {
  if (persisted?.status !== 'auto-draft') return {};
  return {
    ...(!edits.status && { status: 'draft' }),
    ...(isUntitled(edits.title) && isUntitled(persisted.title) && { title: '' }),
  };
}

/** Where the records of a post type or taxonomy live, by the site's description of it. */
export const restPathOf = ({ rest_namespace = 'qz/v2', rest_base }: EntityRecord): string =>
  `/${rest_namespace}/${rest_base}`;

function describePostType(name: string, description: EntityRecord): EntityConfig {
  const isTemplate = name === 'qz_template' || name === 'qz_template_part';
  return {
    kind: 'postType',
    name,
    label: description.name,
    baseURL: restPathOf(description),
    baseURLParams: editContext,
    ...postTypeFields,
    getTitle: (record) =>
      record.title?.rendered ||
      record.title ||
      (isTemplate ? startCase(record.slug ?? '') : String(record.id)),
    ...(!isTemplate && { __unstablePrePersist: prePersistPostType }),
    __unstable_rest_base: description.rest_base,
  };
}

const describeTaxonomy = (name: string, description: EntityRecord): EntityConfig => ({
  kind: 'taxonomy',
  name,
  label: description.name,
  baseURL: restPathOf(description),
  baseURLParams: editContext,
});

const loader = (
  kind: string,
  path: string,
  describe: (name: string, description: EntityRecord) => EntityConfig,
) => ({
  kind,
  async loadEntities(): Promise<readonly EntityConfig[]> {
    const descriptions = (await apiFetch({ path })) ?? {};
    return Object.entries<EntityRecord>(descriptions).map(([name, description]) => ({
      ...describe(name, description),
      isOfSite: true,
    }));
  },
});

/** How the entities of each kind are loaded that the site lists. */
export const additionalEntityConfigLoaders = [
  loader('postType', '/qz/v2/types?context=view', describePostType),
  loader('taxonomy', '/qz/v2/taxonomies?context=view', describeTaxonomy),
];

/** Loads the entities of a kind when none of them is known yet. */
export const getOrLoadEntitiesConfig =
  (kind: string) =>
  async ({ select, dispatch }: Context): Promise<readonly EntityConfig[]> => {
    const known = select.getEntitiesConfig(kind);
    if (known.length > 0) return known;
    const entities = await additionalEntityConfigLoaders
      .find((candidate) => candidate.kind === kind)
      ?.loadEntities();
    if (!entities) return [];
    dispatch({ type: 'ADD_ENTITIES', entities });
    return entities;
  };

export async function loadEntityConfig(
  { dispatch }: Context,
  kind: string,
  name: string,
): Promise<EntityConfig | undefined> {
  const configs = await dispatch(getOrLoadEntitiesConfig(kind));
  return configs.find((config) => config.name === name);
}
