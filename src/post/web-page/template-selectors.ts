import type { EntityRecord } from '@/entities';
import { createSelector } from '@/platform';
import type { EditorState as State } from '../editor';

const nothing: EntityRecord = {};

/** Areas for which the icon set has a glyph under their own names. */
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

/** What a template is called, how it is described, and its icon. */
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
