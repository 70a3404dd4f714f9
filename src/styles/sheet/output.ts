import { useContext, useMemo } from 'react';
import { type BlockType, blocksStore, getBlockTypes } from '@/content';
import { blockEditorStore, getAtPath, keepUsablePresets, setImmutably } from '@/document';
import { select, useSelect } from '@/platform';
import type { GlobalStylesConfig } from '@/styles';
import { getBlockSelectors } from './block-selectors';
import { SiteStylesContext, useGlobalSetting } from './configuration';
import { presetDuotoneFilterMarkup } from './duotone';
import { getNodesWithSettings } from './nodes';
import { toCustomProperties } from './presets';
import { type SheetOptions, toStyles } from './style-sheet';
import { toStyleText } from './style-text';

/** A style sheet, or drawings whose filters the sheets use. */
export type GlobalStylesRecord = { readonly isGlobalStyles: true } & (
  | { readonly css: string }
  | { readonly assets: readonly string[]; readonly __unstableType: 'svg' }
);

/** The sheets and the settings that they are made for; empty without styles or settings. */
export type GlobalStylesOutput =
  | readonly [sheets: readonly GlobalStylesRecord[], settings: GlobalStylesConfig['settings']]
  | readonly [];

/**
 * The texts between the places for a selector. An "&" in a comment, in an address or between quotes is
 * none.
 */
const BETWEEN_SELECTORS =
  /(?:\/\*[\s\S]*?\*\/|url\([^)]*\)|"(?:\\.|[^"\\])*"|'(?:\\.|[^'\\])*'|[^&])+/g;

/**
 * A person's CSS for one block type: its declarations are those of the selector, for which "&"
 * stands in the selectors of rules.
 */
export function nestCustomCss(css: string, selector: string): string {
  const scope = selector.includes(',') ? `:is(${selector})` : selector;
  return (css.match(BETWEEN_SELECTORS) ?? [])
    .map((part) => (part.includes('{') ? scope + part : `${scope}{${part}}`))
    .join('');
}

/** A separator's line is drawn in the colour of its text, but themes may set its ground alone. */
function withSeparatorColor(config: GlobalStylesConfig): GlobalStylesConfig {
  const { color, border } = config.styles?.blocks?.['core/separator'] ?? {};
  if (!color?.background || color.text || border?.color) return config;
  return setImmutably(
    config,
    ['styles', 'blocks', 'core/separator', 'color', 'text'],
    color.background,
  );
}

/** The style sheets of a site, in their order. */
export function writeSheets(
  given: GlobalStylesConfig,
  types: readonly BlockType[],
  options: SheetOptions,
): readonly GlobalStylesRecord[] {
  const settings = keepUsablePresets(given.settings ?? {});
  const config = withSeparatorColor({ ...given, settings });
  const selectors = getBlockSelectors(types, select(blocksStore).getBlockStyles);
  const sheet = (css = ''): GlobalStylesRecord => ({ css: toStyleText(css), isGlobalStyles: true });
  const { css, blocks = {} } = config.styles ?? {};
  return [
    sheet(toCustomProperties(config, selectors)),
    sheet(toStyles(config, selectors, options)),
    sheet(css),
    {
      assets: getNodesWithSettings(config, selectors).map(({ settings }) =>
        presetDuotoneFilterMarkup(settings),
      ),
      __unstableType: 'svg',
      isGlobalStyles: true,
    },
    ...types.flatMap(({ name }) => {
      const own = blocks[name]?.css;
      return own ? sheet(nestCustomCss(own, selectors[name].selector)) : [];
    }),
  ];
}

const NOTHING: GlobalStylesConfig = {};

/** The style sheets of a configuration: the same records as long as it is the same. */
export function useGlobalStylesOutputWithConfig(
  config: GlobalStylesConfig = NOTHING,
): GlobalStylesOutput {
  const [blockGap] = useGlobalSetting('spacing.blockGap');
  const hasBlockGapSupport = blockGap !== null;
  const disableLayoutStyles = useSelect(
    (select) => !!getAtPath(select(blockEditorStore).getSettings(), 'disableLayoutStyles'),
    [],
  );
  return useMemo(() => {
    if (!config.styles || !config.settings) return [];
    const hasFallbackGapSupport = !hasBlockGapSupport;
    const options = { hasBlockGapSupport, hasFallbackGapSupport, disableLayoutStyles };
    return [writeSheets(config, getBlockTypes(), options), config.settings];
  }, [config, hasBlockGapSupport, disableLayoutStyles]);
}

/** The style sheets of the site's configuration with the person's changes. */
export const useGlobalStylesOutput = (): GlobalStylesOutput =>
  useGlobalStylesOutputWithConfig(useContext(SiteStylesContext).merged);
