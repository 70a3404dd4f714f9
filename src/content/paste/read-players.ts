import type { HtmlElement } from '@/platform';

/** Gives sounds and films that come in several forms the address of the first. */
export function readPlayers(root: HtmlElement): void {
  for (const player of root.querySelectorAll('audio,video')) {
    const address = player.querySelector('source')?.getAttribute('src');
    if (address && !player.getAttribute('src')) player.setAttribute('src', address);
  }
}
