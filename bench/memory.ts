import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

/** How much memory the result of a function takes, with all that the function leaves behind. */
export function kilobytesHeld(build: () => object) {
  collectGarbage();
  const start = process.memoryUsage().heapUsed;
  const built = build();
  collectGarbage();
  const held = (process.memoryUsage().heapUsed - start) / 1024;
  // Whatever is used after the second collection is still there during it.
  return built ? held : 0;
}
