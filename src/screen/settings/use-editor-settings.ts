import { useMemo } from 'react';
import { blocksStore } from '@/content';
import type { AllowList } from '@/document';
import { isRTL, useSelect } from '@/platform';
import { type EditorSettings, editPostStore } from '@/post';

/** Block types that the user, or a plug-in, has hidden aren't allowed in new places. */
function withoutHidden(
  allowed: AllowList,
  hidden: readonly string[],
  registered: readonly { readonly name: string }[],
): AllowList {
  if (!hidden.length) return allowed;
  const names = allowed === true ? registered.map(({ name }) => name) : allowed || [];
  return names.filter((name) => !hidden.includes(name));
}

/** The given settings with what the stores of the editor screen say. */
export function useEditorSettings(given?: EditorSettings): EditorSettings {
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
  return useMemo(
    () => ({
      ...given,
      isRTL: isRTL(),
      hasFixedToolbar,
      focusMode,
      // Always given: a list that a hidden type once made would else stay when it is shown again.
      allowedBlockTypes: withoutHidden(given?.allowedBlockTypes ?? true, hidden, blockTypes),
    }),
    [given, hasFixedToolbar, focusMode, hidden, blockTypes],
  );
}
