import {
  type Block,
  cloneBlock,
  createBlock,
  createBlocksFromInnerBlocksTemplate,
  getBlockType,
} from '@/content';
import { blockEditorStore, type InserterItem } from '@/document';
import type { Registry } from '@/platform';
import { getCopiedBlocks } from './copied-blocks';

/** An entry of the inserter; one that holds a copied block inserts a clone of it. */
export type OfferedItem = InserterItem & { readonly copied?: Block; readonly isNew?: boolean };

const offeredEmbeds = new Set([
  'core/embed',
  'core/embed/youtube',
  'core/embed/twitter',
  'core/embed/corvana',
  'core/embed/instagram',
  'core/embed/vimeo',
]);

export interface ItemFilter {
  readonly onlyReusable?: boolean;
  readonly allowReusable?: boolean;
}

export function blockAllowed(item: InserterItem, filter: ItemFilter = {}): boolean {
  const { onlyReusable = false, allowReusable = false } = filter;
  const isReusable = item.category === 'reusable';
  // What has no view here couldn't be edited after it was inserted.
  if (!getBlockType(item.name)?.edit) return false;
  if (onlyReusable || isReusable) return isReusable && (onlyReusable || allowReusable);
  return item.category !== 'embed' || offeredEmbeds.has(item.id);
}

export const filterInserterItems = <Item extends InserterItem>(
  items: readonly Item[],
  filter?: ItemFilter,
): readonly Item[] => items.filter((item) => blockAllowed(item, filter));

/** The block that was copied last, where the container takes it. */
export function getCopiedItem(registry: Registry, rootClientId?: string): OfferedItem | undefined {
  const [copied] = getCopiedBlocks();
  const type = copied && getBlockType(copied.name);
  if (!type || !registry.select(blockEditorStore).canInsertBlockType(copied.name, rootClientId))
    return undefined;
  return {
    id: 'clipboard',
    name: type.name,
    title: type.title,
    icon: type.icon,
    initialAttributes: copied.attributes,
    isDisabled: false,
    frecency: 0,
    utility: 0,
    copied,
  };
}

export const createBlockOf = (item: OfferedItem): Block =>
  item.copied
    ? cloneBlock(item.copied)
    : createBlock(
        item.name,
        item.initialAttributes,
        createBlocksFromInnerBlocksTemplate(item.innerBlocks),
      );
