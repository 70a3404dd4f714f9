import { attempt, createPostMemory, parseHTML, reportFault } from '@/platform';
import { attributeTable } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import { keepsContent } from '../reading/visible-content';
import { registeredType } from '../registry/lookups';
import { getCommentDelimitedContent } from './comment';
import { innerMark, putInnerBlocks } from './save-markup';

// A block that its type can't write keeps the form that it has in the post, with its present words
// in it: the code of a plug-in may fail for a certain text, and neither the rest of the post nor what
// stands on the site is to suffer. Forms have a mark in the place of the inner blocks, which are always
// written.

/** The post as it was last handed over: its blocks by their ids. */
const post = createPostMemory<string, Block>();

/** The forms that have been kept, by the records that couldn't be written. */
const kept = new WeakMap<Block, string>();

/** To be called with the blocks of a post that goes to the site, or comes from there. */
export function keepForms(blocks: readonly Block[]): void {
  post.clear();
  for (const block of blocks) post.set(block.clientId, block);
}

function findBlock(blocks: Iterable<Block>, clientId: string): Block | undefined {
  for (const block of blocks) {
    const found = block.clientId === clientId ? block : findBlock(block.innerBlocks, clientId);
    if (found) return found;
  }
  return undefined;
}

const withMark = (markup: string, { innerBlocks }: Block): string =>
  [markup, innerBlocks.length && innerMark].filter(Boolean).join('\n\n');

/** The HTML of a block itself as it was read. */
export const getReadMarkup = (block: Block): string => withMark(block.originalContent ?? '', block);

/** The texts that a block keeps in its HTML, with the selectors of their elements. */
const getTexts = ({ name, attributes }: Block) =>
  attributeTable(registeredType(name).attributes)
    .inHtml.filter(([, { source }]) => source === 'html')
    .map(([key, { selector }]) => ({ selector, text: String(attributes[key] ?? '') }));

/** A form with the texts that the block has now, in their elements. */
function withTexts(form: string, block: Block): string {
  const root = parseHTML(form);
  const before = root.innerHTML;
  for (const { selector, text } of getTexts(block)) {
    const element = selector && root.querySelector(selector);
    if (element && !element.innerHTML.includes(innerMark))
      element.replaceChildren(...parseHTML(text).childNodes);
  }
  const after = root.innerHTML;
  return after === before ? form : after;
}

/**
 * What stands in the post for a block that can't be written as it is now. `tryForm` writes a block, or
 * other HTML in its delimiters, and gives nothing where that fails.
 */
export function getLastForm(
  block: Block,
  tryForm: (block: Block, markup?: string) => string | undefined,
): string {
  reportFault(
    `A block of the type "${block.name}" can't be written. The post keeps its last form and its words.`,
  );
  const delimit = (markup: string) =>
    tryForm(block, markup) ?? getCommentDelimitedContent(block.name, {}, markup);
  const former = findBlock(post.values(), block.clientId);
  const last = (former && (kept.get(former) ?? tryForm(former))) ?? delimit(getReadMarkup(block));
  const form = attempt(() => withTexts(last, block)) ?? last;
  const words = getTexts(block).flatMap(({ text }) => (text ? `<div>${text}</div>` : []));
  // What has been written into an empty block stands nowhere else.
  if (words.length && keepsContent(putInnerBlocks(form, ''), ''))
    return delimit(withMark(words.join('\n'), block));
  kept.set(block, form);
  return form;
}
