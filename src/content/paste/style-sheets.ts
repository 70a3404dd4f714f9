import type { HtmlElement } from '@/platform';

/** The declarations for a class name, and the only element that they are for when there is one. */
interface Rule {
  readonly tag?: string;
  readonly declarations: string;
}

/** The rules for a class alone, which is how programs write the formats of a text. */
function readRules(css: string): ReadonlyMap<string, readonly Rule[]> {
  const rules = new Map<string, Rule[]>();
  const add = (selector: string, declarations: string) => {
    const [, tag, name] = /^([a-z][a-z0-9]*)?\.([\w-]+)$/i.exec(selector.trim()) ?? [];
    if (!name) return;
    const others = rules.get(name);
    if (others) others.push({ tag, declarations });
    else rules.set(name, [{ tag, declarations }]);
  };
  const plain = css.replace(/\/\*[\s\S]*?(?:\*\/|$)|<!--|-->/g, '');
  let selectors = '';
  let depth = 0;
  for (const part of plain.split(/([{}])/))
    if (part === '{') depth++;
    else if (part === '}') depth = Math.max(0, depth - 1);
    else if (depth === 0) selectors = part;
    // What is for some screens alone stands a level deeper.
    else if (depth === 1) for (const selector of selectors.split(',')) add(selector, part);
  return rules;
}

/** Some programs keep the formats of a copied text apart from it; puts them where they apply. */
export function applyStyleSheets(root: HtmlElement): void {
  const css = root.querySelectorAll('style').map(({ textContent }) => textContent);
  const rules = readRules(css.join('\n'));
  if (!rules.size) return;
  for (const element of root.querySelectorAll('[class]')) {
    const declarations = element
      .getAttribute('class')!
      .split(/\s+/)
      .flatMap((name) => rules.get(name) ?? [])
      .filter(({ tag = element.localName }) => tag === element.localName)
      .map((rule) => rule.declarations);
    const own = element.getAttribute('style') ?? '';
    if (declarations.length) element.setAttribute('style', [...declarations, own].join(';'));
  }
}
