import type { ComponentType, ReactElement } from 'react';

/** Stands for the default block glyph, which views draw. */
export const BLOCK_ICON_DEFAULT = { src: 'block-default' };

/** The name of a glyph, a component, or an element. */
export type IconSource = string | ComponentType<any> | ReactElement<any> | null;

export interface IconRecord {
  readonly src?: IconSource;
  readonly foreground?: string;
  readonly background?: string;
}

const isElement = (icon: object) => '$$typeof' in icon;

/** A block type's icon, in whatever form it was given, as a record. */
export function normalizeIconObject(icon: unknown): IconRecord {
  if (!icon) return BLOCK_ICON_DEFAULT;
  const isRecord = typeof icon === 'object' && !isElement(icon);
  return isRecord ? (icon as IconRecord) : { src: icon as IconSource };
}
