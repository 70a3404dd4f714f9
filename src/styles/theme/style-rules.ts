import type { BlockStyleObject } from '@/document';
import { kebabCase } from './class-names';
import { expandVarShorthand } from './references';

/** A value that is taken from elsewhere in the global-styles configuration. */
export interface StyleReference {
  readonly ref: string;
}

export interface StyleRule {
  readonly selector?: string;
  /** Name of a CSS property in camel case. */
  readonly key: string;
  readonly value: string | number | StyleReference;
}

export type InlineStyle = Record<string, string | number>;

/** The property that a value is written as, and what the members of a record in its place are. */
interface Property {
  readonly key?: string;
  readonly parts?: Properties;
}
type Properties = Readonly<Record<string, string | Property>>;

const borderSide = (side: string): Property => ({
  parts: { color: `border${side}Color`, style: `border${side}Style`, width: `border${side}Width` },
});
const box = (key: string): Property => ({
  key,
  parts: { top: `${key}Top`, right: `${key}Right`, bottom: `${key}Bottom`, left: `${key}Left` },
});

/**
 * Every value of a style that becomes CSS on the element itself, in the order of writing. The gap
 * between inner blocks, the layout and the styles of inner elements belong to other rules.
 */
const styleProperties: Properties = {
  border: {
    parts: {
      color: 'borderColor',
      radius: {
        key: 'borderRadius',
        parts: {
          topLeft: 'borderTopLeftRadius',
          topRight: 'borderTopRightRadius',
          bottomLeft: 'borderBottomLeftRadius',
          bottomRight: 'borderBottomRightRadius',
        },
      },
      style: 'borderStyle',
      width: 'borderWidth',
      top: borderSide('Top'),
      right: borderSide('Right'),
      bottom: borderSide('Bottom'),
      left: borderSide('Left'),
    },
  },
  color: { parts: { text: 'color', background: 'backgroundColor', gradient: 'background' } },
  dimensions: { parts: { minHeight: 'minHeight' } },
  spacing: { parts: { padding: box('padding'), margin: box('margin') } },
  typography: {
    parts: {
      fontFamily: 'fontFamily',
      fontSize: 'fontSize',
      fontStyle: 'fontStyle',
      fontWeight: 'fontWeight',
      lineHeight: 'lineHeight',
      letterSpacing: 'letterSpacing',
      textColumns: 'columnCount',
      textDecoration: 'textDecoration',
      textTransform: 'textTransform',
    },
  },
  outline: {
    parts: {
      color: 'outlineColor',
      offset: 'outlineOffset',
      style: 'outlineStyle',
      width: 'outlineWidth',
    },
  },
  shadow: 'boxShadow',
};

function eachProperty(
  value: any,
  property: string | Property,
  visit: (key: string, value: StyleRule['value']) => void,
): void {
  // The number 0 counts as not set, as it always has in stored posts; "0" and "0px" are values.
  if (!value) return;
  const { key, parts }: Property = typeof property === 'string' ? { key: property } : property;
  if (typeof value !== 'object' || typeof value.ref === 'string') {
    if (key) visit(key, expandVarShorthand(value));
    return;
  }
  for (const name in parts) eachProperty(value[name], parts[name], visit);
}

const root: Property = { parts: styleProperties };

/** The rules of a style. With a selector, each stands under it. */
export function getCSSRules(
  style: BlockStyleObject | undefined,
  { selector }: { readonly selector?: string } = {},
): readonly StyleRule[] {
  const rules: StyleRule[] = [];
  eachProperty(style, root, (key, value) =>
    rules.push(selector ? { selector, key, value } : { key, value }),
  );
  return rules;
}

/** The style as an element's inline style, the form in which posts store it. */
export function getInlineStyles(style: BlockStyleObject | undefined): InlineStyle {
  const inline: InlineStyle = {};
  eachProperty(style, root, (key, value) => {
    if (typeof value !== 'object') inline[key] = value;
  });
  return inline;
}

/** The style as declarations, or, with a selector, as a rule of a style sheet. */
export function compileCSS(
  style: BlockStyleObject | undefined,
  options: { readonly selector?: string } = {},
): string {
  const declarations = getCSSRules(style, options)
    .map(({ key, value }) => `${kebabCase(key)}: ${value};`)
    .join(' ');
  return options.selector && declarations
    ? `${options.selector} { ${declarations} }`
    : declarations;
}

/** Every selector of the second list inside every selector of the first. */
export function scopeSelector(scope: string, selector: string): string {
  const selectors = selector.split(',');
  return scope
    .split(',')
    .flatMap((outer) => selectors.map((inner) => `${outer.trim()} ${inner.trim()}`))
    .join(', ');
}

/**
 * The record without members that have no value, at every level; nothing when no member is left.
 * Null and lists are values.
 */
export function cleanEmptyObject<Value>(value: Value): Value | undefined {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
  const members = Object.entries(value)
    .map(([key, member]) => [key, cleanEmptyObject(member)])
    .filter(([, member]) => member !== undefined);
  return members.length ? (Object.fromEntries(members) as Value) : undefined;
}
