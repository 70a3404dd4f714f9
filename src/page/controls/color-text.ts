import { colord } from 'colord';

/** A colour as a browser's own colour field takes it, and how much covers what is behind it. */
export interface SolidColor {
  /** Six digits: "#2271b1". */
  readonly hex: string;
  /** Percent. */
  readonly opacity: number;
}

/** A text that is no colour, such as one that leads to a missing preset, counts as black. */
export function readColor(text: string | undefined): SolidColor {
  const color = colord(text ?? '');
  return { hex: color.alpha(1).toHex(), opacity: Math.round(color.alpha() * 100) };
}

export const writeColor = ({ hex, opacity }: SolidColor): string =>
  colord(hex)
    .alpha(opacity / 100)
    .toHex();
