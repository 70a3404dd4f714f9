import { memoize } from 'es-toolkit';
import { getAtPath } from '@/document';
import {
  expandVarShorthand,
  type GlobalStylesConfig,
  getCSSRules,
  getTypographyFontSizeValue,
  kebabCase,
  type SiteStyles,
} from '@/styles';
import type { FeatureSelectors } from './block-selectors';

/** The selector under which the styles of the whole page stand. */
export const ROOT_BLOCK_SELECTOR = 'body';

interface StyleProperty {
  /** Where a style has the value. */
  readonly value: readonly string[];
  /** For a record of values: the property of each. */
  readonly properties?: Readonly<Record<string, string>>;
  readonly rootOnly?: boolean;
}

/** The properties that a page's sheet has beside those that a block can have inline. */
export const __EXPERIMENTAL_STYLE_PROPERTY: Readonly<Record<string, StyleProperty>> = {
  '--qz--style--root--padding': {
    value: ['spacing', 'padding'],
    properties: {
      '--qz--style--root--padding-top': 'top',
      '--qz--style--root--padding-right': 'right',
      '--qz--style--root--padding-bottom': 'bottom',
      '--qz--style--root--padding-left': 'left',
    },
    rootOnly: true,
  },
  filter: { value: ['filter', 'duotone'] },
};

/**
 * Whether blocks may reach over the page's padding. The page keeps it in custom properties then, for
 * its content to take.
 */
export const hasRootPadding = ({ settings }: GlobalStylesConfig): boolean =>
  !!settings?.useRootPaddingAwareAlignments;

/** The name of a property; there are few, and a sheet has them by the hundred. */
const toPropertyName = memoize(kebabCase);

/** What a reference into the configuration names, a single step far; any other value as it is. */
export const followReference = (value: any, config: GlobalStylesConfig): any =>
  typeof value?.ref === 'string' ? getAtPath(config, value.ref) : value;

/**
 * The declarations of a style. References into the configuration are followed once; those that lead
 * nowhere, or without a configuration, are left out.
 */
export function getStylesDeclarations(
  styles: SiteStyles = {},
  selector = '',
  config: GlobalStylesConfig = {},
): readonly string[] {
  const declarations: string[] = [];
  const declare = (property: string, value: unknown) => {
    const css = expandVarShorthand(value);
    if (css && typeof css !== 'object') declarations.push(`${property}: ${css}`);
  };
  const keepsPadding = selector === ROOT_BLOCK_SELECTOR && hasRootPadding(config);

  for (const [name, property] of Object.entries(__EXPERIMENTAL_STYLE_PROPERTY)) {
    if (property.rootOnly && !keepsPadding) continue;
    const value = getAtPath(styles, property.value);
    if (!property.properties) declare(name, value);
    for (const part in property.properties) declare(part, value?.[property.properties[part]]);
  }
  for (const { key, value } of getCSSRules(styles)) {
    if (keepsPadding && key.startsWith('padding')) continue;
    const found = followReference(value, config);
    const isFontSize = key === 'fontSize' && typeof found !== 'object';
    declare(
      toPropertyName(key),
      isFontSize ? getTypographyFontSizeValue({ size: found }, config.settings?.typography) : found,
    );
  }
  return declarations;
}

/** A rule; no text without declarations. */
export const writeRule = (selector: string, declarations: readonly string[]): string =>
  declarations.length ? `${selector}{${declarations.join(';')};}` : '';

/**
 * Takes out of a style what has selectors of its own: its declarations by selector, and the rest of
 * the style.
 */
export function splitFeatureDeclarations(
  selectors: FeatureSelectors,
  styles: SiteStyles,
): { readonly declarations: ReadonlyMap<string, readonly string[]>; readonly rest: SiteStyles } {
  const declarations = new Map<string, readonly string[]>();
  const write = (selector: string, style: SiteStyles) =>
    declarations.set(selector, [
      ...(declarations.get(selector) ?? []),
      ...getStylesDeclarations(style),
    ]);

  const rest: Record<string, any> = { ...styles };
  for (const [feature, entry] of Object.entries(selectors)) {
    if (feature === 'root' || !rest[feature]) continue;
    const { root, ...parts } = typeof entry === 'object' ? entry : { root: entry };
    for (const [part, selector] of Object.entries(parts)) {
      const { [part]: value, ...others } = rest[feature];
      if (value === undefined) continue;
      write(selector, { [feature]: { [part]: value } });
      rest[feature] = others;
    }
    if (!root) continue;
    write(root, { [feature]: rest[feature] });
    delete rest[feature];
  }
  return { declarations, rest };
}
