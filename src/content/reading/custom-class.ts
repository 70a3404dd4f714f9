import { type HtmlElement, parseHTML } from '@/platform';
import type { Attributes } from '../blocks/attributes';
import type { Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { hasBlockSupport } from '../registry/lookups';
import { getSaveContent } from '../saving/save-element';

export function rootElementClasses(root: HtmlElement): readonly string[] {
  const classes = root.children[0]?.getAttribute('class')?.trim();
  return classes ? classes.split(/\s+/) : [];
}

export const getHTMLRootElementClasses = (html: string): readonly string[] =>
  rootElementClasses(parseHTML(html));

/** What to store as `className`: the classes that were read and that the type doesn't write itself. */
export function withCustomClasses(
  attributes: Attributes,
  present: readonly string[],
  savedWithout: string,
): Attributes {
  const own = getHTMLRootElementClasses(savedWithout);
  const custom = present.filter((name) => !own.includes(name));
  if (custom.length) return { ...attributes, className: custom.join(' ') };
  if (!savedWithout) return attributes;
  const { className, ...others } = attributes;
  return others;
}

/** Changes the record that it is given. */
export function fixCustomClassname(
  attributes: Record<string, unknown>,
  type: BlockType,
  innerHTML: string,
): Record<string, unknown> {
  if (!hasBlockSupport(type, 'customClassName', true)) return attributes;
  const { className, ...others } = attributes;
  const present = getHTMLRootElementClasses(innerHTML);
  const fixed = withCustomClasses(attributes, present, getSaveContent(type, others));
  if (fixed.className === undefined) delete attributes.className;
  else attributes.className = fixed.className;
  return attributes;
}

export function applyBuiltInValidationFixes(block: Block, type: BlockType): Block {
  const attributes = fixCustomClassname({ ...block.attributes }, type, block.originalContent ?? '');
  return { ...block, attributes };
}
