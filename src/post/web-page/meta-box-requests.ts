import { apiFetch } from '@/platform';
import type { EditPostAction, EditPostContext } from '../edit-post';
import { editorStore } from '../editor';
import type { MetaBoxesByLocation } from './meta-boxes';

export const setAvailableMetaBoxesPerLocation = (
  metaBoxesPerLocation: MetaBoxesByLocation,
): EditPostAction => ({ type: 'SET_META_BOXES_PER_LOCATIONS', metaBoxesPerLocation });
export const metaBoxUpdatesSuccess = (): EditPostAction => ({ type: 'META_BOX_UPDATES_SUCCESS' });
export const metaBoxUpdatesFailure = (): EditPostAction => ({ type: 'META_BOX_UPDATES_FAILURE' });

/** What the site's own scripts keep on the page around the editor; a phone has none of it. */
interface SitePage {
  readonly classicEditor?: { triggerSave(): void };
  readonly postboxes?: { readonly page?: string; add_postbox_toggles(postType: string): void };
  readonly _qzMetaBoxUrl?: string;
}

const page = globalThis as SitePage;

/** The form fields of one location's meta boxes, wherever the page shows them at present. */
export const getMetaBoxContainer = (location: string): HTMLFormElement | null =>
  document.querySelector(
    `.edit-post-meta-boxes-area.is-${location} .metabox-location-${location}`,
  ) ?? document.querySelector(`#metaboxes .metabox-location-${location}`);

/** The names under which the site reads fields of the post itself. */
const postFields = {
  comment_status: 'comment_status',
  ping_status: 'ping_status',
  sticky: 'sticky',
  post_author: 'author',
};

function readForms(locations: readonly string[]): FormData {
  const joined = new FormData();
  const base = document.querySelector<HTMLFormElement>('.metabox-base-form');
  for (const form of [base, ...locations.map(getMetaBoxContainer)])
    for (const [name, value] of form ? new FormData(form) : []) joined.append(name, value);
  return joined;
}

/** Sends the site what its meta boxes hold. */
export const requestMetaBoxUpdates =
  () =>
  async ({ select, dispatch, registry }: EditPostContext): Promise<void> => {
    dispatch({ type: 'REQUEST_META_BOX_UPDATES' });
    try {
      page.classicEditor?.triggerSave();
      const body = readForms(select.getActiveMetaBoxLocations());
      const post = registry.select(editorStore).getCurrentPost();
      for (const [name, field] of Object.entries(postFields))
        if (post[field]) body.append(name, post[field]);
      await apiFetch({ url: page._qzMetaBoxUrl, method: 'POST', body, parse: false });
    } catch {
      dispatch(metaBoxUpdatesFailure());
      return;
    }
    dispatch(metaBoxUpdatesSuccess());
  };

let isInitialized = false;

/** Has the meta boxes sent after every full save of the post, for as long as the program runs. */
export const initializeMetaBoxes =
  () =>
  ({ select, dispatch, registry }: EditPostContext): void => {
    const editor = registry.select(editorStore);
    if (isInitialized || !editor.__unstableIsEditorReady()) return;
    isInitialized = true;
    const postType = editor.getCurrentPostType();
    if (postType && page.postboxes && page.postboxes.page !== postType)
      page.postboxes.add_postbox_toggles(postType);
    const read = () => ({ isSaving: editor.isSavingPost(), isAutosave: editor.isAutosavingPost() });
    let last = read();
    registry.subscribe(() => {
      const { isSaving, isAutosave } = last;
      last = read();
      if (isSaving && !isAutosave && !last.isSaving && select.hasMetaBoxes())
        dispatch(requestMetaBoxUpdates());
    });
    dispatch({ type: 'META_BOXES_INITIALIZED' });
  };
