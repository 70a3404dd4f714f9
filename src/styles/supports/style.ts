import { type BlockType, getBlockSupport, hasBlockSupport } from '@/content';
import { type BlockStyleObject, getInlineStyles } from '../theme/style-rules';
import { BORDER_SUPPORT_KEY } from './border';
import { COLOR_SUPPORT_KEY } from './color';
import {
  type AddProps,
  type BlockSupport,
  declareAttribute,
  perBlockType,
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
const GROUP_SUPPORTS: Readonly<Record<string, string>> = {
  border: BORDER_SUPPORT_KEY,
  color: COLOR_SUPPORT_KEY,
  typography: TYPOGRAPHY_SUPPORT_KEY,
  dimensions: DIMENSIONS_SUPPORT_KEY,
  spacing: SPACING_SUPPORT_KEY,
};

const supportsAnyStyle = (type: BlockType): boolean =>
  STYLE_BEARING_SUPPORT_KEYS.some((key) => hasBlockSupport(type, key));

const styleMember = (feature: string) => (feature === 'gradients' ? 'gradient' : feature);

/** What the block's own save writes elsewhere: whole groups, or members of one. */
type Skipped = readonly (readonly [group: string, members: readonly string[] | true])[];

const getSkipped = perBlockType((type): Skipped | undefined => {
  if (!supportsAnyStyle(type)) return undefined;
  return Object.entries(GROUP_SUPPORTS).flatMap(([group, support]): Skipped => {
    const skipped = getBlockSupport(type, support)?.__experimentalSkipSerialization;
    if (Array.isArray(skipped)) return [[group, skipped.map(styleMember)]];
    return skipped === true ? [[group, true]] : [];
  });
});

function withoutSkipped(style: BlockStyleObject, skipped: Skipped): BlockStyleObject {
  const left = { ...style };
  for (const [group, members] of skipped) {
    if (members === true) delete left[group];
    else if (left[group]) {
      left[group] = { ...left[group] };
      for (const member of members) delete left[group][member];
    }
  }
  return left;
}

/**
 * The save's own inline style wins over the block's. There is always a record, for saves and edit
 * views that read from it; an empty one writes nothing.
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
