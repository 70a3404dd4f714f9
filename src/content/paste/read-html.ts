import { type HtmlElement, parseHTML } from '@/platform';
import type { Block } from '../blocks/block';
import { readAlignment } from './alignment';
import { arrange } from './arrange';
import { findShortcodes } from './find-shortcodes';
import { modernizeTags, readFormatting } from './formatting';
import { limitDepth } from './limit-depth';
import { gatherLists, gatherMarkedLists } from './list-marks';
import { readMarkers } from './markers';
import { readFrames } from './read-frames';
import { readPictures } from './read-pictures';
import { readPlayers } from './read-players';
import { removeHidden, removeUnseen } from './remove-hidden';
import { removeScripts } from './remove-scripts';
import { applyStyleSheets } from './style-sheets';
import { takeChildren } from './tree';
import { collapseWhiteSpace } from './white-space';

export interface ReadHtml {
  /** What can become a block each, in a row. */
  readonly elements: readonly HtmlElement[];
  /** The blocks that were found in the text already, by the marker in their place. */
  readonly found: ReadonlyMap<HtmlElement, readonly Block[]>;
}

/**
 * The steps are small, and each leaves the next one less to know about: first nothing can run, then
 * only what people saw is left, and then its elements say what they mean.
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

/** Takes HTML of any origin apart. */
export function readForeignHtml(html: string): ReadHtml {
  const root = readForeignTree(html);
  const found = findShortcodes(root);
  return { elements: gatherLists(arrange(takeChildren(root))), found };
}

/** The same for a place that takes no blocks, where shortcodes stay text. */
export function readForeignText(html: string): readonly HtmlElement[] {
  return gatherMarkedLists(arrange(takeChildren(readForeignTree(html))));
}

/** The same for content that was written on the site itself: its looks are meant to be. */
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
