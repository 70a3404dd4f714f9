import { createListeners, type Subscription } from './subscription';

let isEnabled = false;
const listeners = createListeners<boolean>();

/**
 * A page can't find out whether a screen reader is on: the reference host or a test tells, as the
 * folder's README says.
 */
window.addEventListener('folianter-screen-reader', (event) => {
  isEnabled = (event as CustomEvent<boolean>).detail;
  listeners.call(isEnabled);
});

export const isScreenReaderEnabled = (): Promise<boolean> => Promise.resolve(isEnabled);

export const onScreenReaderChange = (listener: (isEnabled: boolean) => void): Subscription =>
  listeners.add(listener);

let region: HTMLElement | undefined;

function createRegion(): HTMLElement {
  const element = document.createElement('div');
  element.setAttribute('aria-live', 'assertive');
  element.style.cssText =
    'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  return document.body.appendChild(element);
}

export function announce(text: string): void {
  region ??= createRegion();
  // A new node, so that the same text is read again.
  region.replaceChildren(new Text(text));
}
