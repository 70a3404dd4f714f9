import { BlockStyleSheet, toSheetValues } from '@/page';
import { type BlockGap, getGapBoxControlValueFromStyle, getSpacingPresetCssVar } from '@/styles';

const defaultGap =
  'var( --qz--style--gallery-gap-default, var( --gallery-block--gutter-size, var( --qz--style--block-gap, 0.5em ) ) )';

interface GalleryGapStylesProps {
  readonly blockGap?: BlockGap;
  readonly clientId: string;
}

/** The rule for the room between the pictures of a gallery, whose element has the id "block-…". */
export function GalleryGapStyles({ blockGap, clientId }: GalleryGapStylesProps) {
  const { top, left } = getGapBoxControlValueFromStyle(toSheetValues(blockGap)) ?? {};
  const row = getSpacingPresetCssVar(top) || defaultGap;
  const column = getSpacingPresetCssVar(left) || defaultGap;
  // Widths are worked out from it, for which it needs a unit.
  const width = column === '0' ? '0px' : column;
  const gap = row === column ? row : `${row} ${column}`;
  return (
    <BlockStyleSheet
      css={`#block-${clientId} { --qz--style--unstable-gallery-gap: ${width}; gap: ${gap} }`}
    />
  );
}
