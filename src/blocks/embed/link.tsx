import { type Block, createBlock } from '@/content';
import { escapeHTML, getProtocol, isValidProtocol, renderToString } from '@/platform';

/** A link to the embedded page, as HTML. An address that would run something stays mere text. */
export function getLinkHtml(url: string): string {
  const protocol = getProtocol(url);
  const isSafe = protocol === undefined || isValidProtocol(protocol);
  return isSafe ? renderToString(<a href={url}>{url}</a>) : escapeHTML(url);
}

/** Puts a paragraph with a link in the place of an embed that can't be shown. */
export function fallback(url: string, onReplace: (block: Block) => void): void {
  onReplace(createBlock('core/paragraph', { content: getLinkHtml(url) }));
}
