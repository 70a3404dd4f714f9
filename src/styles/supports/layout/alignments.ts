/*
 * Works out which alignments a vertical layout offers, each with a width hint where one can be
 * given.
 */
import { __, sprintf } from '@/platform';
import type { AlignmentOption, BlockLayout } from './layout-type';

/**
 * Only whole numbers without a leading zero get a hint: "650px" passes, while "0px", "1.5rem" and
 * an empty string don't.
 */
const WHOLE_LENGTH = /^(?!0)\d+(px|em|rem|vw|vh|%)?$/i;

/** Hints at how wide a child gets by an alignment. */
export function getAlignmentsInfo({
  contentSize = '',
  wideSize = '',
  type = 'default',
}: BlockLayout): { readonly none?: string; readonly wide?: string } {
  const hint = (size: string) => sprintf(__('Max %s wide'), size);
  return {
    ...(type === 'constrained' && WHOLE_LENGTH.test(contentSize) && { none: hint(contentSize) }),
    ...(WHOLE_LENGTH.test(wideSize) && { wide: hint(wideSize) }),
  };
}

/** What a vertical layout offers its children, the widest first. */
export function getVerticalAlignments(
  layout: BlockLayout,
  hasSizes: boolean,
): readonly AlignmentOption[] {
  const info: Readonly<Record<string, string | undefined>> = getAlignmentsInfo(layout);
  const { alignments, wideSize, contentSize } = layout;
  // A list of the layout's own replaces the offer entirely, sizes included, with "none" put in
  // front if absent; an empty list thus gives just "none".
  const names = alignments
    ? [...(alignments.includes('none') ? [] : ['none']), ...alignments]
    : [
        'none',
        ...(hasSizes && wideSize ? ['wide'] : []),
        ...(hasSizes && contentSize ? ['full'] : []),
        'left',
        'center',
        'right',
      ];
  return names.map((name) => (info[name] ? { name, info: info[name] } : { name }));
}
