import type { HtmlElement, HtmlNode } from '@/platform';
import type { Block } from '../blocks/block';
import { createBlock } from '../blocks/create-block';
import {
  asBlocks,
  byPriority,
  getBlockTransforms,
  type NamedTransform,
} from '../transforms/block-transforms';
import { isBreak } from './lines';
import { markerTag } from './markers';
import { removeScriptsFromValues } from './remove-scripts';
import { readShortcode, type ShortcodeMatch } from './shortcode';
import { inlineTags, topLevelPieces } from './tags';
import { createElement, fill, isElement, takeChildren } from './tree';

type Transform = NamedTransform<'shortcode'>;

function runTransform(transform: Transform, match: ShortcodeMatch): readonly Block[] {
  const { attrs } = match.shortcode;
  if (transform.isMatch && !transform.isMatch(attrs)) return [];
  if (transform.transform) return asBlocks(transform.transform(attrs, match));
  const attributes = Object.entries(transform.attributes ?? {}).map(([name, entry]) => {
    const read = typeof entry === 'function' ? entry : entry.shortcode;
    return [name, read?.(attrs, match)];
  });
  return [createBlock(transform.blockName, Object.fromEntries(attributes))];
}

/** The blocks of a line that holds nothing but shortcodes; nothing for any other line. */
function readLine(line: string, transforms: readonly Transform[]): readonly Block[] {
  const html = line.trim();
  const blocks: Block[] = [];
  let index = 0;
  while (index < html.length) {
    let match: ShortcodeMatch | undefined;
    const made = transforms.reduce<readonly Block[]>((found, transform) => {
      if (found.length) return found;
      match = readShortcode([transform.tag].flat().join('|'), html, index);
      return match ? runTransform(transform, match) : found;
    }, []);
    if (!match || !made.length) return [];
    // References in their attributes may stand for markup that nobody has looked at.
    blocks.push(...removeScriptsFromValues(made));
    index += match.content.length;
    while (/\s/.test(html.charAt(index))) index++;
  }
  return blocks;
}

const getTransforms = () =>
  byPriority(getBlockTransforms('from').filter((transform) => transform.type === 'shortcode'));

/** The shortcode that has the lines to itself on which it begins and ends, with paragraphs inside. */
function readLongShortcode(html: string, index: number): string | undefined {
  if (index > 0 && html[index - 1] !== '\n') return undefined;
  const match = readShortcode('.*', html, index);
  if (!match || !/\n\s*\n/.test(match.shortcode.content ?? '')) return undefined;
  const lineEnd = /[ \t\r]*(?:\n|$)/y;
  lineEnd.lastIndex = index + match.content.length;
  return lineEnd.test(html) ? match.content : undefined;
}

/**
 * Parts a classic text at the shortcodes that stand around several paragraphs. These are theirs as
 * they were written: they may be code, or what a shortcode makes columns of.
 */
export function splitAtShortcodes(html: string): (string | readonly Block[])[] {
  const transforms = getTransforms();
  const parts: (string | readonly Block[])[] = [];
  let end = 0;
  let offset = 0;
  for (const { html: piece, tag } of topLevelPieces(html)) {
    for (const { index } of tag ? [] : piece.matchAll(/\[/g)) {
      const start = offset + index;
      const shortcode = start < end ? undefined : readLongShortcode(html, start);
      const blocks = shortcode ? readLine(shortcode, transforms) : [];
      if (!blocks.length) continue;
      parts.push(html.slice(end, start), blocks);
      end = start + shortcode!.length;
    }
    offset += piece.length;
  }
  return [...parts, html.slice(end)];
}

/** In these a shortcode is one of several things, or meant to be read. */
const closedTags = new Set(
  'blockquote code figure h1 h2 h3 h4 h5 h6 li ol pre table ul'.split(' '),
);

/**
 * Replaces the shortcodes that have a line for themselves by markers, and answers the blocks that
 * each stands for. Within a sentence they stay text, which the site reads as well.
 */
export function findShortcodes(root: HtmlElement): Map<HtmlElement, readonly Block[]> {
  const found = new Map<HtmlElement, readonly Block[]>();
  const transforms = getTransforms();
  const visit = (element: HtmlElement) => {
    for (const child of element.childNodes)
      if (isElement(child) && !closedTags.has(child.localName)) visit(child);
    if (!element.childNodes.some((node) => node.nodeValue?.trimStart().startsWith('['))) return;
    const nodes: HtmlNode[] = [];
    let line: HtmlNode[] = [];
    const closeLine = () => {
      const holder = createElement('div', {}, line);
      const blocks = /^\s*\[/.test(line[0]?.nodeValue ?? '')
        ? readLine(holder.innerHTML, transforms)
        : [];
      if (blocks.length) {
        const marker = createElement(markerTag);
        found.set(marker, blocks);
        nodes.push(marker);
      } else for (const node of takeChildren(holder)) nodes.push(node);
      line = [];
    };
    for (const node of takeChildren(element)) {
      if (!isBreak(node) && !(isElement(node) && !inlineTags.has(node.localName))) {
        line.push(node);
        continue;
      }
      closeLine();
      nodes.push(node);
    }
    closeLine();
    fill(element, nodes);
  };
  if (transforms.length) visit(root);
  return found;
}
