import { blocksStore, getBlockLabel, isReusableBlock, isTemplatePart } from '@/content';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { getShownType } from '../block/shown-type';

/**
 * What a block is called in menus and bars, and its picture: those of its variation, or else of its
 * type. Nothing while there is no such block.
 */
export const useBlockSummary = (clientId?: string | null) =>
  useSelect(
    (select) => {
      const canvas = select(blockEditorStore);
      const type = getShownType(canvas, clientId);
      if (!type) return undefined;
      const attributes = canvas.getBlockAttributes(clientId!)!;
      const variation = select(blocksStore).getActiveBlockVariation(type.name, attributes);
      return {
        /** Whether the block's content is that of a record, which other posts show, too. */
        isSynced: isReusableBlock(type) || isTemplatePart(type),
        title: variation?.title || type.title,
        icon: variation?.icon || type.icon,
        description: variation?.description || type.description,
        anchor: attributes.anchor as string | undefined,
      };
    },
    [clientId],
  );

export interface BlockLabelOptions {
  readonly clientId?: string | null;
  /** In letters; a longer label ends in three dots. */
  readonly maximumLength?: number;
  /** Who asks; types may call their blocks differently there. */
  readonly context?: string;
}

/** What tells a block from others of its type, or else its title. */
export function useBlockLabel({ clientId, maximumLength = 0, context }: BlockLabelOptions) {
  const title = useBlockSummary(clientId)?.title;
  const own = useSelect(
    (select) => {
      const canvas = select(blockEditorStore);
      const type = getShownType(canvas, clientId);
      if (!type) return undefined;
      const attributes = canvas.getBlockAttributes(clientId!)!;
      const label =
        (isReusableBlock(type) && canvas.__experimentalGetReusableBlockTitle(attributes.ref)) ||
        getBlockLabel(type, attributes, context);
      return label === type.title ? undefined : label;
    },
    [clientId, context],
  );
  const label = own || title;
  if (!label || !maximumLength || label.length <= maximumLength) return label;
  // By whole characters: an emoji takes up two places.
  const start = Array.from(label).slice(0, maximumLength - 3);
  return `${start.join('')}...`;
}

export const BlockLabelText = (options: BlockLabelOptions) => useBlockLabel(options);
