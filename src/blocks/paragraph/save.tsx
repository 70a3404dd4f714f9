import { clsx } from 'clsx';
import { type Attributes, getBlockProps, RichTextContent, type Save } from '@/content';
import { isRTL } from '@/platform';

type Side = 'left' | 'right';

/** A drop cap stands at the start of a line, so a text aligned to the `end` side has none. */
const getParagraphClasses = ({ align, dropCap }: Attributes, end: Side): string =>
  clsx(
    dropCap && align !== 'center' && align !== end && 'has-drop-cap',
    align && `has-text-align-${align}`,
  );

export const saveWithEndAt =
  (getEnd: () => Side): Save =>
  ({ attributes }) => {
    const { content, direction } = attributes;
    const className = getParagraphClasses(attributes, getEnd()) || undefined;
    return (
      <p {...getBlockProps({ className, dir: direction })}>
        <RichTextContent value={content} />
      </p>
    );
  };

export const save = saveWithEndAt(() => (isRTL() ? 'left' : 'right'));
