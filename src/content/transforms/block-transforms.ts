import type { BlockTransform, BlockType } from '../blocks/block-type';
import { normalizeBlockType } from '../blocks/create-block';
import { getBlockTypes } from '../registry/lookups';

export interface NamedTransform extends BlockTransform {
  /** The type that declares the transform. */
  readonly blockName: string;
}

/** The transforms of one type, or of all in the order of registration. */
export function getBlockTransforms(
  direction: 'from' | 'to',
  nameOrType?: string | BlockType,
): readonly NamedTransform[] {
  const types = nameOrType === undefined ? getBlockTypes() : [normalizeBlockType(nameOrType)];
  return types.flatMap((type) =>
    (type?.transforms?.[direction] ?? []).map((transform) => ({
      ...transform,
      blockName: type!.name,
    })),
  );
}

const defaultPriority = 10;

/** In the order in which they are tried. */
export function byPriority<Transform extends BlockTransform>(
  transforms: readonly Transform[],
): Transform[] {
  return [...transforms].sort(
    (a, b) => (a.priority ?? defaultPriority) - (b.priority ?? defaultPriority),
  );
}

export function findTransform<Transform extends BlockTransform>(
  transforms: readonly Transform[],
  test: (transform: Transform) => boolean,
): Transform | undefined {
  return byPriority(transforms).find(test);
}
