import { attempt } from '@/platform';
import type { Block } from '../blocks/block';
import type { BlockType } from '../blocks/block-type';
import { getBlockTypes, normalizeBlockType } from '../registry/lookups';
import type { BlockTransform, Made } from './transform';

/** A transform, or one of a certain `type`, with the name of the block type that declares it. */
export type NamedTransform<Type = BlockTransform['type']> = Extract<
  BlockTransform,
  { readonly type: Type }
> & { readonly blockName: string };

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

export function asBlocks(made: Made): readonly Block[] {
  if (!made) return [];
  return Array.isArray(made) ? made : [made as Block];
}

const defaultPriority = 10;

/** The transforms in the order in which they are tried. */
export function byPriority<Transform extends BlockTransform>(
  transforms: readonly Transform[],
): Transform[] {
  return [...transforms].sort(
    (a, b) => (a.priority ?? defaultPriority) - (b.priority ?? defaultPriority),
  );
}

/** The first transform that passes the test. One that the test fails on isn't meant. */
export function findTransform<Transform extends BlockTransform>(
  transforms: readonly Transform[],
  test: (transform: Transform) => boolean,
): Transform | undefined {
  return byPriority(transforms).find((transform) => attempt(() => test(transform)));
}
