import { type ChildNode, parse, type Rule } from 'postcss';

/** A style sheet that the site has for its editor. */
export interface EditorStyle {
  readonly css: string;
  /** Where the sheet comes from: relative addresses in it start there. */
  readonly baseURL?: string;
}

/** Changes a part of a parsed sheet in place. */
export type NodeTransform = (node: ChildNode) => void;

/** The sheet with each of its parts transformed; nothing when it can't be read or changed. */
export function mapStyleSheet(css: string, transform: NodeTransform): string | undefined {
  try {
    // Without this, a comment in the sheet can have its source map looked for and refused.
    const sheet = parse(css, { map: false });
    sheet.walk(transform);
    return sheet.toString();
  } catch {
    return undefined;
  }
}

const REFERENCE = /url\((\s*)(['"]?)(.+?)\2(\s*)\)/g;
const STANDS_ALONE = /^(?:data:|#|\/|https?:\/\/)/;

/** Has relative addresses start at the sheet's own, wherever the rules go. */
export const rebaseRelativeUrls =
  (baseURL: string): NodeTransform =>
  (node) => {
    if (node.type !== 'decl') return;
    node.value = node.value.replace(REFERENCE, (reference, before, quote, url, after) =>
      STANDS_ALONE.test(url)
        ? reference
        : `url(${before}${quote}${new URL(url, baseURL).href}${quote}${after})`,
    );
  };

/** Whether the selector of a rule is a step of an animation, or belongs to a rule around it. */
function isPartOfAnother({ parent }: Rule): boolean {
  for (let outer: any = parent; outer; outer = outer.parent)
    if (outer.type === 'rule' || /keyframes$/i.test(outer.name)) return true;
  return false;
}

const WHOLE_PAGE = /^(?:body|html|:root)(?![\w-])/;

/** Has rules hold inside an element alone, which takes the place of the page. */
export const prefixSelectors =
  (wrapper: string, ignored: readonly string[] = []): NodeTransform =>
  (node) => {
    if (node.type !== 'rule' || isPartOfAnother(node)) return;
    node.selectors = node.selectors.map((selector) => {
      if (ignored.includes(selector.trim())) return selector;
      return WHOLE_PAGE.test(selector)
        ? selector.replace(WHOLE_PAGE, () => wrapper)
        : `${wrapper} ${selector}`;
    });
  };

/**
 * The CSS of each style, for the inside of an element that `wrapper` finds; without one, for the
 * whole page. Nothing stands in the place of a sheet that can't be read.
 */
export const transformStyles = (
  styles: readonly EditorStyle[] | Readonly<Record<string, EditorStyle>> = [],
  wrapper = '',
): readonly (string | undefined)[] =>
  Object.values(styles).map(({ css, baseURL }) => {
    const transforms = [
      ...(baseURL ? [rebaseRelativeUrls(baseURL)] : []),
      ...(wrapper ? [prefixSelectors(wrapper)] : []),
    ];
    if (!transforms.length) return css;
    return mapStyleSheet(css, (node) => {
      for (const transform of transforms) transform(node);
    });
  });
