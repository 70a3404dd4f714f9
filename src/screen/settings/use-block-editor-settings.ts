import { useMemo } from 'react';
import type { BlockEditorSettings } from '@/document';
import {
  __experimentalFetchLinkSuggestions,
  __experimentalFetchUrlData,
  store as coreStore,
  type EntityRecord,
} from '@/entities';
import { __, useDispatch, useSelect } from '@/platform';
import { type EditorSettings, editorStore } from '@/post';
import { inserterMediaCategories } from '../media/inserter-media-categories';
import { mediaUpload } from '../media/media-upload';
import { getPatternsFor, mergeByName } from './patterns';
import { getSharedSettings } from './shared-settings';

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
    () => getPatternsFor(site.postType, mergeByName(ownPatterns, site.patterns as any)),
    [ownPatterns, site.patterns, site.postType],
  );
  const ownCategories =
    settings.__experimentalAdditionalBlockPatternCategories ??
    settings.__experimentalBlockPatternCategories;
  const categories = useMemo(
    () => mergeByName(ownCategories, site.categories as any),
    [ownCategories, site.categories],
  );

  return useMemo(
    () => ({
      ...getSharedSettings(settings),
      mediaUpload: site.canUpload ? mediaUpload : undefined,
      __experimentalBlockPatterns: patterns as BlockEditorSettings['__experimentalBlockPatterns'],
      __experimentalBlockPatternCategories: categories,
      __experimentalFetchLinkSuggestions: (search: string, options?: object) =>
        __experimentalFetchLinkSuggestions(search, options, {
          disablePostFormats: settings.disablePostFormats,
        }),
      inserterMediaCategories,
      __experimentalFetchRichUrlData: __experimentalFetchUrlData,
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

/** On a phone with the reusable blocks, when the host wants them. */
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
  return useMemo(
    () => ({
      ...base,
      __experimentalReusableBlocks:
        reusableBlocks as BlockEditorSettings['__experimentalReusableBlocks'],
      // Who writes the title adds the post's first block.
      __experimentalShouldInsertAtTheTop: isTitleSelected,
    }),
    [base, reusableBlocks, isTitleSelected],
  );
}
