import { useMemo } from 'react';
import { blockEditorStore } from '@/document';
import { isRTL, useSelect } from '@/platform';
import { toStyleText, transformStyles } from '@/styles/sheet';

/** The frame is as high as its content, and has no edges of its own. It is read as the editor is. */
const getReset = () => `html, body, :root {
  direction: ${isRTL() ? 'rtl' : 'ltr'};
  margin: 0 !important;
  padding: 0 !important;
  overflow: visible !important;
  min-height: auto !important;
}`;

/** Style sheets for a page of its own inside the post, to look like what is around it. */
export function useFrameStyles(): readonly string[] {
  const styles = useSelect((select) => select(blockEditorStore).getSettings().styles, []);
  return useMemo(() => {
    const sheets = styles?.filter((style): style is { css: string } => Boolean(style.css));
    return [getReset(), ...transformStyles(sheets).map((css = '') => toStyleText(css))];
  }, [styles]);
}
