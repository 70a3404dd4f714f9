export * from './selectors/inserter-items';
export * from './selectors/insertion-rules';
export * from './selectors/interaction';
export * from './selectors/patterns';
export * from './selectors/selected-parts';
export * from './selectors/selection';
export * from './selectors/tree';
