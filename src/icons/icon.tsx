import { cloneElement, type ReactElement } from 'react';
import type { SVGProps } from './svg';

/** A picture drawn on a square of 24 units; it has no size or colour of its own. */
export type Glyph = ReactElement<SVGProps>;

export interface IconProps extends SVGProps {
  readonly icon?: Glyph | null;
  readonly size?: number;
}

/** Draws a glyph at a size, in the colour of `fill`, `color` or `style`. */
export const Icon = ({ icon, size = 24, ...drawing }: IconProps) =>
  icon ? cloneElement(icon, { width: size, height: size, ...drawing }) : null;
