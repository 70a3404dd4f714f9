import { siteAddress } from '../site/library';

const onPhone = 'file:///phone/';

/** Where a file stands on the phone, as a real host tells it. */
export const localAddress = (file: string) => `${onPhone}${file}`;

const served = (address: string) => address.replace(onPhone, `${siteAddress}media/`);

let isOpen = false;

/**
 * Shows files of the phone. A browser opens no "file:" address, so whatever is told to show one gets
 * the place from which the host serves it; the editor keeps the address that it knows.
 */
export function openLocalFiles() {
  if (isOpen) return;
  isOpen = true;
  for (const { prototype } of [HTMLImageElement, HTMLMediaElement]) {
    const source = Object.getOwnPropertyDescriptor(prototype, 'src')!;
    Object.defineProperty(prototype, 'src', {
      ...source,
      set(address) {
        source.set!.call(this, served(String(address)));
      },
    });
    prototype.setAttribute = function (name, value) {
      Element.prototype.setAttribute.call(this, name, name === 'src' ? served(`${value}`) : value);
    };
  }
  const correctBackgrounds = () => {
    for (const { style } of document.querySelectorAll<HTMLElement>(`[style*="${onPhone}"]`))
      style.backgroundImage = served(style.backgroundImage);
  };
  new MutationObserver(correctBackgrounds).observe(document.body, {
    subtree: true,
    childList: true,
    attributeFilter: ['style'],
  });
}
