import { type Attributes, sanitizeBlockAttributes } from '@/content';
import { type ApiFetchOptions, addQueryArgs } from '@/platform';

/** The route at which the site draws a block. */
export const rendererPath = (
  block: string,
  attributes: Attributes | null = null,
  urlQueryArgs: Readonly<Record<string, unknown>> = {},
): string =>
  addQueryArgs(`/qz/v2/block-renderer/${block}`, {
    context: 'edit',
    ...(attributes && { attributes }),
    ...urlQueryArgs,
  });

/** Leaves out what the element around the block wears already. */
export function removeBlockSupportAttributes(attributes: Attributes): Attributes {
  const {
    backgroundColor,
    borderColor,
    fontFamily,
    fontSize,
    gradient,
    textColor,
    className,
    ...kept
  } = attributes;
  const { border, color, elements, spacing, typography, ...style } = kept.style ?? {};
  return { ...kept, style };
}

/** What the site is to draw. */
export interface SiteRendering {
  /** The name of the type. */
  readonly block: string;
  readonly attributes?: Attributes;
  /** "POST" sends the attributes in the body; they are part of the address otherwise. */
  readonly httpMethod?: string;
  readonly urlQueryArgs?: Readonly<Record<string, unknown>>;
  readonly skipBlockSupportAttributes?: boolean;
}

/** The request that has the site draw a block. Throws for a type that isn't registered. */
export function createRequest(rendering: SiteRendering): ApiFetchOptions {
  const { block, urlQueryArgs, skipBlockSupportAttributes: isBare } = rendering;
  const sanitized = rendering.attributes && sanitizeBlockAttributes(block, rendering.attributes);
  const attributes =
    (sanitized && isBare ? removeBlockSupportAttributes(sanitized) : sanitized) ?? null;
  return rendering.httpMethod === 'POST'
    ? { path: rendererPath(block, null, urlQueryArgs), data: { attributes }, method: 'POST' }
    : { path: rendererPath(block, attributes, urlQueryArgs), data: null, method: 'GET' };
}
