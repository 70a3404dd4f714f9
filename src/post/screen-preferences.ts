import { createRegistrySelector, type ProcedureContext } from '@/platform';
import { preferencesStore } from './preferences';

export const SCOPE = 'core/edit-post';

/** What the person has chosen for the editor screen, kept in the scope "core/edit-post". */
export interface EditPostPreferences {
  readonly editorMode: 'visual' | 'text';
  readonly hiddenBlockTypes: readonly string[];
  readonly inactivePanels: readonly string[];
  readonly openPanels: readonly string[];
  /** The style that the person prefers for a block type, by the type's name. */
  readonly preferredStyleVariations: Readonly<Record<string, string>>;
}

/** The defaults that the editor screen sets for its preferences. */
export const editPostPreferences = {
  editorMode: 'visual',
  fixedToolbar: false,
  fullscreenMode: true,
  hiddenBlockTypes: [],
  inactivePanels: [],
  isPublishSidebarEnabled: true,
  openPanels: ['post-status'],
  preferredStyleVariations: {},
  welcomeGuide: true,
} as const satisfies EditPostPreferences & Readonly<Record<string, unknown>>;

/** Replaces a preference by what `change` makes of it. */
export const changePreference =
  <Name extends keyof EditPostPreferences>(
    name: Name,
    initial: EditPostPreferences[Name],
    change: (value: EditPostPreferences[Name]) => EditPostPreferences[Name],
  ): ((context: Pick<ProcedureContext, 'registry'>) => void) =>
  ({ registry }) => {
    const value = registry.select(preferencesStore).get(SCOPE, name) ?? initial;
    registry.dispatch(preferencesStore).set(SCOPE, name, change(value));
  };

/** Reads a preference; absent as long as neither the person nor the editor's start has set it. */
type GetPreference = <Name extends string>(
  name: Name,
) => (Name extends keyof EditPostPreferences ? EditPostPreferences[Name] : unknown) | undefined;

/** Makes a selector that reads preferences of the editor screen. */
export const fromPreferences = <Args extends readonly unknown[], Result>(
  read: (get: GetPreference, ...args: Args) => Result,
) =>
  createRegistrySelector(
    (select) =>
      (_state: unknown, ...args: Args): Result =>
        read((name) => select(preferencesStore).get(SCOPE, name), ...args),
  );
