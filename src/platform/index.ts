export * from './html';
export * from './markup';
export { __dangerousOptInToUnstableAPIsOnlyForCoreModules, type Lock } from './private-apis';
export { isShallowEqual, isShallowEqualArrays, isShallowEqualObjects } from './shallow-equal';
export * from './store';
