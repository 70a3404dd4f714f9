import { pick } from 'es-toolkit';
import { useMemo } from 'react';
import type { Attributes } from '@/content';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { useFontSizes, useMobileGlobalStylesColors } from '@/styles';
import {
  BLOCK_STYLE_ATTRIBUTES,
  getMergedGlobalStyles,
  type MergedGlobalStyles,
  useGlobalStyles,
} from '@/styles/phone';

export type GetBlockStyle = (
  name: string,
  attributes: Attributes,
  wrapperStyle: object | undefined,
) => MergedGlobalStyles;

/**
 * Gives the blocks of one list their colours and text sizes, made of the theme's, the container's
 * and their own. Blocks that look the same get the identical record.
 */
export function useBlockStyles(): GetBlockStyle {
  const around = useGlobalStyles();
  const colors = useMobileGlobalStylesColors();
  const fontSizes = useFontSizes();
  const base = useSelect(
    (select) => select(blockEditorStore).getSettings().__experimentalGlobalStylesBaseStyles,
    [],
  );
  return useMemo(() => {
    const known = new Map<string, MergedGlobalStyles>();
    return (name, attributes, wrapperStyle) => {
      const own = pick(attributes, BLOCK_STYLE_ATTRIBUTES);
      const key = JSON.stringify([name, own, wrapperStyle]);
      let style = known.get(key);
      if (!style) {
        style = getMergedGlobalStyles(base, around, wrapperStyle, own, colors, name, fontSizes);
        known.set(key, style);
      }
      return style;
    };
  }, [around, colors, fontSizes, base]);
}
