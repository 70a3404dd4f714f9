import type { HtmlElement } from '@/platform';
import type { BlockTransform } from '../blocks/block-type';
import {
  byPriority,
  getBlockTransforms,
  type NamedTransform,
} from '../transforms/block-transforms';
import type { ContentSchema } from './schema';

export interface RawSchemaOptions {
  readonly phrasingContentSchema: ContentSchema;
  readonly isPaste: boolean;
}

export interface RawTransform extends NamedTransform {
  readonly schema?: ContentSchema;
}

const readSchema = (schema: unknown, options: RawSchemaOptions) =>
  (typeof schema === 'function' ? schema(options) : schema) as ContentSchema | undefined;

/**
 * The rules by which elements become blocks, in the order in which they are tried. Where nobody
 * set a priority, a plug-in knows better what is its own than the core types do.
 */
export function getRawTransforms(options: RawSchemaOptions): readonly RawTransform[] {
  const transforms = getBlockTransforms('from').filter(({ type }) => type === 'raw');
  const isCore = ({ blockName }: NamedTransform) => blockName.startsWith('core/');
  return byPriority([
    ...transforms.filter((transform) => !isCore(transform)),
    ...transforms.filter(isCore),
  ]).map((transform) => ({ ...transform, schema: readSchema(transform.schema, options) }));
}

/** By the transform's own test, else its selector, else the elements of its schema. */
export function matchesElement(
  {
    isMatch,
    selector,
    schema,
  }: Pick<BlockTransform, 'isMatch' | 'selector'> & Pick<RawTransform, 'schema'>,
  element: HtmlElement,
): boolean {
  if (isMatch) return isMatch(element);
  if (selector) return element.matches(selector);
  const allowed = schema?.[element.localName];
  return (
    allowed !== undefined &&
    (allowed.require ?? []).every((inner) => element.querySelector(inner) !== null)
  );
}
