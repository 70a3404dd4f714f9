import { clsx } from 'clsx';
import type { DeprecatedForm } from '@/content';
import { getColorClassName } from '@/styles';
import { metadata } from './saved-form';

const { align, anchor } = metadata.supports;

export const deprecated: readonly DeprecatedForm[] = [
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
      const style = {
        backgroundColor: backgroundClass ? undefined : customColor,
        color: textClass ? undefined : customColor,
      };
      return <hr className={className || undefined} style={style} />;
    },
    migrate: ({ color, customColor, ...others }) => ({
      ...others,
      backgroundColor: color || undefined,
      opacity: 'css',
      style: customColor && !color ? { color: { background: customColor } } : undefined,
    }),
  },
];
