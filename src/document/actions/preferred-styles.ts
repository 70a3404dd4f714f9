import { type Block, hasBlockSupport } from '@/content';
import type { BlockEditorSettings } from '../settings/settings';

/** New blocks get the style that the user prefers for their type, unless they have one. */
export function withPreferredStyles(
  blocks: readonly Block[],
  { __experimentalPreferredStyleVariations: preferred }: BlockEditorSettings,
): readonly Block[] {
  return blocks.map((block) => {
    const style = preferred?.value?.[block.name];
    const className: string = block.attributes.className ?? '';
    if (!style || className.includes('is-style-')) return block;
    if (!hasBlockSupport(block.name, 'defaultStylePicker', true)) return block;
    const attributes = { ...block.attributes, className: `${className} is-style-${style}`.trim() };
    return { ...block, attributes };
  });
}
