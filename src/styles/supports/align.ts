import { clsx } from 'clsx';
import { getBlockSupport, hasBlockSupport } from '@/content';
import { type BlockSupport, declareTypedAttribute, perBlockType } from './support';

export type Alignment = 'left' | 'center' | 'right' | 'wide' | 'full';

const ALIGNMENTS: readonly Alignment[] = ['left', 'center', 'right', 'wide', 'full'];

export const WIDE_ALIGNMENTS = {
  alignments: { wide: 'wide', full: 'full' },
  /** Block types for which the phone offers no wide alignment. */
  excludeBlocks: ['core/heading'],
  /** Block types that never count as full-width containers. */
  notInnerContainers: ['core/separator', 'core/media-text', 'core/pullquote'],
} as const;

const isWide = (alignment: string) => alignment in WIDE_ALIGNMENTS.alignments;
const isExcluded = (name: string) =>
  (WIDE_ALIGNMENTS.excludeBlocks as readonly string[]).includes(name);

/** The alignments that a type may take by its `align` support: true, a list or nothing. */
export function getValidAlignments(
  support: unknown,
  hasWideSupport = true,
  hasWideEnabled = true,
): readonly Alignment[] {
  const declared = ALIGNMENTS.filter(
    (alignment) => support === true || (Array.isArray(support) && support.includes(alignment)),
  );
  if (hasWideEnabled && (hasWideSupport || support !== true)) return declared;
  return declared.filter((alignment) => !isWide(alignment));
}

/** The alignments that may stand in a post: also the wide ones, which the phone doesn't offer. */
const getStoredAlignments = perBlockType((type): readonly string[] => {
  const support = getBlockSupport(type, 'align');
  const valid = getValidAlignments(support, hasBlockSupport(type, 'alignWide', true));
  return support && isExcluded(type.name) ? [...valid, 'wide', 'full'] : valid;
});

export const align: BlockSupport = {
  registration: {
    'core/align/addAttribute': (type) =>
      hasBlockSupport(type, 'align')
        ? declareTypedAttribute(type, 'align', { type: 'string', enum: [...ALIGNMENTS, ''] })
        : type,

    // Only the choice goes, and the attribute stays: a heading that was aligned elsewhere keeps
    // that.
    'core/mobile-editor/align': (type, name) => {
      const { supports } = type;
      if (!isExcluded(name) || !hasBlockSupport(type, 'align')) return type;
      const narrowed = Array.isArray(supports?.align)
        ? supports.align.filter((alignment: string) => !isWide(alignment))
        : supports?.align;
      return { ...type, supports: { ...supports, align: narrowed, alignWide: false } };
    },
  },
  saveProps: {
    'core/align/addAssignedAlign': (props, type, { align: alignment }) => {
      if (alignment && getStoredAlignments(type).includes(alignment))
        props.className = clsx(`align${alignment}`, props.className);
      return props;
    },
  },
};
