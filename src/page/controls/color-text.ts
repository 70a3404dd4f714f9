import { colord, extend } from 'colord';
import names from 'colord/plugins/names';

extend([names]);

/** A colour as a browser's own colour field takes it, and how much it covers what is behind it. */
export interface SolidColor {
  /** Six digits: "#2271b1". */
  readonly hex: string;
  /** Percent. */
  readonly opacity: number;
}

/** Nothing for a text that isn't one solid colour, such as "var(--brand)" or "currentColor". */
export function readColor(text = ''): SolidColor | undefined {
  const color = colord(text);
  if (!color.isValid()) return undefined;
  return { hex: color.alpha(1).toHex(), opacity: Math.round(color.alpha() * 100) };
}

export const writeColor = ({ hex, opacity }: SolidColor): string =>
  colord(hex)
    .alpha(opacity / 100)
    .toHex();
