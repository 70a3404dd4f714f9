import { mapValues, pickBy } from 'es-toolkit';
import { useMemo } from 'react';
import {
  type BlockSupports,
  type BlockType,
  blocksStore,
  getBlockSupport,
  getBlockType,
} from '@/content';
import { setImmutably, type ThemeFeatures, unlock, useSettings } from '@/document';
import { type PrivateParts, useSelect } from '@/platform';

type Section<Name extends keyof ThemeFeatures> = NonNullable<ThemeFeatures[Name]>;

const SIDED = ['padding', 'margin', 'blockGap'] as const;
type Sided = (typeof SIDED)[number];

/** What a block may use and which controls it may show; the style panels work from it. */
export interface BlockStyleSettings {
  readonly color: Omit<Section<'color'>, 'gradients'> & {
    /** An empty list in place of the record means that the block takes no gradients. */
    readonly gradients?: Section<'color'>['gradients'] | readonly [];
  };
  readonly typography: Section<'typography'>;
  readonly spacing: Omit<Section<'spacing'>, Sided> & {
    /** Whether the control is shown. A record names the sides that may be set. */
    readonly [Name in Sided]?: boolean | { readonly sides: readonly string[] };
  };
  readonly border: Section<'border'>;
  readonly dimensions: Section<'dimensions'>;
  /** Widths of the layout; one that the block type can't set is false. */
  readonly layout?: { readonly [Name in keyof Section<'layout'>]: string | false };
  readonly parentLayout?: unknown;
  readonly shadow?: unknown;
}

const MEMBERS = [
  'color.palette.custom',
  'color.palette.theme',
  'color.palette.default',
  'color.gradients.custom',
  'color.gradients.theme',
  'color.gradients.default',
  'color.duotone.custom',
  'color.duotone.theme',
  'color.duotone.default',
  'color.defaultGradients',
  'color.defaultPalette',
  'color.defaultDuotone',
  'color.custom',
  'color.customGradient',
  'color.customDuotone',
  'color.background',
  'color.link',
  'color.text',
  'typography.fontFamilies.custom',
  'typography.fontSizes.custom',
  'typography.customFontSize',
  'typography.fontStyle',
  'typography.fontWeight',
  'typography.lineHeight',
  'typography.textColumns',
  'typography.textDecoration',
  'typography.textTransform',
  'typography.letterSpacing',
  'spacing.spacingSizes.custom',
  'spacing.padding',
  'spacing.margin',
  'spacing.blockGap',
  'spacing.units',
  'border.color',
  'border.radius',
  'border.style',
  'border.width',
  'dimensions.minHeight',
  'layout',
];

/**
 * The settings to look up for a block, in the order that `buildBlockStyleSettings` takes them.
 * Colours are read by origin; the other presets come as one list.
 */
export const BLOCK_STYLE_SETTING_PATHS: readonly string[] = MEMBERS.map((member) =>
  member.startsWith('color.') ? member : member.replace(/\.custom$/, ''),
);

export function buildBlockStyleSettings(
  values: readonly unknown[],
  parentLayout?: unknown,
): BlockStyleSettings {
  return MEMBERS.reduce(
    (settings, member, index) => setImmutably(settings, member.split('.'), values[index]),
    { parentLayout } as BlockStyleSettings,
  );
}

/** Makes `false` of each member whose style the block type doesn't support. */
const switchOff = (members: Readonly<Record<string, string>>, supported: readonly string[]) =>
  mapValues(
    pickBy(members, (style) => !supported.includes(style)),
    () => false,
  );

/** The settings less what the block type doesn't support; the given record stays as it is. */
export function narrowBlockStyleSettings(
  settings: BlockStyleSettings,
  supportedStyles: readonly string[],
  supports: BlockSupports | undefined,
): BlockStyleSettings {
  const { color, typography, spacing, border, dimensions, layout, shadow } = settings;
  const has = (style: string) => supportedStyles.includes(style);
  const off = (members: Readonly<Record<string, string>>) => switchOff(members, supportedStyles);
  const sided = SIDED.map((name) => {
    const setting = has(name) && spacing?.[name];
    const declared = supports?.spacing?.[name];
    const sides = Array.isArray(declared) ? declared : declared?.sides;
    if (!Array.isArray(sides) || !sides.length) return [name, setting];
    return [name, { ...(typeof setting === 'object' && setting), sides }];
  });

  return {
    ...settings,
    color: {
      ...color,
      text: color?.text && has('color'),
      background: color?.background && (has('background') || has('backgroundColor')),
      button: color?.button && has('buttonColor'),
      heading: color?.heading && has('headingColor'),
      link: color?.link && has('linkColor'),
      caption: color?.caption && has('captionColor'),
      ...(!has('background') && { gradients: [], customGradient: false }),
      ...(!has('filter') && { defaultDuotone: false, customDuotone: false }),
    },
    typography: {
      ...typography,
      ...off({
        customFontSize: 'fontSize',
        lineHeight: 'lineHeight',
        fontStyle: 'fontStyle',
        fontWeight: 'fontWeight',
        letterSpacing: 'letterSpacing',
        textTransform: 'textTransform',
        textDecoration: 'textDecoration',
        textColumns: 'columnCount',
      }),
      ...(!has('fontSize') && { fontSizes: {} }),
      ...(!has('fontFamily') && { fontFamilies: {} }),
    },
    layout: {
      ...layout,
      ...off({ contentSize: 'contentSize', wideSize: 'wideSize' }),
    },
    spacing: { ...spacing, ...Object.fromEntries(sided) },
    dimensions: { ...dimensions, ...off({ minHeight: 'minHeight' }) },
    border: {
      ...border,
      ...off({
        radius: 'borderRadius',
        color: 'borderColor',
        style: 'borderStyle',
        width: 'borderWidth',
      }),
    },
    shadow: has('shadow') && shadow,
  };
}

/** The support and the feature of it by which a block type declares each style. */
const declarations: Readonly<Record<string, readonly [support: string, feature: string]>> = {
  fontSize: ['typography', 'fontSize'],
  fontFamily: ['typography', '__experimentalFontFamily'],
  color: ['color', 'text'],
  background: ['color', 'gradients'],
  backgroundColor: ['color', 'background'],
  buttonColor: ['color', 'button'],
  headingColor: ['color', 'heading'],
  linkColor: ['color', 'link'],
  captionColor: ['color', 'caption'],
  filter: ['color', '__experimentalDuotone'],
  lineHeight: ['typography', 'lineHeight'],
  fontStyle: ['typography', '__experimentalFontStyle'],
  fontWeight: ['typography', '__experimentalFontWeight'],
  letterSpacing: ['typography', '__experimentalLetterSpacing'],
  textTransform: ['typography', '__experimentalTextTransform'],
  textDecoration: ['typography', '__experimentalTextDecoration'],
  columnCount: ['typography', 'textColumns'],
  contentSize: ['__experimentalLayout', 'contentSize'],
  wideSize: ['__experimentalLayout', 'wideSize'],
  padding: ['spacing', 'padding'],
  margin: ['spacing', 'margin'],
  blockGap: ['spacing', 'blockGap'],
  minHeight: ['dimensions', 'minHeight'],
  borderRadius: ['__experimentalBorder', 'radius'],
  borderColor: ['__experimentalBorder', 'color'],
  borderStyle: ['__experimentalBorder', 'style'],
  borderWidth: ['__experimentalBorder', 'width'],
};

/** Features that come with their support unless it says false. */
const included = new Set(['color', 'backgroundColor', 'contentSize', 'wideSize']);

/**
 * The names of the styles that a block type supports. An element inside takes what the block's text
 * does, and colours where the type has any for it.
 */
export function getSupportedStyles(type: BlockType, element?: string): readonly string[] {
  const styles = Object.keys(declarations).filter((style) => {
    const [support, feature] = declarations[style];
    const declared = getBlockSupport(type, support);
    if (declared === true) return included.has(style) || support === '__experimentalBorder';
    return declared && (declared[feature] ?? included.has(style));
  });
  if (element) {
    const texts = styles.filter((style) => declarations[style][0] === 'typography');
    const colored = /^h[1-6]$/.test(element) ? 'headingColor' : `${element}Color`;
    return styles.includes(colored) ? ['color', 'background', 'backgroundColor', ...texts] : texts;
  }
  if (getBlockSupport(type, 'filter.duotone')) styles.push('filter');
  if (getBlockSupport(type, 'shadow')) styles.push('shadow');
  return styles;
}

/** Name under which the whole page stands among the block types. */
export const ROOT_BLOCK_NAME = 'root';

/** What the whole page may be styled with. */
export const ROOT_BLOCK_SUPPORTS: readonly string[] = [
  'background',
  'backgroundColor',
  'color',
  'linkColor',
  'captionColor',
  'buttonColor',
  'headingColor',
  'fontFamily',
  'fontSize',
  'fontStyle',
  'fontWeight',
  'lineHeight',
  'textDecoration',
  'textTransform',
  'padding',
];

function findSupportedStyles(blockName: string, element?: string): readonly string[] {
  if (blockName === ROOT_BLOCK_NAME) return ROOT_BLOCK_SUPPORTS;
  const type = getBlockType(blockName);
  return type ? getSupportedStyles(type, element) : [];
}

unlock<PrivateParts>(blocksStore).registerPrivateSelectors({
  getSupportedStyles: (_state: unknown, blockName: string, element?: string) =>
    findSupportedStyles(blockName, element),
});

/**
 * The settings narrowed to what the block type supports, or an element inside; the same record while
 * nothing changes.
 */
export function useSettingsForBlockElement(
  settings: BlockStyleSettings,
  blockName: string,
  element?: string,
): BlockStyleSettings {
  const type = useSelect((select) => select(blocksStore).getBlockType(blockName), [blockName]);
  return useMemo(
    () =>
      narrowBlockStyleSettings(settings, findSupportedStyles(blockName, element), type?.supports),
    [settings, blockName, element, type],
  );
}

/** What the style panels may offer for the block around this view. */
export function useBlockSettings(name: string, parentLayout?: unknown): BlockStyleSettings {
  const values = useSettings(BLOCK_STYLE_SETTING_PATHS);
  const settings = useMemo(
    () => buildBlockStyleSettings(values, parentLayout),
    [values, parentLayout],
  );
  return useSettingsForBlockElement(settings, name);
}
