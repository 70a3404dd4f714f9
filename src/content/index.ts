export type * from './blocks/block';
export type * from './blocks/block-type';
