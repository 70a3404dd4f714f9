import type { HtmlElement } from '@/platform';

/**
 * Gives sounds and films that come in several forms the address of the first, and takes players away
 * that have none: a program of the page fills those. What a player holds shows only without it.
 */
export function readPlayers(root: HtmlElement): void {
  for (const player of root.querySelectorAll('audio,video')) {
    const address = player.querySelector('source')?.getAttribute('src');
    if (address && !player.getAttribute('src')) player.setAttribute('src', address);
    if (player.getAttribute('src')) player.replaceChildren();
    else player.remove();
  }
}
