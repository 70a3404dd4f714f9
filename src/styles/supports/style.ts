import { omit } from 'es-toolkit';
import { type BlockType, getBlockSupport, hasBlockSupport } from '@/content';
import type { BlockStyleObject } from '@/document';
import { getInlineStyles } from '../theme/style-rules';
import { BORDER_SUPPORT_KEY } from './border';
import { type ClassesAndStyles, COLOR_SUPPORT_KEY } from './color';
import {
  type AddProps,
  type BlockSupport,
  declareAttribute,
  perBlockType,
  type SupportAttributes,
  withEditProps,
} from './support';
import { TYPOGRAPHY_SUPPORT_KEY, TYPOGRAPHY_SUPPORT_KEYS } from './typography';

export const DIMENSIONS_SUPPORT_KEY = 'dimensions';
export const SPACING_SUPPORT_KEY = 'spacing';

const STYLE_BEARING_SUPPORT_KEYS = [
  ...TYPOGRAPHY_SUPPORT_KEYS,
  BORDER_SUPPORT_KEY,
  COLOR_SUPPORT_KEY,
  DIMENSIONS_SUPPORT_KEY,
  SPACING_SUPPORT_KEY,
];

/** The support that decides over each group of a block's style. */
const GROUP_SUPPORTS = {
  border: BORDER_SUPPORT_KEY,
  color: COLOR_SUPPORT_KEY,
  typography: TYPOGRAPHY_SUPPORT_KEY,
  dimensions: DIMENSIONS_SUPPORT_KEY,
  spacing: SPACING_SUPPORT_KEY,
} as const;
type Group = keyof typeof GROUP_SUPPORTS;

const supportsAnyStyle = (type: BlockType): boolean =>
  STYLE_BEARING_SUPPORT_KEYS.some((key) => hasBlockSupport(type, key));

const styleMember = (feature: string) => (feature === 'gradients' ? 'gradient' : feature);

/**
 * Parts of the style that the block's own save writes elsewhere: whole groups, or members of one.
 */
type Skipped = readonly (readonly [group: Group, members: readonly string[] | true])[];

const getSkipped = perBlockType((type): Skipped | undefined => {
  if (!supportsAnyStyle(type)) return undefined;
  return (Object.keys(GROUP_SUPPORTS) as Group[]).flatMap((group): Skipped => {
    const skipped = getBlockSupport(type, GROUP_SUPPORTS[group])?.__experimentalSkipSerialization;
    if (Array.isArray(skipped)) return [[group, skipped.map(styleMember)]];
    return skipped === true ? [[group, true]] : [];
  });
});

function withoutSkipped(style: BlockStyleObject, skipped: Skipped): BlockStyleObject {
  const left: Partial<Record<Group, object>> = { ...style };
  for (const [group, members] of skipped) {
    if (members === true) delete left[group];
    else if (left[group]) left[group] = omit(left[group], members as never[]);
  }
  return left;
}

/**
 * Adds the inline style to a saved root element. The save's own style wins over the block's. There
 * is always a record, for saves and edit views that read from it; an empty one writes nothing.
 */
const addSaveProps: AddProps = (props, type, { style }) => {
  const skipped = getSkipped(type);
  if (!skipped) return props;
  const shown = style && skipped.length ? withoutSkipped(style, skipped) : style;
  props.style = { ...getInlineStyles(shown), ...props.style };
  return props;
};

export const style: BlockSupport = {
  registration: {
    'core/style/addAttribute': (type) =>
      supportsAnyStyle(type) ? declareAttribute(type, 'style', { type: 'object' }) : type,
    'core/style/addEditProps': (type) =>
      supportsAnyStyle(type) ? withEditProps(type, addSaveProps) : type,
  },
  saveProps: { 'core/style/addSaveProps': addSaveProps },
};

export const getSpacingClassesAndStyles = (
  attributes: SupportAttributes,
): Pick<ClassesAndStyles, 'style'> => ({
  style: getInlineStyles({ spacing: attributes.style?.spacing }),
});
