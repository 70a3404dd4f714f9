import type { BlockStyle, BlockType } from '@/content';
import { getAtPath } from '@/document';
import { scopeSelector } from '@/styles';

/** Where the styles of a feature go: one selector, or one for each part of it and `root`. */
export type FeatureSelectors = Readonly<Record<string, string | Readonly<Record<string, string>>>>;

/** Where the styles of a block type go. */
export interface BlockSelectorInfo {
  readonly name: string;
  readonly selector: string;
  /** What a duotone filter colours; false when the type takes none. */
  readonly duotoneSelector: string | false;
  /** The gap between inner blocks where neither theme nor block sets one. */
  readonly fallbackGapValue?: string;
  readonly featureSelectors: FeatureSelectors;
  readonly hasLayoutSupport: boolean;
  /** By the names of the type's styles; absent when it has none. */
  readonly styleVariationSelectors?: Readonly<Record<string, string>>;
}

export type BlockSelectors = Readonly<Record<string, BlockSelectorInfo>>;

/** The selectors that a type declares; an empty record declares nothing. */
const declaredSelectors = ({ selectors }: BlockType) =>
  Object.keys(selectors ?? {}).length ? (selectors as FeatureSelectors) : undefined;

const getRootSelector = ({ name, selectors, supports }: BlockType): string =>
  (selectors?.root as string) ||
  supports?.__experimentalSelector ||
  `.qz-block-${name.replace('core/', '').replace('/', '-')}`;

/**
 * The selector for the styles of a block type ("root"), of one feature ("border") or of a part of
 * it ("filter.duotone"). Null when it has none of its own; with `fallback` it is the nearest one
 * around it.
 */
export function getBlockCSSSelector(
  type: BlockType,
  target: string | readonly string[] | null = 'root',
  options: { readonly fallback?: boolean } = {},
): string | null {
  if (!target?.length) return null;
  const path = typeof target === 'string' ? target.split('.') : target;
  const [feature] = path;
  const root = getRootSelector(type);
  if (path.length === 1 && feature === 'root') return root;

  const declared = declaredSelectors(type);
  if (path.length > 1)
    return (
      getAtPath(declared, path) ||
      (options.fallback ? getBlockCSSSelector(type, feature, options) : null)
    );
  const fallback = options.fallback ? root : null;
  if (declared) {
    const own = declared[feature];
    return (typeof own === 'object' ? own.root : own) || fallback;
  }
  const inner = type.supports?.[feature]?.__experimentalSelector;
  return inner ? scopeSelector(root, inner) : fallback;
}

/** The features whose support may name a selector of its own. */
const FEATURE_SUPPORTS = {
  border: '__experimentalBorder',
  color: 'color',
  spacing: 'spacing',
  typography: 'typography',
};

function getFeatureSelectors(type: BlockType, root: string): FeatureSelectors {
  const selectors: Record<string, string> = { root };
  for (const [feature, support] of Object.entries(FEATURE_SUPPORTS)) {
    const selector = getBlockCSSSelector(type, support);
    if (selector) selectors[feature] = selector;
  }
  return selectors;
}

function getDuotoneSelector(type: BlockType, root: string): string | false {
  const inner = type.supports?.color?.__experimentalDuotone;
  return getBlockCSSSelector(type, 'filter.duotone') || (!!inner && scopeSelector(root, inner));
}

/** Where the styles of all these types go, by their names. */
export function getBlockSelectors(
  types: readonly BlockType[],
  getBlockStyles: (blockName: string) => readonly BlockStyle[] | undefined,
): BlockSelectors {
  const infos = types.map((type): BlockSelectorInfo => {
    const { name, supports } = type;
    const selector = getRootSelector(type);
    const styles = getBlockStyles(name);
    return {
      name,
      selector,
      duotoneSelector: getDuotoneSelector(type, selector),
      fallbackGapValue: supports?.spacing?.blockGap?.__experimentalDefault,
      featureSelectors: declaredSelectors(type) ?? getFeatureSelectors(type, selector),
      hasLayoutSupport: !!supports?.__experimentalLayout,
      styleVariationSelectors: styles?.length
        ? Object.fromEntries(
            styles.map((style) => [style.name, `.is-style-${style.name}${selector}`]),
          )
        : undefined,
    };
  });
  return Object.fromEntries(infos.map((info) => [info.name, info]));
}
