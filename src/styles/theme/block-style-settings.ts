import type { Supports } from '@/content';
import type { Origin } from '@/document';
import { setImmutably } from '@/document';

type Flag = boolean | undefined;
type SidedFlag = Flag | { readonly sides: readonly string[]; readonly [member: string]: unknown };

/** What a block may use and which controls it may show; the style panels work from it. */
export interface BlockStyleSettings {
  readonly color: {
    readonly palette?: Partial<Record<Origin, any>>;
    /** An empty list in place of the record means that the block takes no gradients. */
    readonly gradients?: Partial<Record<Origin, any>> | readonly [];
    readonly duotone?: Partial<Record<Origin, any>>;
    readonly [flag: string]: any;
  };
  readonly typography: { readonly [setting: string]: any };
  readonly spacing: {
    readonly padding?: SidedFlag;
    readonly margin?: SidedFlag;
    readonly blockGap?: SidedFlag;
    readonly [setting: string]: any;
  };
  readonly border: { readonly [setting: string]: any };
  readonly dimensions: { readonly minHeight?: Flag };
  readonly layout?: any;
  readonly parentLayout?: any;
  readonly shadow?: any;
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
    { parentLayout } as any,
  );
}

const sidesOf = (declared: any): unknown => (Array.isArray(declared) ? declared : declared?.sides);

/** The settings less what the block type doesn't support; the given record stays as it is. */
export function narrowBlockStyleSettings(
  settings: BlockStyleSettings,
  supportedStyles: readonly string[],
  supports: Supports | undefined,
): BlockStyleSettings {
  const has = (style: string) => supportedStyles.includes(style);
  const offUnless = (group: any, names: Readonly<Record<string, string>>) => ({
    ...group,
    ...Object.fromEntries(
      Object.entries(names).flatMap(([member, style]) => (has(style) ? [] : [[member, false]])),
    ),
  });
  const { color, typography, spacing, border, dimensions, layout, shadow } = settings;

  const sided = Object.fromEntries(
    (['padding', 'margin', 'blockGap'] as const).map((name) => {
      const setting = has(name) ? spacing?.[name] : false;
      const sides = sidesOf(supports?.spacing?.[name]);
      if (!Array.isArray(sides) || !sides.length) return [name, setting];
      return [name, { ...(typeof setting === 'object' && setting), sides }];
    }),
  );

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
      ...offUnless(typography, {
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
    layout: offUnless(layout, { contentSize: 'contentSize', wideSize: 'wideSize' }),
    spacing: { ...spacing, ...sided } as BlockStyleSettings['spacing'],
    dimensions: offUnless(dimensions, { minHeight: 'minHeight' }),
    border: offUnless(border, {
      radius: 'borderRadius',
      color: 'borderColor',
      style: 'borderStyle',
      width: 'borderWidth',
    }),
    shadow: has('shadow') && shadow,
  };
}
