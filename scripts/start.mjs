// Opens the editor in a browser, inside the reference host.
import { installPackages } from './packages.mjs';

installPackages();
const { serveSources } = await import('./host-page.mjs');

const { DISPLAY, WAYLAND_DISPLAY } = process.env;
// A server has no screen to open a browser on.
const open = process.platform !== 'linux' || Boolean(DISPLAY || WAYLAND_DISPLAY);
console.log(`The editor is at ${await serveSources({ open })} (Ctrl+C ends it)`);
