/*
 * Turns a configuration into the text of one sheet by appending rules in a fixed order: the page's
 * basics, a group of rules for each styled node, alignments, gaps between top-level blocks, and
 * the classes of presets. The nodes come from the configuration and the block selectors; each is
 * split into features with selectors of their own and the rest, so that nothing is written twice.
 * The order counts, as a later rule wins over an earlier one of the same weight.
 */
import { type GlobalStylesConfig, getGapCSSValue, type SiteStyles } from '@/styles';
import type { BlockSelectors } from './block-selectors';
import {
  followReference,
  getStylesDeclarations,
  hasRootPadding,
  ROOT_BLOCK_SELECTOR,
  splitFeatureDeclarations,
  writeRule,
} from './declarations';
import { type GapSupport, getLayoutStyles } from './layout-rules';
import { getNodesWithSettings, getNodesWithStyles, type StyleNode } from './nodes';
import { presetClassRules } from './presets';

export interface SheetOptions extends GapSupport {
  /** Leaves out how containers lay out what is in them. */
  readonly disableLayoutStyles?: boolean;
}

/** Has content keep clear of the page's edges, and blocks of full width reach them. */
const ROOT_PADDING_RULES = `padding-right: 0; padding-left: 0; padding-top: var(--qz--style--root--padding-top); padding-bottom: var(--qz--style--root--padding-bottom) }
			.has-global-padding { padding-right: var(--qz--style--root--padding-right); padding-left: var(--qz--style--root--padding-left); }
			.has-global-padding :where(.has-global-padding) { padding-right: 0; padding-left: 0; }
			.has-global-padding > .alignfull { margin-right: calc(var(--qz--style--root--padding-right) * -1); margin-left: calc(var(--qz--style--root--padding-left) * -1); }
			.has-global-padding :where(.has-global-padding) > .alignfull { margin-right: 0; margin-left: 0; }
			.has-global-padding > .alignfull:where(:not(.has-global-padding)) > :where(.qz-block:not(.alignfull),p,h1,h2,h3,h4,h5,h6,ul,ol) { padding-right: var(--qz--style--root--padding-right); padding-left: var(--qz--style--root--padding-left); }
			.has-global-padding :where(.has-global-padding) > .alignfull:where(:not(.has-global-padding)) > :where(.qz-block:not(.alignfull),p,h1,h2,h3,h4,h5,h6,ul,ol) { padding-right: 0; padding-left: 0;`;

const ALIGNMENT_RULES =
  '.qz-site-blocks > .alignleft { float: left; margin-right: 2em; }' +
  '.qz-site-blocks > .alignright { float: right; margin-left: 2em; }' +
  '.qz-site-blocks > .aligncenter { justify-content: center; margin-left: auto; margin-right: auto; }';

function writeRootRule(config: GlobalStylesConfig): string {
  const { contentSize, wideSize } = config.settings?.layout ?? {};
  let css = 'body {margin: 0;';
  if (contentSize) css += ` --qz--style--global--content-size: ${contentSize};`;
  if (wideSize) css += ` --qz--style--global--wide-size: ${wideSize};`;
  // The constant closes the body's rule after its first line and leaves its own last rule open, so
  // the brace added below fits either way. Declarations added after this would end up in that last
  // rule.
  if (hasRootPadding(config)) css += ROOT_PADDING_RULES;
  return `${css}}`;
}

/** The selector of a feature inside a variation: the class of the one before each of the other. */
export const prefixVariationSelector = (selector: string, variation: string): string =>
  selector
    .split(',')
    .map((part) => variation.trim() + part.trim())
    .join(', ');

/** All rules for one node. What has a selector of its own comes first and isn't repeated. */
function writeNode(node: StyleNode, config: GlobalStylesConfig, options: SheetOptions): string {
  const { selector, featureSelectors = {}, styleVariationSelectors = {} } = node;
  let css = '';
  /** Writes the features that have selectors, and gives back the other styles. */
  const writeFeatures = (styles: SiteStyles, toSelector = (feature: string) => feature) => {
    // The rules go straight into css, while the caller has to carry on with what is returned:
    // using the original styles again would repeat the features under the main selector.
    const { declarations, rest } = splitFeatureDeclarations(featureSelectors, styles);
    for (const [feature, own] of declarations) css += writeRule(toSelector(feature), own);
    return rest;
  };

  const styles = writeFeatures(node.styles);
  // Goes by the known selectors, not by the styles, so a variation without a selector is left out.
  for (const [name, variation] of Object.entries(styleVariationSelectors)) {
    const own = styles.variations?.[name];
    if (!own) continue;
    // For the variation ".is-style-round.image" and the feature ".image img, .image i" this gives
    // ".is-style-round.image.image img, .is-style-round.image.image i".
    const rest = writeFeatures(own, (feature) => prefixVariationSelector(feature, variation));
    css += writeRule(variation, getStylesDeclarations(rest, variation, config));
  }
  const { filter, ...others } = styles;
  if (node.duotoneSelector)
    css += writeRule(node.duotoneSelector, getStylesDeclarations({ filter }));
  // Without a selector for duotones the filter stays among the node's own styles and is written
  // with them below.
  const ownStyles = node.duotoneSelector ? others : styles;

  // The style comes last so that it replaces whatever the spread objects hold. Layout rules
  // precede the node's own rule.
  if (!options.disableLayoutStyles && (selector === ROOT_BLOCK_SELECTOR || node.hasLayoutSupport))
    css += getLayoutStyles({ ...options, ...node, tree: config, style: ownStyles });
  css += writeRule(selector, getStylesDeclarations(ownStyles, selector, config));
  // States such as ":hover" are keys beside the ordinary styles. Only elements can have them here,
  // since the nodes of the page and of blocks are reduced to a fixed list of styles. The state is
  // added to each part: "h1,h2" becomes "h1:hover,h2:hover".
  for (const [state, style] of Object.entries(ownStyles)) {
    if (!state.startsWith(':')) continue;
    const inState = selector.split(',').map((part) => part + state);
    css += writeRule(inState.join(','), getStylesDeclarations(style));
  }
  return css;
}

/** The theme as one style sheet, but for its custom properties. */
export function toStyles(
  config: GlobalStylesConfig,
  blockSelectors: BlockSelectors,
  options: SheetOptions,
): string {
  let css = writeRootRule(config);
  for (const node of getNodesWithStyles(config, blockSelectors))
    css += writeNode(node, config, options);
  css += ALIGNMENT_RULES;
  if (options.hasBlockGapSupport) {
    // The fallback also applies when a reference leads to no usable gap; otherwise the margin
    // below would be invalid.
    const gap =
      getGapCSSValue(followReference(config.styles?.spacing?.blockGap, config)) || '0.5em';
    css +=
      `:where(.qz-site-blocks) > * { margin-block-start: ${gap}; margin-block-end: 0; }` +
      ':where(.qz-site-blocks) > :first-child:first-child { margin-block-start: 0; }' +
      ':where(.qz-site-blocks) > :last-child:last-child { margin-block-end: 0; }';
  }
  // An empty selector leaves the page's classes without a prefix, ".has-sea-color" and not
  // "body.has-sea-color", which would find the body alone.
  for (const { selector, settings } of getNodesWithSettings(config, blockSelectors))
    css += presetClassRules(selector === ROOT_BLOCK_SELECTOR ? '' : selector, settings);
  return css;
}
