export { cpuTime } from './cpu-time';
export { PlainPost } from './plain-post';
export { block, heading, list, p, post } from './post';
export { Random, seed } from './random';
