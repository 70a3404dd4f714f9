import { useMemo } from 'react';
import { useSettings } from '@/document';
import {
  BLOCK_STYLE_SETTING_PATHS,
  type BlockStyleSettings,
  buildBlockStyleSettings,
} from '../theme/block-style-settings';
import { useSettingsForBlockElement } from '../theme/supported-styles';

/** What the style panels may offer for the block around this view. */
export function useBlockSettings(name: string, parentLayout?: unknown): BlockStyleSettings {
  const values = useSettings(BLOCK_STYLE_SETTING_PATHS);
  const settings = useMemo(
    () => buildBlockStyleSettings(values, parentLayout),
    [values, parentLayout],
  );
  return useSettingsForBlockElement(settings, name);
}
