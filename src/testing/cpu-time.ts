/** Milliseconds that the processor works on it: a busy machine makes them hardly more. Not in a browser. */
export function cpuTime(action: () => void): number {
  const before = process.cpuUsage();
  action();
  const { user, system } = process.cpuUsage(before);
  return (user + system) / 1000;
}
