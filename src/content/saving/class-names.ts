/*
 * Derives the default class names of a block from its name, and passes each through a filter of
 * its own, typed here, that may change it.
 */
import { applyFilters } from '@/platform';

declare module '@/platform/hooks' {
  interface HookTypes {
    'blocks.getBlockDefaultClassName': (className: string, blockName: string) => string;
    'blocks.getBlockMenuDefaultClassName': (className: string, blockName: string) => string;
  }
}

/**
 * "core/list" becomes "list", while "a/list" keeps its namespace as "a-list". The slash must go
 * first, since the second pattern looks for "core-".
 */
const plainName = (blockName: string) => blockName.replace('/', '-').replace(/^core-/, '');

/** The class that a block's saved root element has by its type alone. */
export function getBlockDefaultClassName(blockName: string): string {
  const className = `qz-block-${plainName(blockName)}`;
  return applyFilters('blocks.getBlockDefaultClassName', className, blockName);
}

export function getBlockMenuDefaultClassName(blockName: string): string {
  const className = `editor-block-list-item-${plainName(blockName)}`;
  return applyFilters('blocks.getBlockMenuDefaultClassName', className, blockName);
}
