import { useMemo } from 'react';
import {
  BLOCK_STYLE_SETTING_PATHS,
  type BlockStyleSettings,
  buildBlockStyleSettings,
  useSettingsForBlockElement,
} from '@/packages/block-editor/global-styles';
import { useSettings } from '@/packages/block-editor/state';

/** What the style panels may offer for the block around this view. */
export function useBlockSettings(name: string, parentLayout?: unknown): BlockStyleSettings {
  const values = useSettings(BLOCK_STYLE_SETTING_PATHS);
  const settings = useMemo(
    () => buildBlockStyleSettings(values, parentLayout),
    [values, parentLayout],
  );
  return useSettingsForBlockElement(settings, name);
}
