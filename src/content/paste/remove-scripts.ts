import { getProtocol, type HtmlAttribute, type HtmlElement, isValidProtocol } from '@/platform';
import { isElement, rewrite } from './tree';

const scriptElements = new Set(
  'animate animateMotion animateTransform applet base frame frameset link meta noembed noframes noscript script set template'.split(
    ' ',
  ),
);
/** Attributes that hold words for people. */
const texts = new Set(['alt', 'title', 'aria-label', 'placeholder']);

/** Whether following or loading the address may run something that its text brings along. */
export function isScriptAddress(address: string): boolean {
  const protocol = getProtocol(address);
  return protocol !== undefined && !isValidProtocol(protocol);
}

function isSafe(element: HtmlElement, { name, value }: HtmlAttribute): boolean {
  if (name.startsWith('on') || name === 'srcdoc') return false;
  if (name === 'style') return !/javascript:|expression\s*\(/i.test(value);
  if (texts.has(name) || !isScriptAddress(value)) return true;
  // Documents bring their pictures along in the address.
  return element.localName === 'img' && name === 'src' && /^\s*data:image\//i.test(value);
}

/** Leaves nothing in the tree that could run. Answers whether there was anything. */
export function removeScripts(root: HtmlElement): boolean {
  let found = false;
  rewrite(root, (node) => {
    if (!isElement(node)) return undefined;
    const isScript = scriptElements.has(node.localName);
    const attributes = node.attributes.filter((attribute) => isSafe(node, attribute));
    if (!isScript && attributes.length === node.attributes.length) return undefined;
    found = true;
    node.attributes = attributes;
    return isScript ? [] : undefined;
  });
  return found;
}
