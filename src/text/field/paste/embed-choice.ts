import { type Block, createBlock } from '@/content';
import { __, escapeAttribute, escapeHTML } from '@/platform';
import { offerChoice } from '../choice';
import type { FieldHandlers } from '../field';

type Replace = NonNullable<FieldHandlers['onReplace']>;

export function createLinkInParagraph(url: string, onReplace: Replace): void {
  const content = `<a href="${escapeAttribute(url)}">${escapeHTML(url)}</a>`;
  onReplace([createBlock('core/paragraph', { content })], 0, -1);
}

/** Asks what is to become of an address that stands in a paragraph of its own. */
export const offerEmbed = (embed: Block, url: string, onReplace: Replace) =>
  offerChoice([
    { label: __('Create embed'), onClick: () => onReplace([embed], 0, -1) },
    { label: __('Create link'), onClick: () => createLinkInParagraph(url, onReplace) },
  ]);
