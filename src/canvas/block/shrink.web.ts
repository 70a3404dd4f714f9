/** See the phones' form of this file. A browser has to know how low the block gets. */
export function easeShrinking(block: HTMLElement, duration: number): void {
  const { height } = block.getBoundingClientRect();
  block.style.minHeight = '';
  const minHeight = [height, block.getBoundingClientRect().height].map((value) => `${value}px`);
  block.animate({ minHeight }, { duration, easing: 'ease-out' });
}
