import { type HtmlElement, type HtmlNode, HtmlText, parseHTML } from '@/platform';
import { type Block, deepestNesting } from '../blocks/block';
import { getBlockVariations } from '../registry/lookups';
import { readSiteMark } from '../rich-text/create';
import {
  applyStyleSheets,
  collapseWhiteSpace,
  modernizeTags,
  readAlignment,
  readFormatting,
  removeHidden,
  removeUnseen,
} from './appearance';
import { arrange } from './arrange';
import { gatherLists, gatherMarkedLists } from './list-marks';
import { removeScripts } from './remove-scripts';
import { findShortcodes } from './shortcodes';
import { inlineTags, markerTag } from './tags';
import { createElement, descendants, fill, isElement, rewrite, takeChildren } from './tree';

interface ReadHtml {
  /** Elements of which each can become a block, in their order. */
  readonly elements: readonly HtmlElement[];
  /** The blocks that were found in the text already, by the marker that stands in their place. */
  readonly found: ReadonlyMap<HtmlElement, readonly Block[]>;
}

/**
 * Reads HTML of another origin. What could run goes first, then what nobody saw. At last elements
 * are changed so that they say what their looks meant.
 */
function readForeignTree(html: string): HtmlElement {
  const root = parseHTML(html);
  limitDepth(root);
  applyStyleSheets(root);
  removeScripts(root);
  readPlayers(root);
  readFrames(root);
  removeUnseen(root);
  readPictures(root);
  removeHidden(root);
  readMarkers(root);
  modernizeTags(root);
  collapseWhiteSpace(root);
  readFormatting(root);
  return root;
}

/** Takes HTML of any origin apart into what can become blocks. */
export function readForeignHtml(html: string): ReadHtml {
  const root = readForeignTree(html);
  const found = findShortcodes(root);
  return { elements: gatherLists(arrange(takeChildren(root))), found };
}

/** Reads HTML of any origin for a place that takes no blocks, where shortcodes stay text. */
export function readForeignText(html: string): readonly HtmlElement[] {
  return gatherMarkedLists(arrange(takeChildren(readForeignTree(html))));
}

/** Takes HTML apart that was written on the site itself, and leaves it its styles. */
export function readOwnHtml(html: string): ReadHtml {
  const root = parseHTML(html);
  limitDepth(root);
  removeScripts(root);
  readPlayers(root);
  readFrames(root);
  removeUnseen(root);
  readMarkers(root);
  modernizeTags(root);
  readAlignment(root);
  collapseWhiteSpace(root);
  const found = findShortcodes(root);
  return { elements: arrange(takeChildren(root)), found };
}

/**
 * Elements that may stand in one another. No page that people write has so many, and call stacks
 * reach as far.
 */
const deepest = 100;

/** Leaves text, pictures and line breaks alone, with breaks where blocks began or ended. */
function leaves(element: HtmlElement): HtmlNode[] {
  const nodes: HtmlNode[] = [];
  for (const node of descendants(element)) {
    if (!isElement(node) || node.localName === 'img') nodes.push(node);
    else if (!inlineTags.has(node.localName) || node.localName === 'br')
      nodes.push(createElement('br'));
  }
  for (const node of nodes) if (node.parentNode) node.parentNode = null;
  return nodes;
}

/** Elements that become blocks with other blocks inside. */
const containers = /^(?:blockquote|dir|li|menu|ol|ul)$/;

/**
 * Leaves only the text of what would make later steps recurse too deep, or become a block in too
 * many others.
 */
function limitDepth(root: HtmlElement): void {
  let level = [{ element: root, blocks: 0 }];
  for (let depth = 0; level.length; depth++)
    level = level.flatMap(({ element, blocks }) => {
      if (depth < deepest && blocks < deepestNesting)
        return element.childNodes.filter(isElement).map((inner) => ({
          element: inner,
          blocks: blocks + (containers.test(inner.localName) ? 1 : 0),
        }));
      const nodes = leaves(element);
      element.replaceChildren();
      fill(element, nodes);
      return [];
    });
}

/**
 * Turns the comments that mark the end of an excerpt and of a page into elements, which raw
 * transforms can match, and removes all others.
 */
function readMarkers(root: HtmlElement): void {
  const markers = new Map<HtmlNode, HtmlElement>();
  let more: HtmlElement | undefined;
  for (const node of descendants(root)) {
    if (node.nodeType !== 8) continue;
    const [name, text] = readSiteMark(node) ?? [];
    if (name === 'noteaser') more?.setAttribute('data-no-teaser', '');
    else if (name === 'nextpage')
      markers.set(node, createElement(markerTag, { 'data-block': 'core/nextpage' }));
    else if (name) {
      more = createElement(markerTag, {
        'data-block': 'core/more',
        'data-custom-text': text || null,
      });
      markers.set(node, more);
    }
  }
  rewrite(root, (node) => {
    if (node.nodeType !== 8) return undefined;
    const marker = markers.get(node);
    return marker ? [marker] : [];
  });
}

/** The addresses of players, and for each how to get from it to the page that can be embedded. */
const players: readonly (readonly [RegExp, string])[] = [
  [
    /^https:\/\/(?:www\.)?youtube(?:-nocookie)?\.com\/(?:embed|v)\/([\w-]+).*$/,
    'https://www.youtube.com/watch?v=$1',
  ],
  [
    /^https:\/\/(?:player\.vimeo\.com\/video\/|(?:www\.)?vimeo\.com\/moogaloop\.swf\?.*\bclip_id=)(\d+).*$/,
    'https://vimeo.com/$1',
  ],
  [
    /^https:\/\/(?:www\.)?dailymotion\.com\/(?:embed\/video|swf)\/(\w+).*$/,
    'https://www.dailymotion.com/video/$1',
  ],
  [/^https:\/\/open\.spotify\.com\/embed\/([\w/]+).*$/, 'https://open.spotify.com/$1'],
];

/** What to embed in the place of a frame; nothing for a page that nobody knows. */
function embedAddress(frameAddress: string): string | undefined {
  const address = frameAddress.trim().replace(/^(?:http:)?\/\//i, 'https://');
  for (const [player, page] of players)
    if (player.test(address)) return address.replace(player, page);
  const isKnown = getBlockVariations('core/embed').some(({ patterns }) =>
    patterns?.some((pattern) => pattern.test(address)),
  );
  return isKnown ? address : undefined;
}

/** The address of what a frame shows. Older pages have films in `object` or `embed` elements. */
function addressOf(element: HtmlElement): string | null | undefined {
  if (element.localName === 'iframe' || element.localName === 'embed')
    return element.getAttribute('src');
  return element.localName === 'object'
    ? (element.getAttribute('data') ??
        element.querySelector('param[name="movie"]')?.getAttribute('value'))
    : undefined;
}

/** Puts the address alone where a frame of a known provider stood: raw transforms look for it. */
function readFrames(root: HtmlElement): void {
  rewrite(root, (node) => {
    const address = isElement(node) && embedAddress(addressOf(node) ?? '');
    return address ? [createElement('p', {}, [new HtmlText(address)])] : undefined;
  });
}

/**
 * Gives sounds and films that come in several forms the address of the first, and takes players away
 * that have none: a program of the page fills those. What a player holds shows only without it.
 */
function readPlayers(root: HtmlElement): void {
  for (const player of root.querySelectorAll('audio,video')) {
    const address = player.querySelector('source')?.getAttribute('src');
    if (address && !player.getAttribute('src')) player.setAttribute('src', address);
    if (player.getAttribute('src')) player.replaceChildren();
    else player.remove();
  }
}

/**
 * Attributes in which pages keep the address of a picture that loads when it comes into view, or
 * the addresses of its sizes.
 */
const lateAddresses = ['data-src', 'data-lazy-src', 'data-original', 'data-srcset', 'srcset'];

/** Whether a picture stands for a character or a smiley of its text. */
function isCharacter(picture: HtmlElement, alt: string): boolean {
  if (/\b(?:emoji|emoticon|smiley)\b/.test(picture.getAttribute('class') ?? '')) return alt !== '';
  return /^[\p{Extended_Pictographic}\p{Emoji_Component}]+$/u.test(alt) && !/^[\d#*]+$/.test(alt);
}

/** Gives pictures their real address, and turns those that are characters back into text. */
function readPictures(root: HtmlElement): void {
  rewrite(root, (node) => {
    if (!isElement(node) || node.localName !== 'img') return undefined;
    const alt = node.getAttribute('alt') ?? '';
    if (isCharacter(node, alt)) return [new HtmlText(alt)];
    const address = node.getAttribute('src');
    const late = lateAddresses.map((name) => node.getAttribute(name)).find(Boolean);
    if (late && (!address || address.startsWith('data:')))
      node.setAttribute('src', late.trim().split(/,?\s/)[0]);
    return undefined;
  });
}
