/**
 * Tells how high the page is, whenever that may have changed. Sizes that hang on the height of the
 * window go: that is the height which the page is to tell.
 */
const observer = `
  const { body } = document;
  if (!window.MutationObserver || !body || !window.parent) return;
  function measure() {
    const { width, height } = body.getBoundingClientRect();
    report({ action: 'resize', width, height });
  }
  function release(style) {
    for (const name of ['width', 'height', 'minHeight', 'maxHeight'])
      if (/^\\d+(vmin|vmax|vh|vw)$/.test(style[name])) style[name] = '';
  }
  for (const { style } of document.querySelectorAll('[style]')) release(style);
  for (const sheet of document.styleSheets) {
    // Another site's style sheet can't be read.
    try { for (const { style } of sheet.cssRules) if (style) release(style); } catch {}
  }
  Object.assign(body.style, { position: 'absolute', width: '100%' });
  body.setAttribute('data-resizable-iframe-connected', '');
  const changes = { attributes: true, characterData: true, childList: true, subtree: true };
  new MutationObserver(measure).observe(body, changes);
  // Pictures come later; their events reach the document, not the window.
  document.addEventListener('load', measure, true);
  for (const name of ['load', 'resize', 'orientationchange']) window.addEventListener(name, measure, true);
  // A frame may get its own size after all of these, and tells so by no event.
  if (window.ResizeObserver) new ResizeObserver(measure).observe(body);
  measure();
`;

const forward = (name: string) => `
  window.addEventListener(${JSON.stringify(name)}, ({ data }) =>
    report({ ...(typeof data === 'object' && data), type: ${JSON.stringify(name)} }));
`;

/**
 * What runs in the page. There, `report` sends a record to the editor. A script of one's own takes the
 * place of the one that tells the height.
 */
export const getPageScript = (own: string | undefined, events: readonly string[]): string =>
  `(() => {${own ?? observer}})();${events.map(forward).join('')}`;

/**
 * Takes from a page, before anything of it runs, what a phone's web view would give it without saying
 * who asks: the application's own dialogs, the camera, the microphone and the person's place.
 */
export const withholdPhone = `(() => {
  const withhold = (owner, name, value) => {
    if (Object.getOwnPropertyDescriptor(owner, name)?.configurable)
      Object.defineProperty(owner, name, { value, configurable: false });
  };
  withhold(window, 'alert', () => {});
  withhold(window, 'confirm', () => false);
  withhold(window, 'prompt', () => null);
  for (const name of ['geolocation', 'getUserMedia', 'mediaDevices', 'webkitGetUserMedia'])
    withhold(Navigator.prototype, name);
})();`;

const loadOverHttps =
  '<meta http-equiv="Content-Security-Policy" content="upgrade-insecure-requests">';

/**
 * Android's web view lends the application's camera and microphone to any page that asks. A browser has
 * neither for one that came over http, nor for the frames in it: so the page passes for such a one, and
 * loads over https what it would have. Names of the phone itself, as "localhost", would be trusted.
 */
export function withholdCamera(html: string, baseUrl: string) {
  if (!/^https?:\/\/([\w-]+\.)+(?!local)[a-z][\w-]*(:\d+)?([/?#]|$)/i.test(baseUrl))
    return { html, baseUrl: '' };
  if (!/^https/i.test(baseUrl)) return { html, baseUrl };
  return {
    html: html.replace('<head>', (head) => head + loadOverHttps),
    baseUrl: baseUrl.replace(/^https/i, 'http'),
  };
}
