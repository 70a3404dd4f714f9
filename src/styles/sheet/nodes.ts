import { mapValues, pick } from 'es-toolkit';
import { getAtPath, type ThemeFeatures } from '@/document';
import { type GlobalStylesConfig, PRESET_METADATA, type SiteStyles } from '@/styles';
import type { BlockSelectorInfo, BlockSelectors } from './block-selectors';
import { ROOT_BLOCK_SELECTOR } from './declarations';

/** What the sheet sets under one selector; for a block type with what is known of its selectors. */
export interface StyleNode extends Partial<Omit<BlockSelectorInfo, 'selector'>> {
  readonly selector: string;
  readonly styles: SiteStyles;
}

/** What may be chosen on the page or in the blocks of one type. */
export interface SettingsNode {
  readonly settings: ThemeFeatures;
  /** Absent for a type that isn't registered. */
  readonly selector?: string;
}

/** The elements that a theme can style, and where they are found. */
export const __EXPERIMENTAL_ELEMENTS: Readonly<Record<string, string>> = {
  // A button is a link, too, with colours of its own.
  link: 'a:where(:not(.qz-element-button))',
  heading: 'h1,h2,h3,h4,h5,h6',
  h1: 'h1',
  h2: 'h2',
  h3: 'h3',
  h4: 'h4',
  h5: 'h5',
  h6: 'h6',
  button: '.qz-element-button,.qz-block-button__link',
  caption: '.qz-element-caption',
  cite: 'cite',
};

const OWN_STYLES = [
  'border',
  'color',
  'dimensions',
  'spacing',
  'typography',
  'filter',
  'outline',
  'shadow',
] as const;

/** The styles of the page or a block itself, without those of what is inside. */
const getOwnStyles = (styles: SiteStyles | undefined): SiteStyles => pick(styles ?? {}, OWN_STYLES);

/** The page first, then its elements, then the block types, each with the elements inside. */
export function getNodesWithStyles(
  { styles }: GlobalStylesConfig,
  blockSelectors: BlockSelectors,
): readonly StyleNode[] {
  if (!styles) return [];
  const nodes: StyleNode[] = [{ selector: ROOT_BLOCK_SELECTOR, styles: getOwnStyles(styles) }];
  for (const [name, selector] of Object.entries(__EXPERIMENTAL_ELEMENTS)) {
    const element = styles.elements?.[name];
    if (element) nodes.push({ selector, styles: element });
  }
  for (const [blockName, block] of Object.entries(styles.blocks ?? {})) {
    const info = blockSelectors[blockName];
    if (!info) continue;
    const variations = mapValues(block?.variations ?? {}, getOwnStyles);
    nodes.push({ ...info, styles: { ...getOwnStyles(block), variations } });
    for (const [name, element] of Object.entries(block?.elements ?? {})) {
      const inside = __EXPERIMENTAL_ELEMENTS[name]?.split(',');
      if (!element || !inside) continue;
      const selectors = info.selector
        .split(',')
        .flatMap((outer) => inside.map((inner) => `${outer} ${inner}`));
      nodes.push({ selector: selectors.join(','), styles: element });
    }
  }
  return nodes;
}

const hasPresetsOrValues = (settings: ThemeFeatures | undefined) =>
  !!settings?.custom || PRESET_METADATA.some(({ path }) => getAtPath(settings, path) !== undefined);

/** Whatever has presets or values of its own: the page first, then the block types. */
export function getNodesWithSettings(
  { settings }: GlobalStylesConfig,
  blockSelectors: BlockSelectors,
): readonly SettingsNode[] {
  const blocks = Object.entries(settings?.blocks ?? {}).map(([name, own]) => ({
    settings: own,
    selector: blockSelectors[name]?.selector,
  }));
  return [{ settings: settings ?? {}, selector: ROOT_BLOCK_SELECTOR }, ...blocks].filter((node) =>
    hasPresetsOrValues(node.settings),
  );
}
