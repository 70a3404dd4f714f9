import { coreStore, type EntityRecord } from '@/entities';
import { noticesStore } from '@/notices';
import { __ } from '@/platform';
import type { EditPostAction, EditPostContext } from '../edit-post';
import { editorStore } from '../editor';
import { interfaceStore } from '../interface';
import { preferencesStore } from '../preferences';
import { changePreference, SCOPE } from '../screen-preferences';
import type { InserterPlace } from './screen-state';

type Procedure = (context: EditPostContext) => void;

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

/** Sets the style that the person prefers for a block type; without a style it has none. */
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
