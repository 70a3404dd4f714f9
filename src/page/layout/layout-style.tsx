import { useSetting } from '@/document';
import { type BlockLayout, getLayoutTypes, type LayoutStyleOptions } from '@/styles';
import { toSheetValues } from '../sheet-values';
import { StyleSheet } from '../style-sheet';

/** Whether the theme has gaps between blocks. */
export const useHasBlockGaps = (): boolean => useSetting('spacing.blockGap') !== null;

export interface LayoutStyleProps extends Partial<LayoutStyleOptions> {
  readonly layout?: BlockLayout;
  /** The rules, where they are known already. */
  readonly css?: string;
}

/** The style sheet by which a container lays out what is in it. */
export function LayoutStyle({ layout = {}, css, ...options }: LayoutStyleProps) {
  const hasBlockGapSupport = useHasBlockGaps();
  const { type: name = 'default' } = layout;
  const type = getLayoutTypes().find((known) => known.name === name);
  const container = {
    selector: '',
    blockName: '',
    ...options,
    ...toSheetValues({ layout, style: options.style }),
    hasBlockGapSupport,
  };
  const rules = css || type?.getLayoutStyle(container);
  return rules ? <StyleSheet css={rules} /> : null;
}
