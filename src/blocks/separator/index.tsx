/*
 * Puts together the definition of the separator block. The metadata and the present save function
 * come from the saved form; one older form and the transforms are written here. A block in the
 * older form has `color` and `customColor`, and `migrate` turns these into the attributes that the
 * present save function reads.
 */
import { clsx } from 'clsx';
import {
  type BlockDefinition,
  type BlockDeprecation,
  type BlockTransforms,
  createBlock,
} from '@/content';
import { getColorClassName } from '@/styles';
import { metadata, type SeparatorAttributes, save } from './saved-form';

const { align, anchor } = metadata.supports;

const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: { color: { type: 'string' }, customColor: { type: 'string' } },
    supports: { align, anchor },
    save: ({ attributes: { color, customColor } }) => {
      const backgroundClass = getColorClassName('background-color', color);
      const textClass = getColorClassName('color', color);
      const className = clsx(
        (color || customColor) && 'has-text-color has-background',
        backgroundClass,
        textClass,
      );
      // A colour is written inline only where no preset class came out for it, so class and inline
      // value never stand together for one property.
      const style = {
        backgroundColor: backgroundClass ? undefined : customColor,
        color: textClass ? undefined : customColor,
      };
      return <hr className={className || undefined} style={style} />;
    },
    // A preset goes before a custom colour: `color: 'red'` beside `customColor: '#f00'` becomes
    // `backgroundColor: 'red'` without a style, and `customColor` alone becomes
    // `style.color.background`. Without `opacity: 'css'` the default would apply, and with it
    // another class.
    migrate: ({ color, customColor, ...others }) => ({
      ...others,
      backgroundColor: color || undefined,
      opacity: 'css',
      style: customColor && !color ? { color: { background: customColor } } : undefined,
    }),
  },
];

/**
 * The pattern has to cover the whole text: `---` and `-----` match, `--` and `--- x` don't.
 */
const transforms: BlockTransforms<SeparatorAttributes> = {
  from: [
    { type: 'enter', regExp: /^-{3,}$/, transform: () => createBlock('core/separator') },
    { type: 'raw', selector: 'hr', schema: { hr: {} } },
  ],
  to: [
    {
      type: 'block',
      blocks: ['core/spacer'],
      transform: ({ anchor }) => createBlock('core/spacer', { anchor }),
    },
  ],
};

export const separator: BlockDefinition<SeparatorAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'separator', save, deprecated, transforms },
};
