import { type Block, getBlockTypes, parse } from '@/content';
import { createSelector, deprecated } from '@/platform';
import { asList, emptyList, type Names } from '../lists';
import {
  type AllowList,
  type BlockPattern,
  isAllowed,
  type ParsedPattern,
} from '../settings/settings';
import type { State } from '../state';
import { canInsertBlockType } from './insertion-rules';
import { getBlockListSettings } from './interaction';
import { areInnerBlocksControlled } from './tree';

const getPatterns = ({ settings }: State): readonly BlockPattern[] =>
  settings.__experimentalBlockPatterns ?? emptyList;

export const __experimentalGetParsedPattern = createSelector(
  (state: State, patternName: string): ParsedPattern | null => {
    const pattern = getPatterns(state).find(({ name }) => name === patternName);
    if (!pattern) return null;
    return { ...pattern, blocks: parse(pattern.content, { __unstableSkipMigrationLogs: true }) };
  },
  (state) => [getPatterns(state), getBlockTypes()],
);

const areAllowed = (blocks: readonly Block[], list: AllowList | undefined): boolean =>
  blocks.every(
    ({ name, innerBlocks }) => isAllowed(list, name, true) && areAllowed(innerBlocks, list),
  );

/** The patterns whose blocks this editor allows at all. */
const getShownPatterns = createSelector(
  (state: State): readonly ParsedPattern[] =>
    getPatterns(state)
      .filter(({ inserter = true }) => inserter)
      .map(({ name }) => __experimentalGetParsedPattern(state, name)!)
      .filter(({ blocks }) => areAllowed(blocks, state.settings.allowedBlockTypes)),
  (state) => [getPatterns(state), getBlockTypes(), state.settings.allowedBlockTypes],
);

const patternDependants = (state: State, rootClientId?: string | null) => [
  getPatterns(state),
  getBlockTypes(),
  state.settings.allowedBlockTypes,
  state.settings.templateLock,
  getBlockListSettings(state, rootClientId),
  state.blocks.byClientId.get(rootClientId!),
];

export const __experimentalGetAllowedPatterns = createSelector(
  (state: State, rootClientId: string | null = null): readonly ParsedPattern[] =>
    getShownPatterns(state).filter(({ blocks }) =>
      blocks.every(({ name }) => canInsertBlockType(state, name, rootClientId)),
    ),
  patternDependants,
);

const standingFor = createSelector(
  (patterns: readonly ParsedPattern[], joinedNames: string): readonly ParsedPattern[] => {
    const names = joinedNames.split('\n');
    const found = patterns.filter(({ blockTypes }) =>
      blockTypes?.some((name) => names.includes(name)),
    );
    return found.length ? found : emptyList;
  },
  (patterns) => [patterns],
);

export function getPatternsByBlockTypes(
  state: State,
  blockNames: Names | null | undefined,
  rootClientId: string | null = null,
): readonly ParsedPattern[] {
  const names = asList(blockNames);
  return names.length
    ? standingFor(__experimentalGetAllowedPatterns(state, rootClientId), names.join('\n'))
    : emptyList;
}

export function __experimentalGetPatternsByBlockTypes(
  state: State,
  blockNames: Names | null | undefined,
  rootClientId: string | null = null,
) {
  deprecated('qz.data.select( "core/block-editor" ).__experimentalGetPatternsByBlockTypes', {
    alternative: 'qz.data.select( "core/block-editor" ).getPatternsByBlockTypes',
    since: '6.2',
    version: '6.4',
  });
  return getPatternsByBlockTypes(state, blockNames, rootClientId);
}

/** The patterns that the blocks' contents could be put into. */
export function __experimentalGetPatternTransformItems(
  state: State,
  blocks: readonly Block[] | null | undefined,
  rootClientId: string | null = null,
): readonly ParsedPattern[] {
  const holdsOthers = ({ clientId, innerBlocks }: Block) =>
    innerBlocks.length > 0 || areInnerBlocksControlled(state, clientId);
  if (!blocks?.length || blocks.some(holdsOthers)) return emptyList;
  return getPatternsByBlockTypes(state, [...new Set(blocks.map(({ name }) => name))], rootClientId);
}
