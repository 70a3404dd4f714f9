import { escapeHTML, parseHTML } from '@/platform';
import type { Block, RawBlock } from '../blocks/block';
import { readDelimiters } from '../reading/delimiters';
import { parse } from '../reading/parse';
import { readRawBlocks } from '../reading/raw-blocks';
import { getCommentDelimitedContent } from '../saving/delimiters';
import { innerMark, putInnerBlocks } from '../saving/own-markup';
import { removeScriptsFromText, removeScriptsFromValues } from './remove-scripts';

/** The text of a block without anything in it that could run; the very same when there was nothing. */
function cleanBlock(raw: RawBlock, inner: readonly string[]): string {
  const { blockName, attrs, innerBlocks, innerHTML, innerBlocksAt: at = innerHTML.length } = raw;
  const mark = innerBlocks.length ? innerMark : '';
  const html = innerHTML.slice(0, at) + mark + innerHTML.slice(at);
  const cleanHtml = removeScriptsFromText(html);
  const cleanAttributes = removeScriptsFromValues(attrs);
  const isClean =
    cleanHtml === html &&
    cleanAttributes === attrs &&
    inner.every((text, index) => text === innerBlocks[index]!.source);
  if (isClean) return raw.source;
  const content = putInnerBlocks(cleanHtml, inner.join('\n\n'));
  return blockName ? getCommentDelimitedContent(blockName, cleanAttributes, content) : content;
}

/** Whether a text holds blocks as this editor writes them. */
export const hasBlocks = (text: string): boolean =>
  text.includes('<!-- qz:') && readDelimiters(text).length > 0;

/** What a clipboard puts around the copied part of a page. */
const clipboardFrame =
  /<meta[^<>]*>|<\/?(?:html|body)(?:\s[^<>]*)?>|<!--(?:Start|End)Fragment-->/gi;

/**
 * The blocks of a text that somebody may have tampered with since it was copied. HTML that a text
 * area or a title hides among the other blocks may run when its block is shown alone, and the other
 * way round, so it has to pass both ways.
 */
export function readPastedBlocks(text: string): Block[] {
  let clean = text.replace(clipboardFrame, '').trim();
  for (let round = 0; round < 5; round++) {
    const blocks = readRawBlocks(clean, cleanBlock).join('\n\n');
    clean = removeScriptsFromText(blocks);
    if (clean === blocks) return parse(clean);
  }
  return parse(escapeHTML(parseHTML(clean).textContent));
}
