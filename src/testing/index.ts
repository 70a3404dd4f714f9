export { PlainPost } from './plain-post';
export { Random, seed } from './random';
