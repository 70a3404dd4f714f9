import { attempt, decodeEntities, type HtmlElement, type HtmlNode } from '@/platform';
import type { Block } from '../blocks/block';
import { createBlock } from '../blocks/create-block';
import {
  asBlocks,
  byPriority,
  getBlockTransforms,
  type NamedTransform,
} from '../transforms/block-transforms';
import type { ShortcodeAttributes, ShortcodeMatch } from '../transforms/transform';
import { removeScriptsFromValues } from './remove-scripts';
import { inlineTags, markerTag, topLevelPieces } from './tags';
import { createElement, fill, isBreak, isElement, takeChildren } from './tree';

const nameCharacter = '[^\\s[\\]<>&/="\']';
const attributeText = '[^[\\]]*';

/**
 * Finds the opening tags of shortcodes whose whole name matches a pattern, in which a dot is any
 * character of a name. With a doubled bracket a shortcode is an example, and not found. No part of the
 * expression runs past the next bracket, so even ".*" is quick.
 */
export function shortcodePattern(tagPattern: string, flags = ''): RegExp {
  const name = tagPattern.replace(/\\.|\./g, (part) => (part === '.' ? nameCharacter : part));
  return new RegExp(
    `(?<!\\[)\\[(?=${nameCharacter})(${name})(?!${nameCharacter})(${attributeText})\\]`,
    flags,
  );
}

// Keyboards and word processors turn quotation marks into typographic ones.
const attributePattern =
  /(?:([\w-]+)\s*=\s*)?(?:["\u201c-\u201f\u2033]([^"\u201c-\u201f\u2033]*)["\u201c-\u201f\u2033]|['\u2018-\u201b\u2032]([^'\u2018-\u201b\u2032]*)['\u2018-\u201b\u2032]|([^\s"']+))/g;

export function parseShortcodeAttributes(text: string): ShortcodeAttributes {
  const named: Record<string, string> = {};
  const numeric: string[] = [];
  for (const [, name, ...values] of text
    .replace(/[\u00a0\u200b]/g, ' ')
    .matchAll(attributePattern)) {
    const value = values.find((candidate) => candidate !== undefined) ?? '';
    if (name) named[name.toLowerCase()] = value;
    else numeric.push(value);
  }
  return { named, numeric };
}

/**
 * The shortcode that begins at an index of the HTML. The next closing tag belongs to it, unless another
 * opening tag of the same name stands between them.
 */
export function readShortcode(
  tagPattern: string,
  html: string,
  index: number,
): ShortcodeMatch | undefined {
  const opening = shortcodePattern(tagPattern, 'y');
  opening.lastIndex = index;
  const found = opening.exec(html);
  if (!found) return undefined;
  const [openingTag, tag, attributes] = found;
  const isClosed = attributes.endsWith('/');
  const attrs = parseShortcodeAttributes(
    decodeEntities(isClosed ? attributes.slice(0, -1) : attributes),
  );
  const match = { shortcode: { tag, attrs }, content: openingTag, index };
  if (isClosed) return match;

  const start = index + openingTag.length;
  const next = new RegExp(`\\[(/?)${tag.replace(/\W/g, '\\$&')}(?!${nameCharacter})`, 'g');
  next.lastIndex = start;
  const end = next.exec(html);
  if (!end?.[1]) return match;
  const content = html.slice(start, end.index);
  const length = html.indexOf(']', end.index) + 1;
  if (!length) return match;
  return {
    shortcode: { tag, attrs, content },
    content: html.slice(index, length),
    index,
  };
}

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
      const next = readShortcode([transform.tag].flat().join('|'), html, index);
      match = next;
      return (next && attempt(() => runTransform(transform, next))) ?? found;
    }, []);
    if (!match || !made.length) return [];
    // Character references in the attributes can hide markup from the steps that remove scripts.
    blocks.push(...removeScriptsFromValues(made));
    index += match.content.length;
    while (/\s/.test(html.charAt(index))) index++;
  }
  return blocks;
}

const getTransforms = () =>
  byPriority(getBlockTransforms('from').filter((transform) => transform.type === 'shortcode'));

/** The text of a shortcode with paragraphs inside, which begins and ends on lines of its own. */
function readLongShortcode(html: string, index: number): string | undefined {
  if (index > 0 && html[index - 1] !== '\n') return undefined;
  const match = readShortcode('.*', html, index);
  if (!match || !/\n\s*\n/.test(match.shortcode.content ?? '')) return undefined;
  const lineEnd = /[ \t\r]*(?:\n|$)/y;
  lineEnd.lastIndex = index + match.content.length;
  return lineEnd.test(html) ? match.content : undefined;
}

/**
 * Cuts a classic text at shortcodes with several paragraphs between their tags. No blocks are made of
 * those paragraphs: they may be code, or the columns that the shortcode draws.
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

/** Elements in which shortcodes stay text, since no block can take their place there. */
const closedTags = new Set(
  'blockquote code figure h1 h2 h3 h4 h5 h6 li ol pre table ul'.split(' '),
);

/**
 * Replaces the shortcodes that have a line for themselves by markers, and gives the blocks that each
 * stands for. Within a sentence they stay text, which the site reads as well.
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
