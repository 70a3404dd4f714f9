import { pick, uniqBy } from 'es-toolkit';
import { useMemo } from 'react';
import { blocksStore } from '@/content';
import type {
  BlockEditorSettings,
  BlockPattern,
  BlockPatternCategory,
  ReusableBlockRecord,
} from '@/document';
import { coreStore, type EntityRecord, fetchLinkSuggestions, fetchUrlData } from '@/entities';
import { __, isRTL, useDispatch, useSelect } from '@/platform';
import { useColors } from '@/platform/device';
import { type EditorSettings, editorStore, editPostStore } from '@/post';
import { withReadableColors } from '@/styles/phone';
import { inserterMediaCategories } from './media/inserter-media-categories';
import { mediaUpload } from './media/media-upload';

/** What the stores of the editor screen say. */
export function useEditorSettings(): EditorSettings {
  const { hasFixedToolbar, focusMode, hidden, blockTypes } = useSelect((select) => {
    const { isFeatureActive, getHiddenBlockTypes, __experimentalGetPreviewDeviceType } =
      select(editPostStore);
    return {
      hasFixedToolbar:
        isFeatureActive('fixedToolbar') || __experimentalGetPreviewDeviceType() !== 'Desktop',
      focusMode: isFeatureActive('focusMode'),
      hidden: getHiddenBlockTypes(),
      blockTypes: select(blocksStore).getBlockTypes(),
    };
  }, []);
  return useMemo<EditorSettings>(
    () => ({
      isRTL: isRTL(),
      // Without the block types that the person, or a plug-in, has hidden. Where none is, true has to
      // say so: settings are merged, and an older list would stay.
      allowedBlockTypes:
        hidden.length === 0 ||
        blockTypes.map(({ name }) => name).filter((name) => !hidden.includes(name)),
      // For plug-ins alone.
      hasFixedToolbar,
      focusMode,
    }),
    [hasFixedToolbar, focusMode, hidden, blockTypes],
  );
}

/** The editor's settings that its block editor gets as they are; plug-ins read some of them. */
const sharedNames = [
  '__experimentalBlockDirectory',
  '__experimentalDiscussionSettings',
  '__experimentalFeatures',
  '__experimentalGlobalStylesBaseStyles',
  '__experimentalPreferredStyleVariations',
  '__experimentalSetIsInserterOpened',
  '__unstableGalleryWithImageBlocks',
  'alignWide',
  'allowedBlockTypes',
  'blockInspectorTabs',
  'allowedMimeTypes',
  'bodyPlaceholder',
  'canLockBlocks',
  'capabilities',
  'clearBlockSelection',
  'codeEditingEnabled',
  'colors',
  'disableCustomColors',
  'disableCustomFontSizes',
  'disableCustomSpacingSizes',
  'disableCustomGradients',
  'disableLayoutStyles',
  'enableCustomLineHeight',
  'enableCustomSpacing',
  'enableCustomUnits',
  'enableVistafoldMediaCategory',
  'focusMode',
  'fontSizes',
  'gradients',
  'generateAnchors',
  'hasFixedToolbar',
  'hasInlineToolbar',
  'isDistractionFree',
  'imageDefaultSize',
  'imageDimensions',
  'imageEditing',
  'imageSizes',
  'isRTL',
  'keepCaretInsideBlock',
  'locale',
  'maxWidth',
  'onUpdateDefaultBlockStyles',
  'postContentAttributes',
  'postsPerPage',
  'readOnly',
  'styles',
  'template',
  'templateLock',
  'titlePlaceholder',
  'supportsLayout',
  'widgetTypesToHideFromLegacyWidgetBlock',
  '__unstableHasCustomAppender',
  '__unstableIsPreviewMode',
  '__unstableResolvedAssets',
  '__unstableIsBlockBasedTheme',
] as const;

export const getSharedSettings = (settings: EditorSettings): BlockEditorSettings =>
  pick(settings, sharedNames as readonly (keyof BlockEditorSettings)[]);

type Named = { readonly name: string };

/** Both lists in one. Where two have the same name, the site's gives way to that of the settings. */
export const mergeByName = <Item extends Named>(
  own: readonly Item[] = [],
  ofSite: readonly Item[] | null = [],
): readonly Item[] => uniqBy([...own, ...(ofSite ?? [])], ({ name }) => name);

/** A pattern may be meant for posts of some types alone. */
export const getPatternsFor = (
  postType: string | null,
  patterns: readonly BlockPattern[],
): readonly BlockPattern[] =>
  patterns.filter(
    ({ postTypes }) => !postTypes || (Array.isArray(postTypes) && postTypes.includes(postType)),
  );

const noReusableBlocks: readonly EntityRecord[] = [];

/** What the block editor gets of the editor's settings, with what the site allows and offers. */
export function useBaseBlockEditorSettings(
  settings: EditorSettings,
  isTemplate: boolean,
): BlockEditorSettings {
  const site = useSelect((select) => {
    const core = select(coreStore);
    const { canUserUseUnfilteredHTML, getCurrentPostType } = select(editorStore);
    const canReadSettings = core.canUser('read', 'settings');
    return {
      canUseUnfilteredHTML: canUserUseUnfilteredHTML(),
      postType: getCurrentPostType(),
      // A phone's host never says: then they may.
      canUpload: core.canUser('create', 'media') ?? true,
      canCreatePages: core.canUser('create', 'pages'),
      pageOnFront: canReadSettings
        ? core.getEntityRecord('root', 'site')?.page_on_front
        : undefined,
      patterns: core.getBlockPatterns(),
      categories: core.getBlockPatternCategories(),
    };
  }, []);
  const { undo } = useDispatch(editorStore);
  const { saveEntityRecord } = useDispatch(coreStore);

  const ownPatterns =
    settings.__experimentalAdditionalBlockPatterns ?? settings.__experimentalBlockPatterns;
  const patterns = useMemo(
    () =>
      getPatternsFor(
        site.postType,
        mergeByName(ownPatterns, site.patterns as readonly BlockPattern[]),
      ),
    [ownPatterns, site.patterns, site.postType],
  );
  const ownCategories =
    settings.__experimentalAdditionalBlockPatternCategories ??
    settings.__experimentalBlockPatternCategories;
  const categories = useMemo(
    () => mergeByName(ownCategories, site.categories as readonly BlockPatternCategory[]),
    [ownCategories, site.categories],
  );

  return useMemo<BlockEditorSettings>(
    () => ({
      ...getSharedSettings(settings),
      mediaUpload: site.canUpload ? mediaUpload : undefined,
      __experimentalBlockPatterns: patterns,
      __experimentalBlockPatternCategories: categories,
      __experimentalFetchLinkSuggestions: (search, options) =>
        fetchLinkSuggestions(search, options, {
          disablePostFormats: settings.disablePostFormats,
        }),
      inserterMediaCategories,
      __experimentalFetchRichUrlData: fetchUrlData,
      __experimentalCanUserUseUnfilteredHTML: site.canUseUnfilteredHTML,
      __experimentalUndo: undo,
      outlineMode: isTemplate,
      __experimentalCreatePageEntity: (page: EntityRecord) =>
        site.canCreatePages
          ? saveEntityRecord('postType', 'page', page)
          : Promise.reject({ message: __('You do not have permission to create Pages.') }),
      __experimentalUserCanCreatePages: site.canCreatePages,
      pageOnFront: site.pageOnFront,
      __experimentalPreferPatternsOnRoot: isTemplate,
    }),
    [settings, site, patterns, categories, undo, saveEntityRecord, isTemplate],
  );
}

/**
 * On a phone with the reusable blocks, when the host wants them, and with a theme whose colours go with
 * those of the phone.
 */
export function usePhoneBlockEditorSettings(
  settings: EditorSettings,
  isTemplate: boolean,
): BlockEditorSettings {
  const base = useBaseBlockEditorSettings(settings, isTemplate);
  const hasReusableBlocks = settings.capabilities?.reusableBlock === true;
  const reusableBlocks = useSelect(
    (select) =>
      hasReusableBlocks
        ? select(coreStore).getEntityRecords('postType', 'qz_block', { per_page: 100 })
        : noReusableBlocks,
    [hasReusableBlocks],
  );
  const isTitleSelected = useSelect((select) => select(editorStore).isPostTitleSelected(), []);
  const colors = useColors();
  const styles = settings.__experimentalGlobalStylesBaseStyles;
  const readableStyles = useMemo(
    () => styles && withReadableColors(styles, colors),
    [styles, colors],
  );
  return useMemo<BlockEditorSettings>(
    () => ({
      ...base,
      __experimentalGlobalStylesBaseStyles: readableStyles,
      __experimentalReusableBlocks: reusableBlocks as readonly ReusableBlockRecord[],
      // Who writes the title adds the post's first block.
      __experimentalShouldInsertAtTheTop: isTitleSelected,
    }),
    [base, readableStyles, reusableBlocks, isTitleSelected],
  );
}
