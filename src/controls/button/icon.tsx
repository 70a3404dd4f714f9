import {
  type ComponentType,
  cloneElement,
  createElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
} from 'react';
import { Icon as GlyphIcon, SVG, type SVGProps } from '@/icons';
import { Trelmark } from './trelmark';

/** A name that `Trelmark` knows, a component, or an element: most often a glyph of the icon set. */
export type IconSource = string | ComponentType<any> | ReactElement<any> | null;

export interface IconProps extends SVGProps {
  readonly icon?: IconSource;
  readonly size?: number;
}

/** Draws an icon in whatever form it was handed over. */
export function Icon({ icon, size, ...rest }: IconProps): ReactNode {
  if (typeof icon === 'string') return <Trelmark icon={icon} size={size ?? 20} {...rest} />;
  if (typeof icon === 'function') return createElement(icon, { size: size ?? 24, ...rest });
  if (!isValidElement<any>(icon)) return icon;
  if (icon.type === Trelmark) return cloneElement(icon, rest);
  if (icon.type === SVG) return <GlyphIcon icon={icon} size={size} {...rest} />;
  if (icon.type === 'svg')
    return <GlyphIcon icon={<SVG {...icon.props} />} size={size} {...rest} />;
  return cloneElement(icon, { size: size ?? 24, ...rest });
}
