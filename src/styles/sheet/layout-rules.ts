import { getAtPath } from '@/document';
import {
  type GlobalStylesConfig,
  getGapCSSValue,
  type LayoutDefinition,
  type SiteStyles,
} from '@/styles';
import { followReference, ROOT_BLOCK_SELECTOR } from './declarations';

/** A theme's description of a layout type, with what only a page's sheet needs. */
export interface PageLayoutDefinition extends LayoutDefinition {
  readonly name?: string;
  /** The `display` of containers. */
  readonly displayMode?: string;
  /** Rules that hold whatever the gap is. */
  readonly baseStyles?: LayoutDefinition['spacingStyles'];
}

export interface GapSupport {
  /** Whether blocks may set a gap of their own. */
  readonly hasBlockGapSupport: boolean;
  /** Whether there are gaps where none is set. */
  readonly hasFallbackGapSupport: boolean;
}

export interface LayoutStyleInput extends GapSupport {
  readonly tree: GlobalStylesConfig;
  readonly style?: SiteStyles;
  readonly selector: string;
  readonly fallbackGapValue?: string;
}

type Rules = NonNullable<LayoutDefinition['spacingStyles']>[number]['rules'];

function writeLayoutRule(selector: string, rules: Rules = {}, gap = ''): string {
  const declarations = Object.entries(rules).flatMap(([property, value]) =>
    value || gap ? `${property}: ${value || gap}` : [],
  );
  return declarations.length ? `${selector} { ${declarations.join('; ')}; }` : '';
}

const displayModes = ['block', 'flex', 'grid'];

/** The gaps in the containers that a selector finds; for the page also how containers lay out. */
export function getLayoutStyles({
  tree,
  style,
  selector,
  hasBlockGapSupport,
  hasFallbackGapSupport,
  fallbackGapValue,
}: LayoutStyleInput): string {
  const definitions: readonly PageLayoutDefinition[] = Object.values(
    getAtPath(tree, 'settings.layout.definitions') ?? {},
  );
  const isRoot = selector === ROOT_BLOCK_SELECTOR;

  let gap: string | null | undefined = hasBlockGapSupport
    ? getGapCSSValue(followReference(style?.spacing?.blockGap, tree))
    : '';
  if (hasFallbackGapSupport && isRoot) gap ||= '0.5em';
  else if (hasFallbackGapSupport && !hasBlockGapSupport) gap = fallbackGapValue;

  const toContainer = (className: string | undefined, inner = '') => {
    if (!hasBlockGapSupport) return `:where(${isRoot ? '' : selector}.${className}${inner})`;
    return isRoot
      ? `:where(${selector} .${className})${inner}`
      : `${selector}-${className}${inner}`;
  };
  let css = '';
  if (gap && definitions.length) {
    for (const { name, className, spacingStyles = [] } of definitions) {
      if (!hasBlockGapSupport && name !== 'flex') continue;
      for (const entry of spacingStyles)
        css += writeLayoutRule(toContainer(className, entry.selector), entry.rules, gap);
    }
    if (isRoot && hasBlockGapSupport) css += `${selector} { --qz--style--block-gap: ${gap}; }`;
  }
  if (!isRoot) return css;
  for (const { className, displayMode = '', baseStyles = [] } of definitions) {
    const container = `${selector} .${className}`;
    if (displayModes.includes(displayMode)) css += `${container} { display:${displayMode}; }`;
    for (const entry of baseStyles)
      css += writeLayoutRule(container + (entry.selector ?? ''), entry.rules);
  }
  return css;
}
