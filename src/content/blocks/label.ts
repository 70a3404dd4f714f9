import { __, parseHTML, sprintf } from '@/platform';
import type { Attributes } from './attributes';
import type { BlockType } from './block-type';

/** What a block is called: the text that its type makes of its content, else the type's title. */
export function __experimentalGetBlockLabel(
  type: BlockType,
  attributes: Attributes,
  context = 'visual',
): string {
  const label = type.__experimentalLabel?.(attributes, { context });
  if (!label) return type.title;
  return /[<&]/.test(label) ? parseHTML(label).textContent : label;
}

/** The spoken name of a block. `position` counts from 1 among its siblings. */
export function __experimentalGetAccessibleBlockLabel(
  type: BlockType,
  attributes: Attributes,
  position?: number,
  direction: 'vertical' | 'horizontal' = 'vertical',
): string {
  const { title } = type;
  const label = __experimentalGetBlockLabel(type, attributes, 'accessibility');
  const content = label === title ? '' : label;
  if (position === undefined)
    return content
      ? sprintf(__('%1$s Block. %2$s'), title, content)
      : sprintf(__('%s Block'), title);
  if (direction === 'vertical')
    return content
      ? sprintf(__('%1$s Block. Row %2$d. %3$s'), title, position, content)
      : sprintf(__('%1$s Block. Row %2$d'), title, position);
  return content
    ? sprintf(__('%1$s Block. Column %2$d. %3$s'), title, position, content)
    : sprintf(__('%1$s Block. Column %2$d'), title, position);
}
