export { Random, seed } from './random';
