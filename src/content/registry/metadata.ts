import { _x } from '@/platform';
import type { BlockMetadata } from '../blocks/block-type';

/** What a block type takes over from its metadata; everything else stays behind. */
const metadataKeys = new Set([
  'apiVersion',
  'title',
  'category',
  'parent',
  'ancestor',
  'icon',
  'description',
  'keywords',
  'attributes',
  'providesContext',
  'usesContext',
  'selectors',
  'supports',
  'styles',
  'example',
  'variations',
]);

/** The context that a visible text is translated in, or where in a list or record the texts stand. */
type TextSchema = string | readonly [TextSchema] | { readonly [key: string]: TextSchema };

const textSchema: Readonly<Record<string, TextSchema>> = {
  title: 'block title',
  description: 'block description',
  keywords: ['block keyword'],
  styles: [{ label: 'block style label' }],
};

function translate(schema: TextSchema, value: unknown, domain: string): unknown {
  if (typeof schema === 'string')
    return typeof value === 'string' ? _x(value, schema, domain) : value;
  if (Array.isArray(schema))
    return Array.isArray(value) ? value.map((item) => translate(schema[0], item, domain)) : value;
  if (!value || typeof value !== 'object') return value;
  const schemas = schema as Record<string, TextSchema>;
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [
      key,
      schemas[key] ? translate(schemas[key], item, domain) : item,
    ]),
  );
}

/** The settings that metadata holds. Its texts are translated, in its own domain, at each reading. */
export function settingsFromMetadata(metadata: BlockMetadata): Record<string, unknown> {
  const { textdomain } = metadata;
  const settings = Object.fromEntries(
    Object.entries(metadata).filter(([key]) => metadataKeys.has(key)),
  );
  for (const [key, schema] of Object.entries(textSchema)) {
    const value = settings[key];
    if (!textdomain || !value) continue;
    const get = () => translate(schema, value, textdomain);
    Object.defineProperty(settings, key, { get, enumerable: true });
  }
  return settings;
}
