/** Stands for the default block glyph, which views draw. */
export const BLOCK_ICON_DEFAULT = { src: 'block-default' };

export interface IconRecord {
  /** An element, a component, or a glyph's name. */
  readonly src?: any;
  readonly foreground?: string;
  readonly background?: string;
  readonly [extra: string]: unknown;
}

const isElement = (icon: object) => '$$typeof' in icon;

/** A block type's icon, in whatever form it was given, as a record. */
export function normalizeIconObject(icon: unknown): IconRecord {
  if (!icon) return BLOCK_ICON_DEFAULT;
  const isRecord = typeof icon === 'object' && !isElement(icon);
  return isRecord ? (icon as IconRecord) : { src: icon };
}
