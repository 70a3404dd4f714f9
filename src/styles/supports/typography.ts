import { clsx } from 'clsx';
import { type BlockType, getEditWrapperProps, hasBlockSupport } from '@/content';
import { blockEditorStore, type FontSizeObject } from '@/document';
import { select } from '@/platform';
import { getFontFamilyClass, getFontSizeClass } from '../theme/class-names';
import { getComputedFluidTypographyValue } from '../theme/fluid-font-size';
import {
  type AddProps,
  type BlockSupport,
  declareAttribute,
  perBlockType,
  type RootProps,
  shouldSkipSerialization,
  transformStyles,
  uniqueClasses,
  withEditProps,
} from './support';

export const TYPOGRAPHY_SUPPORT_KEY = 'typography';
export const LINE_HEIGHT_SUPPORT_KEY = 'typography.lineHeight';
export const FONT_SIZE_SUPPORT_KEY = 'typography.fontSize';
export const TYPOGRAPHY_SUPPORT_KEYS = [LINE_HEIGHT_SUPPORT_KEY, FONT_SIZE_SUPPORT_KEY];
const FONT_FAMILY_SUPPORT_KEY = 'typography.__experimentalFontFamily';

const writes = (type: BlockType, support: string, feature: string): boolean =>
  hasBlockSupport(type, support) && !shouldSkipSerialization(type, TYPOGRAPHY_SUPPORT_KEY, feature);

const getWrittenClasses = (type: BlockType) => ({
  fontSize: writes(type, FONT_SIZE_SUPPORT_KEY, 'fontSize'),
  fontFamily: writes(type, FONT_FAMILY_SUPPORT_KEY, 'fontFamily'),
});

const writtenClasses = perBlockType(getWrittenClasses);

/**
 * Adds the classes and styles of texts. Every class is written once, also one that the save and the
 * supports before gave twice.
 */
const addTypographySaveProps: AddProps = (props, type, attributes) => {
  const { fontSize, fontFamily } = writtenClasses(type);
  if (!fontSize && !fontFamily) return props;
  const className = clsx(
    props.className,
    fontSize && getFontSizeClass(attributes.fontSize),
    fontFamily && getFontFamilyClass(attributes.fontFamily),
  );
  if (className) props.className = uniqueClasses(className);
  return props;
};

/** Has a block's own font size grow in the editor, too, where the theme's typography is fluid. */
function withFluidFontSize(type: BlockType): BlockType {
  return {
    ...type,
    getEditWrapperProps: (attributes) => {
      const props: RootProps = getEditWrapperProps(type, attributes);
      const fontSize = props.style?.fontSize;
      if (!fontSize) return props;
      const fluid =
        select(blockEditorStore).getSettings().__experimentalFeatures?.typography?.fluid;
      const minimumFontSizeLimit = typeof fluid === 'object' ? fluid.minFontSize : undefined;
      const value = fluid && getComputedFluidTypographyValue({ fontSize, minimumFontSizeLimit });
      return value ? { ...props, style: { ...props.style, fontSize: value } } : props;
    },
  };
}

/** The typography support: font size and font family. The line height is a style value alone. */
export const typography: BlockSupport = {
  registration: {
    'core/font/addAttribute': (type) => {
      const sized = hasBlockSupport(type, FONT_SIZE_SUPPORT_KEY)
        ? declareAttribute(type, 'fontSize', { type: 'string' })
        : type;
      return hasBlockSupport(type, FONT_FAMILY_SUPPORT_KEY)
        ? declareAttribute(sized, 'fontFamily', { type: 'string' })
        : sized;
    },
    'core/font/addEditProps': (type) => {
      const { fontSize, fontFamily } = getWrittenClasses(type);
      return fontSize || fontFamily ? withEditProps(type, addTypographySaveProps) : type;
    },
  },
  saveProps: { 'core/font/addSaveProps': addTypographySaveProps },
  transforms: {
    'core/font-size/addTransforms': (result, source, index, results) =>
      transformStyles(
        { fontSize: hasBlockSupport(result.name, FONT_SIZE_SUPPORT_KEY) },
        { fontSize: [['fontSize'], ['style', 'typography', 'fontSize']] },
        result,
        source,
        index,
        results,
      ),
  },
};

/**
 * Has a block type write fluid font sizes. It works on the inline style, so it comes after all
 * other supports.
 */
export const addFluidFontSize = (type: BlockType): BlockType =>
  writes(type, FONT_SIZE_SUPPORT_KEY, 'fontSize') ? withFluidFontSize(type) : type;

type Sizes = readonly FontSizeObject[] | undefined;
type Size = FontSizeObject['size'] | undefined;
export type FontSize = Partial<FontSizeObject>;

/** The preset of a slug, else a record of the custom size alone. */
export const getFontSize = (
  fontSizes: Sizes,
  slug: string | undefined,
  customSize?: Size,
): FontSize => (slug && fontSizes?.find((preset) => preset.slug === slug)) || { size: customSize };

/** The preset of exactly this size: the number 16 isn't the text "16". */
export const getFontSizeObjectByValue = (fontSizes: Sizes, value: Size): FontSize =>
  fontSizes?.find(({ size }) => size === value) ?? { size: value };
