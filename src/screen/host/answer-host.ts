import { isJSON } from 'es-toolkit';
import { setGalleryV2Enabled } from '@/blocks';
import { createBlock, getBlockType, parse } from '@/content';
import { store as blockEditorStore } from '@/document';
import {
  type HostEvents,
  type Subscription,
  subscribeMediaAppend,
  subscribeParentGetHtml,
  subscribeParentToggleHTMLMode,
  subscribeReplaceBlock,
  subscribeSetTitle,
  subscribeShowNotice,
  subscribeUpdateCapabilities,
  subscribeUpdateEditorSettings,
  subscribeUpdateHtml,
} from '@/host-bridge';
import { store as noticesStore } from '@/notices';
import { doAction, type Registry } from '@/platform';
import { type EditorSettings, editorStore, editPostStore } from '@/post';
import { getColorsAndGradients, getGlobalStyles } from '@/styles/phone';
import type { HostedPost } from './hosted-post';

/** The theme as the host tells of it: its styles and its features, each as JSON text. */
interface ThemeTexts {
  readonly rawStyles?: string;
  readonly rawFeatures?: string;
}

/** A host without a theme may say null. */
const isTheme = (text: unknown): text is string => isJSON(text) && text !== 'null';

/** The editor's own colours where the host has no theme, or one that can't be read. */
export function getThemeSettings(
  registry: Registry,
  { rawStyles, rawFeatures }: ThemeTexts,
): Partial<EditorSettings> {
  if (isTheme(rawStyles) && isTheme(rawFeatures)) return getGlobalStyles(rawStyles, rawFeatures);
  const { colors, gradients } = registry.select(editorStore).getEditorSettings();
  return getColorsAndGradients(colors, gradients, rawFeatures);
}

const isText = (value: unknown): value is string => typeof value === 'string';

/** Payloads come from outside: any field may be missing, or all. */
const listen = <Payload extends object>(
  subscribe: (listener: (payload: Payload) => void) => Subscription,
  listener: (payload: Partial<Payload>) => void,
): Subscription => subscribe((payload) => listener(payload ?? {}));

/** Hands the post over first: the host keeps what it has seen last. */
function toggleMode({ select, dispatch }: Registry, post: HostedPost): void {
  post.handOver();
  dispatch(blockEditorStore).clearSelectedBlock();
  const isVisual = select(editPostStore).getEditorMode() === 'visual';
  dispatch(editPostStore).switchEditorMode(isVisual ? 'text' : 'visual');
}

/** After the selected block, or after the top-level block that holds it; else at the end. */
function appendMedia(
  { select, dispatch }: Registry,
  { mediaType, mediaId, mediaUrl }: Partial<HostEvents['mediaAppend']>,
): void {
  const name = `core/${mediaType}`;
  if (!getBlockType(name)) return;
  const attributes = { id: mediaId, [mediaType === 'image' ? 'url' : 'src']: mediaUrl };
  const { getSelectedBlockClientId, getBlockHierarchyRootClientId, getBlockIndex } =
    select(blockEditorStore);
  const selected = getSelectedBlockClientId();
  const index = selected ? getBlockIndex(getBlockHierarchyRootClientId(selected)) + 1 : undefined;
  dispatch(blockEditorStore).insertBlock(createBlock(name, attributes), index);
}

/**
 * Does what the host asks for while the post is edited. An event that lacks its text changes
 * nothing; an empty text is one. Gives the way to end it.
 */
export function answerHost(registry: Registry, post: HostedPost): () => void {
  const editor = () => registry.dispatch(editorStore);
  /** What is being typed as text becomes blocks first: it would replace the host's later. */
  const changeBlocks = (run: () => void) =>
    post.change(async () => {
      if (registry.select(editPostStore).getEditorMode() === 'text') {
        doAction('native.stop-html-typing');
        // The canvas takes the blocks over in between.
        await undefined;
      }
      run();
    });

  const subscriptions: readonly Subscription[] = [
    subscribeParentGetHtml(() => post.answer()),
    subscribeParentToggleHTMLMode(() => toggleMode(registry, post)),
    listen(subscribeSetTitle, ({ title }) => {
      if (isText(title)) post.change(() => editor().editPost({ title }));
    }),
    listen(subscribeUpdateHtml, ({ html }) => {
      const withoutStep = { __unstableShouldCreateUndoLevel: false };
      if (isText(html)) changeBlocks(() => editor().resetEditorBlocks(parse(html), withoutStep));
    }),
    listen(subscribeReplaceBlock, ({ html, clientId }) => {
      if (isText(html) && isText(clientId))
        changeBlocks(() => registry.dispatch(blockEditorStore).replaceBlock(clientId, parse(html)));
    }),
    listen(subscribeMediaAppend, (media) => changeBlocks(() => appendMedia(registry, media))),
    listen(subscribeUpdateEditorSettings, ({ galleryWithImageBlocks, ...theme }) => {
      if (typeof galleryWithImageBlocks === 'boolean') setGalleryV2Enabled(galleryWithImageBlocks);
      editor().updateEditorSettings(getThemeSettings(registry, theme));
    }),
    subscribeUpdateCapabilities((capabilities) => {
      if (capabilities) editor().updateEditorSettings({ capabilities });
    }),
    listen(subscribeShowNotice, ({ message }) => {
      if (isText(message)) registry.dispatch(noticesStore).createSuccessNotice(message);
    }),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
