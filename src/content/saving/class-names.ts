import { applyFilters } from '@/platform';

const plainName = (blockName: string) => blockName.replace('/', '-').replace(/^core-/, '');

/** The class that a block's saved root element has by its type alone. */
export function getBlockDefaultClassName(blockName: string): string {
  const className = `qz-block-${plainName(blockName)}`;
  return applyFilters('blocks.getBlockDefaultClassName', className, blockName) as string;
}

export function getBlockMenuDefaultClassName(blockName: string): string {
  const className = `editor-block-list-item-${plainName(blockName)}`;
  return applyFilters('blocks.getBlockMenuDefaultClassName', className, blockName) as string;
}
