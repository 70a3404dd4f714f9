import { escapeHTML, type HtmlElement, parseHTML } from '@/platform';
import type { Block } from '../blocks/block';
import { readDelimiters } from '../reading/delimiters';
import { parse } from '../reading/parse';
import { serializeAttributes } from '../saving/delimiters';
import { isScriptAddress, removeScripts } from './remove-scripts';
import { descendants } from './tree';

const addressName = /(?:address|href|link|poster|src|url)$/i;

function cleanValue(value: unknown, name = ''): unknown {
  if (typeof value === 'string') {
    if (addressName.test(name) && isScriptAddress(value)) return '';
    return value.includes('<') ? removeScriptsFromText(value) : value;
  }
  if (Array.isArray(value)) return value.map((item) => cleanValue(item, name));
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [key, cleanValue(item, key)]),
  );
}

/** Cleans the attributes that stand in the comments, as they may hold markup and addresses, too. */
function cleanDelimiters(root: HtmlElement): boolean {
  let found = false;
  for (const node of descendants(root)) {
    if (node.nodeType !== 8) continue;
    const [, start, json, end] = /^(\s+qz:\S+\s+)(\{[\s\S]*\})(\s+\/?)$/.exec(node.nodeValue) ?? [];
    if (!json) continue;
    try {
      const attributes = JSON.parse(json);
      const clean = cleanValue(attributes) as typeof attributes;
      if (JSON.stringify(clean) === JSON.stringify(attributes)) continue;
      node.nodeValue = start + serializeAttributes(clean) + end;
      found = true;
    } catch {
      // No attributes that anybody could read.
    }
  }
  return found;
}

/**
 * The text without anything in it that could run; the very same text when there was nothing. What
 * is written anew may read differently, so it has to pass once more.
 */
function removeScriptsFromText(text: string): string {
  let clean = text;
  for (let round = 0; round < 5; round++) {
    const root = parseHTML(clean);
    const found = [removeScripts(root), cleanDelimiters(root)];
    if (!found.includes(true)) return clean;
    clean = root.innerHTML;
  }
  return escapeHTML(parseHTML(clean).textContent);
}

/** Whether a text holds blocks as this editor writes them. */
export const hasBlocks = (text: string): boolean =>
  text.includes('<!-- qz:') && readDelimiters(text).length > 0;

/** What a clipboard puts around the copied part of a page. */
const clipboardFrame =
  /<meta[^<>]*>|<\/?(?:html|body)(?:\s[^<>]*)?>|<!--(?:Start|End)Fragment-->/gi;

/** The blocks of a text that somebody may have tampered with since it was copied. */
export function readPastedBlocks(text: string): Block[] {
  return parse(removeScriptsFromText(text.replace(clipboardFrame, '').trim()));
}
