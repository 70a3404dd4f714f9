import { isJSON } from 'es-toolkit';
import { getPickedFileAttributes, setGalleryV2Enabled } from '@/blocks';
import { type Attributes, createBlock, getBlockType, parse } from '@/content';
import { blockEditorStore } from '@/document';
import {
  type AppendedMedia,
  nameSlip,
  type Subscription,
  subscribeFeaturedImageIdNativeUpdated,
  subscribeMediaAppend,
  subscribeParentGetHtml,
  subscribeParentToggleHTMLMode,
  subscribeReplaceBlock,
  subscribeSetTitle,
  subscribeShowNotice,
  subscribeUpdateCapabilities,
  subscribeUpdateEditorSettings,
  subscribeUpdateHtml,
  type ThemeTexts,
} from '@/host-bridge';
import { uploadsStore } from '@/media';
import { noticesStore } from '@/notices';
import { doAction, type Registry } from '@/platform';
import { type EditorSettings, editorStore, editPostStore } from '@/post';
import { getColorsAndGradients, getGlobalStyles } from '@/styles/phone';
import type { HostedPost } from './hosted-post';

declare module '@/platform/hooks' {
  interface HookTypes {
    /** Before the post is read or replaced, for what is still being typed in the HTML mode. */
    'native.stop-html-typing': () => void;
  }
}

/** A host without a theme may say null. */
const isTheme = (text?: string | null): text is string => isJSON(text) && text !== 'null';

/** The editor's own colours where the host has no theme, or one that can't be read. */
export function getThemeSettings(
  registry: Registry,
  { rawStyles, rawFeatures }: ThemeTexts,
): Partial<EditorSettings> {
  if (isTheme(rawStyles) && isTheme(rawFeatures)) return getGlobalStyles(rawStyles, rawFeatures);
  if (rawStyles || rawFeatures)
    nameSlip('The host application sent a theme without readable "rawStyles" or "rawFeatures".');
  const { colors, gradients } = registry.select(editorStore).getEditorSettings();
  return getColorsAndGradients(colors, gradients, rawFeatures ?? undefined);
}

/** Hands the post over first: the host keeps what it has seen last. */
function toggleMode({ select, dispatch }: Registry, post: HostedPost): void {
  post.handOver();
  dispatch(blockEditorStore).clearSelectedBlock();
  const isVisual = select(editPostStore).getEditorMode() === 'visual';
  dispatch(editPostStore).switchEditorMode(isVisual ? 'text' : 'visual');
}

/** What blocks keep of a file, by its kind; each block type has another place for the address. */
const fileAttributes = new Map<string, (file: AppendedMedia) => Attributes>([
  ['image', ({ mediaId, mediaUrl }) => ({ id: mediaId, url: mediaUrl })],
  ['video', ({ mediaId, mediaUrl }) => ({ id: mediaId, src: mediaUrl })],
  ['audio', ({ mediaId, mediaUrl }) => ({ id: mediaId, src: mediaUrl })],
  [
    'file',
    ({ mediaId, mediaUrl }) => ({ ...getPickedFileAttributes({ url: mediaUrl }), id: mediaId }),
  ],
]);

/**
 * After the selected block, or after the top-level block that holds it; else at the end. Who is writing
 * keeps the caret, and the sheet that may be open over the text. Then the next file goes behind those
 * that have come before.
 */
function appendMedia(
  { select, dispatch }: Registry,
  file: AppendedMedia,
  appended: Set<string>,
): void {
  const name = `core/${file.mediaType}`;
  const attributes = fileAttributes.get(file.mediaType)?.(file);
  if (!attributes || !getBlockType(name)) return;
  if (!file.mediaId) dispatch(uploadsStore).acceptFile(file.mediaUrl);
  const { getBlockHierarchyRootClientId, getBlockOrder, getSelectionStart } =
    select(blockEditorStore);
  const { clientId, attributeKey } = getSelectionStart();
  const isWriting = attributeKey !== undefined;
  const order = getBlockOrder();
  let index = clientId ? order.indexOf(getBlockHierarchyRootClientId(clientId)) + 1 : order.length;
  while (isWriting && appended.has(order[index])) index++;
  const block = createBlock(name, attributes);
  if (isWriting) appended.add(block.clientId);
  dispatch(blockEditorStore).insertBlock(block, index, undefined, !isWriting);
}

/** Does what the host asks for while the post is edited. Gives the way to end it. */
export function answerHost(registry: Registry, post: HostedPost): () => void {
  const editor = registry.dispatch(editorStore);
  /**
   * The post may be typed as text at the moment. That becomes blocks first, or it would take the
   * place of the host's later.
   */
  const changeBlocks = (run: () => void) =>
    post.change(async () => {
      if (registry.select(editPostStore).getEditorMode() === 'text') {
        doAction('native.stop-html-typing');
        // The canvas takes the blocks over in between.
        await undefined;
      }
      run();
    });

  const appended = new Set<string>();
  const subscriptions: readonly Subscription[] = [
    subscribeParentGetHtml(() => post.answer()),
    subscribeParentToggleHTMLMode(() => toggleMode(registry, post)),
    subscribeSetTitle(({ title }) => post.change(() => editor.editPost({ title }))),
    subscribeUpdateHtml(({ html }) => {
      const withoutStep = { __unstableShouldCreateUndoLevel: false };
      changeBlocks(() => editor.resetEditorBlocks(parse(html), withoutStep));
    }),
    subscribeReplaceBlock(({ html, clientId }) =>
      changeBlocks(() => registry.dispatch(blockEditorStore).replaceBlock(clientId, parse(html))),
    ),
    subscribeMediaAppend((file) => changeBlocks(() => appendMedia(registry, file, appended))),
    subscribeUpdateEditorSettings(({ galleryWithImageBlocks, ...theme }) => {
      if (galleryWithImageBlocks !== undefined) setGalleryV2Enabled(galleryWithImageBlocks);
      if (theme.rawStyles === undefined && theme.rawFeatures === undefined) return;
      editor.updateEditorSettings(getThemeSettings(registry, theme));
    }),
    subscribeUpdateCapabilities((capabilities) => editor.updateEditorSettings({ capabilities })),
    subscribeShowNotice(({ message }) =>
      registry.dispatch(noticesStore).createSuccessNotice(message),
    ),
    subscribeFeaturedImageIdNativeUpdated(({ featuredImageId }) =>
      post.change(() => editor.editPost({ featured_media: featuredImageId }, { undoIgnore: true })),
    ),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
