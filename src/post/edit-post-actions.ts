import { blockEditorStore } from '@/document';
import { coreStore, type EntityRecord } from '@/entities';
import { noticesStore } from '@/notices';
import { __, speak } from '@/platform';
import type {
  EditPostAction,
  EditPostContext,
  EditPostPreferences,
  EditPostState,
  InserterPlace,
} from './edit-post';
import { editorStore } from './editor';
import { interfaceStore } from './interface';
import { preferencesStore } from './preferences';

type Procedure = (context: EditPostContext) => void;

const SCOPE = 'core/edit-post';

/** Replaces a preference by what the change makes of it. */
const changePreference =
  <Name extends keyof EditPostPreferences>(
    name: Name,
    initial: EditPostPreferences[Name],
    change: (value: EditPostPreferences[Name]) => EditPostPreferences[Name],
  ): Procedure =>
  ({ registry }) => {
    const value = registry.select(preferencesStore).get(SCOPE, name) ?? initial;
    registry.dispatch(preferencesStore).set(SCOPE, name, change(value));
  };

const toList = (names: string | readonly string[]): readonly string[] =>
  typeof names === 'string' ? [names] : names;

/** "edit-post/block" opens the block settings sheet. */
export const openGeneralSidebar =
  (name?: string): Procedure =>
  ({ registry }) =>
    registry.dispatch(interfaceStore).enableComplementaryArea(SCOPE, name);

export const closeGeneralSidebar =
  (): Procedure =>
  ({ registry }) =>
    registry.dispatch(interfaceStore).disableComplementaryArea(SCOPE);

export const switchEditorMode =
  (mode: 'visual' | 'text'): Procedure =>
  ({ registry }) => {
    registry.dispatch(preferencesStore).set(SCOPE, 'editorMode', mode);
    if (mode !== 'visual') registry.dispatch(blockEditorStore).clearSelectedBlock();
    const message = mode === 'visual' ? __('Visual editor selected') : __('Code editor selected');
    speak(message, 'assertive');
  };

export const showBlockTypes = (names: string | readonly string[]): Procedure =>
  changePreference('hiddenBlockTypes', [], (hidden) =>
    hidden.filter((name) => !toList(names).includes(name)),
  );

export const hideBlockTypes = (names: string | readonly string[]): Procedure =>
  changePreference('hiddenBlockTypes', [], (hidden) => [...new Set([...hidden, ...toList(names)])]);

const togglePanel =
  (preference: 'inactivePanels' | 'openPanels') =>
  (panelName: string): Procedure =>
    changePreference(preference, [], (panels) =>
      panels.includes(panelName)
        ? panels.filter((name) => name !== panelName)
        : [...panels, panelName],
    );

export const toggleEditorPanelEnabled = togglePanel('inactivePanels');
export const toggleEditorPanelOpened = togglePanel('openPanels');

export const toggleFeature =
  (feature: string): Procedure =>
  ({ registry }) =>
    registry.dispatch(preferencesStore).toggle(SCOPE, feature);

export const togglePinnedPluginItem =
  (item: string): Procedure =>
  ({ registry }) => {
    const { pinItem, unpinItem } = registry.dispatch(interfaceStore);
    const isPinned = registry.select(interfaceStore).isItemPinned(SCOPE, item);
    (isPinned ? unpinItem : pinItem)(SCOPE, item);
  };

/** Without a style the block type has no preferred one. */
export const updatePreferredStyleVariations =
  (blockName?: string, styleName?: string): Procedure =>
  (context) => {
    if (!blockName) return;
    changePreference('preferredStyleVariations', {}, ({ [blockName]: _, ...others }) =>
      styleName ? { ...others, [blockName]: styleName } : others,
    )(context);
  };

export const openModal = (name: string): EditPostAction => ({ type: 'OPEN_MODAL', name });
export const closeModal = (): EditPostAction => ({ type: 'CLOSE_MODAL' });
export const openPublishSidebar = (): EditPostAction => ({ type: 'OPEN_PUBLISH_SIDEBAR' });
export const closePublishSidebar = (): EditPostAction => ({ type: 'CLOSE_PUBLISH_SIDEBAR' });
export const togglePublishSidebar = (): EditPostAction => ({ type: 'TOGGLE_PUBLISH_SIDEBAR' });
export const removeEditorPanel = (panelName: string): EditPostAction => ({
  type: 'REMOVE_PANEL',
  panelName,
});

export const __experimentalSetPreviewDeviceType = (deviceType: string): EditPostAction => ({
  type: 'SET_PREVIEW_DEVICE_TYPE',
  deviceType,
});
export const setIsInserterOpened = (value: boolean | InserterPlace): EditPostAction => ({
  type: 'SET_IS_INSERTER_OPENED',
  value,
});
export const setIsListViewOpened = (isOpen: boolean): EditPostAction => ({
  type: 'SET_IS_LIST_VIEW_OPENED',
  isOpen,
});
export const setIsEditingTemplate = (value: boolean): EditPostAction => ({
  type: 'SET_IS_EDITING_TEMPLATE',
  value,
});

export const setAvailableMetaBoxesPerLocation = (
  metaBoxesPerLocation: EditPostState['metaBoxes']['locations'],
): EditPostAction => ({ type: 'SET_META_BOXES_PER_LOCATIONS', metaBoxesPerLocation });
export const metaBoxUpdatesSuccess = (): EditPostAction => ({ type: 'META_BOX_UPDATES_SUCCESS' });
export const metaBoxUpdatesFailure = (): EditPostAction => ({ type: 'META_BOX_UPDATES_FAILURE' });

export const __unstableSwitchToTemplateMode =
  (isNewTemplate = false): Procedure =>
  ({ select, dispatch, registry }) => {
    dispatch(setIsEditingTemplate(true));
    if (select.isFeatureActive('welcomeGuideTemplate')) return;
    const message = isNewTemplate
      ? __("Custom template created. You're in template mode now.")
      : __('Editing template. Changes made here affect all posts and pages that use the template.');
    registry.dispatch(noticesStore).createSuccessNotice(message, { type: 'snackbar' });
  };

export const __unstableCreateTemplate =
  (template: EntityRecord) =>
  async ({ registry }: EditPostContext): Promise<void> => {
    const saved = await registry
      .dispatch(coreStore)
      .saveEntityRecord('postType', 'qz_template', template);
    if (saved) registry.dispatch(editorStore).editPost({ template: saved.slug });
  };
