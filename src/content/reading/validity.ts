import type { AttributeSchema } from '../blocks/attributes';

const typeTests: Readonly<Record<string, (value: unknown) => boolean>> = {
  string: (value) => typeof value === 'string',
  boolean: (value) => typeof value === 'boolean',
  object: (value) => typeof value === 'object' && value !== null && !Array.isArray(value),
  null: (value) => value === null,
  array: Array.isArray,
  // Old posts hold fractions where whole numbers were declared.
  integer: (value) => typeof value === 'number',
  number: (value) => typeof value === 'number',
};

/** An unknown type accepts everything. */
export const isOfType = (value: unknown, type: string): boolean => typeTests[type]?.(value) ?? true;

export const isOfTypes = (value: unknown, types: readonly string[]): boolean =>
  types.some((type) => isOfType(value, type));

export function isValidByType(value: unknown, type: AttributeSchema['type']): boolean {
  if (type === undefined) return true;
  return typeof type === 'string' ? isOfType(value, type) : isOfTypes(value, type);
}

export const isValidByEnum = (value: unknown, allowed: AttributeSchema['enum']): boolean =>
  !Array.isArray(allowed) || allowed.includes(value);
