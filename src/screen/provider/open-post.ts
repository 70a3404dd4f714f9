import { parse } from '@/content';
import { store as blockEditorStore } from '@/document';
import { store as coreStore, type Edits } from '@/entities';
import { store as noticesStore } from '@/notices';
import { __, type Registry } from '@/platform';
import { type EditorSettings, editorStore } from '@/post';
import type { PostRecord } from '../post-record';
import { getSharedSettings } from '../settings/shared-settings';

/**
 * Makes the record the edited post, and its text blocks. That happens here alone, after every
 * plug-in has registered its blocks: what isn't known by now is shown as unsupported.
 */
export function openPost(
  registry: Registry,
  post: PostRecord,
  { postLock, template, autosave }: EditorSettings,
  initialEdits?: Edits,
): void {
  const editor = registry.dispatch(editorStore);
  const settings = registry.select(editorStore).getEditorSettings();
  registry.dispatch(blockEditorStore).updateSettings(getSharedSettings(settings));
  const edits = { blocks: parse(post.content.raw) };
  registry
    .dispatch(coreStore)
    .editEntityRecord('postType', post.type, post.id, edits, { undoIgnore: true });
  editor.updatePostLock(postLock);
  editor.setupEditor(post, initialEdits, template);
  if (autosave)
    registry
      .dispatch(noticesStore)
      .createWarningNotice(
        __('There is an autosave of this post that is more recent than the version below.'),
        {
          id: 'autosave-exists',
          actions: [{ label: __('View the autosave'), url: autosave.editLink }],
        },
      );
}
