export { cpuTime } from './cpu-time';
export { PlainPost } from './plain-post';
export { Random, seed } from './random';
