import { applyFilters } from '@/platform';
import { type BlockDeprecation, type BlockType, normalizeIconObject } from '../blocks/block-type';

declare module '@/platform/hooks' {
  interface HookTypes {
    /**
     * Runs for every type that is registered, and for each of its older forms. Null keeps the type
     * out.
     */
    'blocks.registerBlockType': (type: BlockType, name: string) => BlockType | null;
  }
}

/** An older form with all that it doesn't replace of its type, so that it can be saved like one. */
export type OlderForm = BlockType & BlockDeprecation & { readonly isDeprecation: true };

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
 * Prepares an older form. Filters give a type the attributes of its supports (class name, anchor,
 * colours …), and the form passes them, too, with its own supports. It counts as API version 1
 * whatever the type says, so the root element that it saves gets the properties of the supports by
 * itself.
 */
function prepareForm(type: BlockType, form: BlockDeprecation): OlderForm | undefined {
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

/** The record to keep of a type that is being registered; nothing when a filter refuses it. */
export function prepareBlockType(settings: BlockType): BlockType | undefined {
  const type = filtered(settings);
  if (!type) return undefined;
  const prepared = { ...type, icon: normalizeIconObject(type.icon) };
  if (!type.deprecated) return prepared;
  const forms = type.deprecated.map((form) => prepareForm(type, form));
  return { ...prepared, deprecated: forms.filter((form) => form !== undefined) };
}
