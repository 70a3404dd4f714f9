/*
 * Operations start as soon as they are added, but their requests wait on one promise that run()
 * resolves. Then run() waits until those added so far have settled; failures reach the callers of
 * add().
 */
import { apiFetch, type FetchHandler } from '@/platform';

/** Holds the requests of several operations back, to send them together. */
export function createBatch() {
  let open = () => {};
  const isOpen = new Promise<void>((settle) => {
    open = settle;
  });
  const fetch: FetchHandler = async (options) => {
    await isOpen;
    return apiFetch(options);
  };
  const operations: Promise<unknown>[] = [];
  return {
    add<Result>(operation: (fetch: FetchHandler) => Promise<Result>): Promise<Result> {
      const result = operation(fetch);
      operations.push(result);
      return result;
    },
    async run(): Promise<void> {
      open();
      await Promise.allSettled(operations);
    },
  };
}
