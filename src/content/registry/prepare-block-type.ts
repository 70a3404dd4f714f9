import { applyFilters } from '@/platform';
import type { BlockType, DeprecatedForm } from '../blocks/block-type';
import { normalizeIconObject } from '../blocks/icon';

declare module '@/platform/hooks' {
  interface HookTypes {
    /** For every type and each of its older forms. Nothing in return keeps the type out. */
    'blocks.registerBlockType': (type: BlockType, name: string) => BlockType | undefined;
  }
}

/** An older form as it is kept: laid over its type, so that it saves like a type of its own. */
export type OlderForm = BlockType & DeprecatedForm & { readonly isDeprecation: true };

/** Any stored block may carry a lock, so every type reads and writes it. */
const withLock = <Type extends BlockType>(type: Type): Type =>
  type.attributes?.lock
    ? type
    : { ...type, attributes: { ...type.attributes, lock: { type: 'object' } } };

function filtered<Type extends BlockType>(settings: Type): Type | undefined {
  const kept = applyFilters('blocks.registerBlockType', withLock(settings), settings.name);
  return kept && typeof kept === 'object' ? withLock(kept as Type) : undefined;
}

/**
 * What the support filters add to a type (class name, anchor, colours …) its older forms need as
 * well, each by its own supports. They count as version 1 whatever the type says: their saved root
 * element gets the supports' properties from the serializer.
 */
function prepareForm(type: BlockType, form: DeprecatedForm): OlderForm | undefined {
  const { apiVersion, deprecated, edit, transforms, ...inherited } = type;
  return filtered<OlderForm>({
    ...inherited,
    attributes: {},
    supports: {},
    ...form,
    name: type.name,
    isDeprecation: true,
  } as OlderForm);
}

/** The record to keep for settings being registered; nothing when a filter refuses them. */
export function prepareBlockType(settings: BlockType): BlockType | undefined {
  const type = filtered(settings);
  if (!type) return undefined;
  const prepared = { ...type, icon: normalizeIconObject(type.icon) };
  if (!type.deprecated) return prepared;
  const forms = type.deprecated.map((form) => prepareForm(type, form));
  return { ...prepared, deprecated: forms.filter((form) => form !== undefined) };
}
