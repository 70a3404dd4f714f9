import { clsx } from 'clsx';
import type { BlockStyle } from '@/content';
import { _x, withoutClasses } from '@/platform';

const prefix = 'is-style-';

export const getDefaultStyle = (styles: readonly BlockStyle[] = []): BlockStyle | undefined =>
  styles.find(({ isDefault }) => isDefault);

/** The style that a block's classes name. Names that the type doesn't know count as none. */
export function getActiveStyle(
  styles: readonly BlockStyle[],
  className: string,
): BlockStyle | undefined {
  const names = className
    .split(/\s+/)
    .filter((token) => token.startsWith(prefix))
    .map((token) => token.slice(prefix.length));
  const active = names.find((name) => styles.some((style) => style.name === name));
  return active ? styles.find(({ name }) => name === active) : getDefaultStyle(styles);
}

/** The styles that are offered: with one to go back to. */
export function getRenderedStyles(styles: readonly BlockStyle[] = []): readonly BlockStyle[] {
  if (!styles.length || getDefaultStyle(styles)) return styles;
  return [{ name: 'default', label: _x('Default', 'block style'), isDefault: true }, ...styles];
}

/** The block's other classes stay. */
export function replaceActiveStyle(
  className: string,
  active: BlockStyle | undefined,
  chosen: BlockStyle,
): string {
  const isReplaced = (name: string) =>
    [active?.name, chosen.name].some((style) => name === prefix + style);
  return clsx(withoutClasses(className, isReplaced), prefix + chosen.name);
}
