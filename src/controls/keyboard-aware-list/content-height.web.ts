/** See the phones' form of this file. In a browser, rows tell of a height that has been seen already. */
export function onContentResized(start: unknown, listener: () => void) {
  const observer = new ResizeObserver(listener);
  observer.observe((start as HTMLElement).parentElement!);
  return () => observer.disconnect();
}
