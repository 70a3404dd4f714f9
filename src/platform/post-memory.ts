const memories: Map<unknown, unknown>[] = [];

/**
 * A map for what a view has to know when it is scrolled back in. Another post begins with an empty one.
 */
export function createPostMemory<Key, Value = true>(): Map<Key, Value> {
  const memory = new Map<Key, Value>();
  memories.push(memory);
  return memory;
}

export function forgetPost(): void {
  for (const memory of memories) memory.clear();
}
